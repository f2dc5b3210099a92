namespace Lantern.Game.Features.Army;

/// <summary>Every kind of soldier or hero: first those that are owned, then the others as shadows.</summary>
public class IllustratedHandbookView : UIBaseView
{
    public const string PATH = "IllustratedHandbookView@1";

    private const string TitleTemplate = "IllustratedHandbookTitle@1";

    /// <summary>The tab is remembered for the next opening.</summary>
    [Lasts(One.Login)] public static IllustratedHandbookType m_ListType = IllustratedHandbookType.NPC;

    [Bound] public Scroller m_UIScrollView = null!;
    [Bound] public Grid m_UITable = null!;
    [Bound] public List<Toggle> m_UIToggles = [];
    [Bound] public Label m_LabelCount = null!;

    public IllustratedHandbookView() => m_UIBaseType = UIBaseType.SoulMasterView;

    [Op] public void OnClickHeroBtn() => InitHeroList();

    [Op] public void OnClickNPCBtn() => InitNPCList();

    [Op] public override void OnClose() => ModulesManager.Instance.ClosePanel(ArmyEvents.Remove_IllustratedhandbookView);

    // A page that was opened from here may have made units stronger.
    public override void OnInFront() => BattleQueueVo.Instance.CS_GetBattleQueueData();

    protected override void OnInit()
    {
        Listen(ArmyEvents.Update_BattleQueueData, _ => ShowUnits());
        m_UIToggles[m_ListType == IllustratedHandbookType.NPC ? 0 : 1].Set(true, tell: false);
        InitList(m_ListType);
    }

    private void InitHeroList() => InitList(IllustratedHandbookType.Hero);

    private void InitNPCList() => InitList(IllustratedHandbookType.NPC);

    private void InitList(IllustratedHandbookType type)
    {
        m_ListType = type;
        ShowUnits();
        m_UIScrollView.ToStart();
    }

    private void ShowUnits()
    {
        foreach (var row in m_UITable.Node.Children.ToList()) row.DestroyNow();
        var army = BattleQueueVo.Instance;
        var (owned, others) = (army.GetHasOrMaxPowerVOList(m_ListType), army.GetNoHasVOList(m_ListType));
        m_LabelCount.Text = $"{owned.Count}/{owned.Count + others.Count}";
        AddRows(owned);
        if (others.Count > 0) Content.Make(TitleTemplate, m_UITable.Node);
        AddRows(others);
        m_UITable.LayOut();
    }

    private void AddRows(List<BattleQueueBaseVO> units)
    {
        var template = m_ListType == IllustratedHandbookType.NPC
            ? IllustratedHandbookItems.ITEM_PATH_NPCItems : IllustratedHandbookItems.ITEM_PATH_HeroItems;
        foreach (var pair in units.Chunk(2))
            GoodsLook.Make<IllustratedHandbookItems>(template, m_UITable.Node).SetDate(pair[0], pair.ElementAtOrDefault(1));
    }
}
