namespace Lantern.Game.Features.Army;

/// <summary>Books until a soldier reaches the level of its next star, then that star.</summary>
public class MercenaryUpgrade : MercenaryTab
{
    private const int BooksRow = 7, MaxLevelRow = 22, LevelsAhead = 5;
    private const int HighestLevelText = 150014, NoBooksText = 9941;

    [Bound] public Node m_Upgrade = null!, UpgradeStar = null!, m_ReadButton = null!;
    [Bound] public MercenaryUpgradeGoodsItem m_Book = null!;
    [Bound] public Grid m_UIGridUpgradeStar = null!;
    [Bound] public Label m_LabelExpAdd = null!, m_LabelNextStar = null!;

    private int? levelBeforeUse;

    private static ConfigManager Config => ConfigManager.Instance;

    [Op]
    public void UpgradeLevel()
    {
        var highest = Config.GetConfigureNode(MaxLevelRow)?.heroOrMercenaryMaxLevel ?? 0;
        if (m_NpcVO.level >= highest) Tips.CreateTipsText(this.GetText(HighestLevelText, 0, highest));
        else if (BagVo.Instance.GetGoodsNum(m_Book.goodsId) < 1) Till.Refuse(NoBooksText);
        else if (m_NpcVO.level > RoleManager.Instance.GetLevel() + LevelsAhead) this.CreateTipsText(BattleQueueVo.FarAheadText);
        else
        {
            levelBeforeUse = m_NpcVO.level;
            BattleQueueVo.Instance.CS_UseExpDan(m_NpcVO.ID, m_Book.goodsId, 1);
        }
    }

    [Op]
    public void OnClickUpgradeStarBtn()
    {
        Till.Analytics.ClearUesItemList();
        foreach (var item in CommonTool.getSplitByItemInfoList(m_NpcVO.GetNextLevelRoleStarDBNode()?.needMeterial, "|", ","))
            Till.Analytics.AddUesItemList(item.id, item.num, DataEyeReasonType.英雄雇佣兵使用材料升星);
        Till.Analytics.TriggerTimes(TriggerType.英雄雇佣兵使用材料升星次数);
        BattleQueueVo.Instance.CS_SoldierUpStar(m_NpcVO.ID);
    }

    protected override void OnMade() => UIButtonLongPressEvent.Get(m_ReadButton).onLongPress = _ =>
    {
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Use);
        UpgradeLevel();
    };

    protected override void InitUI()
    {
        if (m_NpcVO.level > levelBeforeUse)
        {
            levelBeforeUse = null;
            DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Remove);
        }

        var next = m_NpcVO.GetNextLevelRoleStarDBNode();
        UpgradeStar.Shown = m_NpcVO.level >= next?.level;
        m_Upgrade.Shown = !UpgradeStar.Shown;
        if (UpgradeStar.Shown)
        {
            MercenaryUpgradeGoodsItem.ShowPrice(m_UIGridUpgradeStar, next!.needMeterial, next.needCoin);
            return;
        }

        var book = ColumnText.Ints(Config.GetConfigureNode(BooksRow)!.parameter, ",")[0];
        m_Book.SetData(book, 1);
        m_LabelExpAdd.Text = DisplayLanguage.Pick("经验 +", "Exp +") + $"{Config.GetItemEffectDBNode(Config.GetItemDBNodeByID(book)?.effectID ?? 0)?.attribute}";
        m_LabelNextStar.Text = next == null ? "" : DisplayLanguage.Pick($"{next.level}级可以升星", $"The next star comes at level {next.level}");
    }
}
