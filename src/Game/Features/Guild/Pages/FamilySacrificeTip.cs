/*
 * Holds two small text panels. The donation tip is filled through SetInit, which joins the row's
 * rewards into one line and starts the timer that removes it; the help popup fills its four labels
 * by itself in OnInit.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>Shows what a donation has brought, and disappears by itself.</summary>
public class FamilySacrificeTip : UIBasePanel
{
    private const float Stays = 2.5f;

    [Bound] public Label m_Des = null!;

    public void SetInit(GuildSacrificeNodeDB row)
    {
        m_Des.Text = string.Join(' ', row.rewardlist.Select(reward => GuildScreens.Name(reward.id, reward.quantity)));
        // Destroys the whole node after 2.5 seconds, without any input from the player.
        Later(() => Node.Destroy(), Stays);
    }
}

/// <summary>What donations are good for, in four paragraphs.</summary>
public class FamilyDevelopPageTips : GuildPopup
{
    private const int OftenText = 610161, FundsText = 610162, CoinsText = 610163, OreText = 610164, WordsText = 610166;

    [Bound] public List<Label> m_text = [];

    protected override void OnInit()
    {
        // Picks one variant of WordsText by its index and colours it. Variant 2 is used twice, in
        // the third and fourth paragraphs.
        string turnRed(int word) => this.GetText(WordsText, word).In(colour.redInk);
        m_text[0].Text = this.GetText(OftenText, 0, turnRed(0), turnRed(1));
        m_text[1].Text = this.GetText(FundsText);
        m_text[2].Text = this.GetText(CoinsText, 0, turnRed(2));
        m_text[3].Text = this.GetText(OreText, 0, turnRed(2));
    }
}
