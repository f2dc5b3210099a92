namespace Lantern.Game.BattleUi;

/// <summary>Deals one unit's card. A tap lays it down, and the unit has joined.</summary>
public class ExtractOne : UIBaseView
{
    public const string Template = "ExtractOne@01";

    /// <summary>The text of blessings, and its parts for units: common ones, rare ones, and those of no quality.</summary>
    private const int BlessingText = 80002, CommonUnit = 2, RareUnit = 3, PlainUnit = 4;

    [Bound] public Picture Icon = null!, Quality = null!;
    [Bound] public Label Name = null!, Blessing = null!;

    private int _monsterId;

    /// <summary>None for a unit that does not exist.</summary>
    public static ExtractOne? Show(int monsterId)
    {
        if (ConfigManager.Instance.GetMonsterDBNode(monsterId) is null || ResourcesManager.Load(Template)?.Get<ExtractOne>() is not { } card)
            return null;
        card.Init(monsterId);
        return card;
    }

    public void Init(int monsterId)
    {
        _monsterId = monsterId;
        var row = ConfigManager.Instance.GetMonsterDBNode(monsterId)!;
        var part = row.quality == 0 ? PlainUnit : row.quality <= VictoryAward.CommonQuality ? CommonUnit : RareUnit;
        (Icon.Name, Name.Text, Blessing.Text) = ($"{row.modelID}", this.GetText(row.nameID), this.GetText(BlessingText, part));
        Quality.Name = row.QualitySign;
        BattleResultPanel.PlaySound("Gethero");
    }

    /// <summary>Whom a level's story introduces needs no further welcome.</summary>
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
