namespace Lantern.Game.BattleUi;

/// <summary>Shows the card of a unit that joins; a tap closes it.</summary>
public class ExtractOne : UIBaseView
{
    public const string Template = "ExtractOne@01";

    /// <summary>The text of blessings, and its parts for units: common ones, rare ones, and those of no quality.</summary>
    private const int BlessingText = 80002, CommonUnit = 2, RareUnit = 3, PlainUnit = 4;

    [Bound] public Picture Icon = null!, Quality = null!;
    [Bound] public Label Name = null!, Blessing = null!;

    private int _monsterId;

    /// <summary>Null for a unit that does not exist.</summary>
    public static ExtractOne? Show(int monsterId) =>
        ConfigManager.Instance.GetMonsterDBNode(monsterId) == null ? null : UIManager.Instance.Open<ExtractOne>(Template, monsterId);

    /// <param name="data">The unit's id.</param>
    public override void SetData(object? data)
    {
        base.SetData(data);
        if (data is not int monsterId || ConfigManager.Instance.GetMonsterDBNode(monsterId) is not { } row) return;
        _monsterId = monsterId;
        var part = row.quality == 0 ? PlainUnit : row.quality <= VictoryAward.CommonQuality ? CommonUnit : RareUnit;
        (Icon.Name, Name.Text, Blessing.Text) = ($"{row.modelID}", this.GetText(row.nameID), this.GetText(BlessingText, part));
        Quality.Name = row.QualitySign;
        BattleResultPanel.PlaySound("Gethero");
    }

    /// <summary>Closes the card. If a story has shown it, the story goes on, and the server is asked for the soldier.</summary>
    [Op]
    public void OnQuie()
    {
        if (IsClosing) return;
        CloseView();
        if (StoryVo.Instance.curStoryNode?.TriggerType != (int)StoryAction.CardDraw) return;
        DispatchMethod.dispatchEvent(StoryEvents.UI_STORY_END_GUIDE);
        DispatchMethod.dispatchEvent(StoryEvents.CS_GreateSoldier, _monsterId);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.DialogueView;
}
