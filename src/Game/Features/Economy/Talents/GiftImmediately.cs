namespace Lantern.Game.Features.Economy;

/// <summary>The talent that is being learnt: how long it still takes, and what finishing at once costs.</summary>
public class GiftImmediately : GiftPage
{
    private const int DiamondWord = 9019, ScaleRow = 15;

    [Bound] public Label learning = null!, m_time = null!, m_gem = null!;

    private int _shownSeconds = -1;

    private static GiftModuleVo Store => GiftModuleVo.Instance;

    /// <summary>The price, for each minute begun.</summary>
    private static int gem =>
        ColumnText.IntOrZero(ConfigManager.Instance.GetConfigureNode(ScaleRow)?.parameter) * (Store.m_countdown / 60 + 1);

    public override void Init(TalentTable talent)
    {
        base.Init(talent);
        learning.Text = DisplayLanguage.Pick("正在学：", "Learning: ") + talent.Nextdes;
    }

    [Op] public void OnImmediately() => Ask(PriceType.diamond, gem, DiamondWord, EconomyEvents.Talent_CS_ImmediatelyUpdate);

    protected override void OnFrame()
    {
        if (!Store.upgradeing || _shownSeconds == Store.m_countdown) return;
        (m_time.Text, m_gem.Text) = (CommonFunction.IntChooseTime(_shownSeconds = Store.m_countdown), $"{gem}");
    }
}
