namespace Lantern.Game.Tests;

/// <summary>A letter from a beaten boss, with a riddle.</summary>
public class MailLetterScene : TestScene
{
    protected override void Open() => Show("0 0 0 104 0");

    [Fact]
    public void ALongLetterScrollsAboveItsGoodsAndPiecesInBracesStandAlone()
    {
        Show("1 0 0 0 0", string.Join("[space]", Enumerable.Repeat("lantern", 200)));
        var window = Find("m_ContentPanel").Need<Panel>().Clip!.Value;
        Assert.True(window.Height < 200 && Find("m_Content").Need<Label>().TextHeight > window.Height);
        Show("0 0 0 0 0", "{<fontsize=30>Big}{small}");
        Assert.Equal(["Big", "small"], Find("m_pieces").Below<Label>().Select(label => label.Text));
        Assert.True(Find("m_ContentPanel").Need<Panel>().Clip!.Value.Height > window.Height);
    }

    // Attachment, urgency, template, parameters.
    private void Show(string head, string text = "-")
    {
        var fields = head.Split(' ');
        var mail = new MailInfo();
        var goods = fields[0] == "1" ? "1 420002 2 0" : "0";
        Assert.True(
            mail.InitData($"7 0 0 {fields[0]} {fields[1]} {fields[3]} 0 0 {text} 0 - 1 {int.MaxValue} 0 0 0 0 0 0 - {goods} 0".Split(' ')));
        UIManager.Instance.ClosePanel(UIConfig.MailReward);
        Play(0.6f);
        UIManager.Instance.OpenPanel(UIConfig.MailReward, mail);
        Play(0.1f);
    }
}
