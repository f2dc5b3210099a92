namespace Lantern.Game.Features.Army;

/// <summary>Raises a soldier: with books up to the level of its next star, then with that star.</summary>
public class MercenaryUpgrade : MercenaryTab
{
    private const int BooksRow = 7, MaxLevelRow = 22, LevelsAhead = 5;
    private const int HighestLevelText = 150014, NoBooksText = 9941;

    [Bound] public Node m_Upgrade = null!, UpgradeStar = null!;
    [Bound] public Grid m_UIGridUpgrade = null!, m_UIGridUpgradeStar = null!;

    /// <summary>The level at which the next star comes and, on the star's own page, what it brings.</summary>
    [Bound] public Label m_LabelNextStar = null!, m_LabelStarGives = null!;

    private readonly List<MercenaryUpgradeGoodsItem> m_UpgradeGoodsList = [];

    /// <summary>The soldier that was last given a book, and its level before.</summary>
    private (BattleQueueNPCVO? Soldier, int Level) _reader;

    private static ConfigManager Config => ConfigManager.Instance;

    [Op]
    public void OnClickUpgradeStarBtn()
    {
        Till.Analytics.ClearUesItemList();
        foreach (var item in CommonTool.getSplitByItemInfoList(m_NPCVO.GetNextLevelRoleStarDBNode()?.needMeterial, "|", ","))
            Till.Analytics.AddUesItemList(item.id, item.num, DataEyeReasonType.英雄雇佣兵使用材料升星);
        Till.Analytics.TriggerTimes(TriggerType.英雄雇佣兵使用材料升星次数);
        BattleQueueVo.Instance.CS_SoldierUpStar(m_NPCVO.ID);
    }

    protected override void InitUI()
    {
        if (m_NPCVO == _reader.Soldier && m_NPCVO.level > _reader.Level)
        {
            _reader = default;
            DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Remove);
        }

        var next = m_NPCVO.GetNextLevelRoleStarDBNode();
        UpgradeStar.Shown = m_NPCVO.WaitsForStar;
        m_Upgrade.Shown = !UpgradeStar.Shown;
        if (UpgradeStar.Shown)
        {
            MercenaryUpgradeStarGoodsItem.ShowPrice(m_UIGridUpgradeStar, next!.needMeterial, next.needCoin);
            m_LabelStarGives.Text = GiftOf(m_NPCVO.star + 1);
            return;
        }

        foreach (var (index, id) in ColumnText.Ints(Config.GetConfigureNode(BooksRow)?.parameter ?? "", ",").Index())
        {
            if (index == m_UpgradeGoodsList.Count) m_UpgradeGoodsList.Add(MakeGoodsItem(index + 1));
            m_UpgradeGoodsList[index].SetData(id);
        }
        m_UIGridUpgrade.LayOut();
        m_LabelNextStar.Text = next == null ? "" : DisplayLanguage.Pick($"{next.level}级可以升星", $"The next star comes at level {next.level}");
    }

    private MercenaryUpgradeGoodsItem MakeGoodsItem(int place)
    {
        var book = GoodsLook.Make<MercenaryUpgradeGoodsItem>(MercenaryUpgradeGoodsItem.ITEM_PATH, m_UIGridUpgrade.Node);
        book.Node.Name = $"MercenaryUpgradeGoodsItem_{place}";
        book.Node.Need<Listener>().onClick = OnClickGoods;
        UIButtonLongPressEvent.Get(book.Node).onLongPress = OnLongPressGoods;
        return book;
    }

    private void OnClickGoods(Node book) => UpgradeLevel(book.Get<MercenaryUpgradeGoodsItem>()!.goodsId);

    // While a book is held, the soldier reads one after another, until none is left.
    private void OnLongPressGoods(Node held)
    {
        var book = held.Get<MercenaryUpgradeGoodsItem>()!.goodsId;
        if (BagVo.Instance.GetGoodsNum(book) == 0) UIButtonLongPressEvent.Get(held).OnPress(false);
        else DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Use);
        UpgradeLevel(book);
    }

    private void UpgradeLevel(int book)
    {
        var highest = Config.GetConfigureNode(MaxLevelRow)?.heroOrMercenaryMaxLevel ?? 0;
        if (m_NPCVO.level >= highest) Tips.CreateTipsText(this.GetText(HighestLevelText, 0, highest));
        else if (BagVo.Instance.GetGoodsNum(book) < 1) Till.Refuse(NoBooksText);
        else if (m_NPCVO.level > RoleManager.Instance.GetLevel() + LevelsAhead) this.CreateTipsText(BattleQueueVo.FarAheadText);
        else
        {
            _reader = (m_NPCVO, m_NPCVO.level);
            BattleQueueVo.Instance.CS_UseExpDan(m_NPCVO.ID, book, 1);
        }
    }

    // Every second star brings a knack or improves it. The others add to life, attack and defence.
    private string GiftOf(int star)
    {
        var knacks = star % 2 == 1 ? [] : ColumnText.Ints(Config.GetRoleStarDBNode(m_NPCVO.sID * 100 + star)?.knacks ?? "", ",");
        var names = SkillSystem.getInstance.GetSkillDBNodes(knacks).OfType<SkillDBNode>()
            .Select(skill => $"[8E1E28]{SkillIcon.NameOf(skill)}[-]{DisplayLanguage.Pick("：", ": ")}{SkillIcon.DescriptionOf(skill)}");
        return knacks.Count > 0 ? string.Join("\n", names)
            : DisplayLanguage.Pick("生命、攻击和防御都多一成。", "A tenth more life, attack and defence.");
    }
}
