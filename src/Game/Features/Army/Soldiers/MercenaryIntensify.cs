namespace Lantern.Game.Features.Army;

/// <summary>The training page: the list of soldiers, the chosen one on its stand, and three tabs about it.</summary>
public class MercenaryIntensify : Component
{
    public enum MercenaryIntensifyType { MercenaryInfo, MercenaryUpgrade, MercenaryForeordination }

    private const int FatesFeatureId = 54, TopLevelText = 11000079;

    /// <summary>The soldier and the tab that the page opens with.</summary>
    [Lasts(One.Login)] public static BattleQueueBaseVO? selectBattleQueueNPCVO;
    [Lasts(One.Login)] public static MercenaryIntensifyType m_PanelType;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public List<Toggle> m_Tabs = [];
    [Bound] public Node m_FatesLock = null!;
    [Bound] public MercenaryStand m_Stand = null!;
    [Bound] public Slider m_UISliderExp = null!;
    [Bound] public Label m_LableExp = null!;
    [Bound] public MercenaryInfo m_MercenaryInfo = null!;
    [Bound] public MercenaryUpgrade m_MercenaryUpgrade = null!;
    [Bound] public MercenaryForeordination m_MercenaryForeordination = null!;

    public List<BattleQueueNPCVO> npcDateList = [];
    public BattleQueueNPCVO? m_NpcVO;

    private CellRows<MercenaryItem, BattleQueueNPCVO> Cells => field ??= new(m_UIWrapcontent, m_UIViewContents, 2, MakeItem, (cell, unit) =>
    {
        cell.SetDate(unit);
        cell.SetSelectState(unit == m_NpcVO);
    });

    public void InitList()
    {
        npcDateList = BattleQueueVo.Instance.GetMercenaryListVO();
        var shown = selectBattleQueueNPCVO ?? m_NpcVO ?? npcDateList.Find(soldier => soldier is { fightIdx: > 0, CanRiseAStar: true });
        SetSelectItem(npcDateList.FindIndex(unit => unit == shown));
    }

    public void SetSelectItem(int index)
    {
        if (npcDateList.Count == 0) return;
        Choose(npcDateList[Math.Clamp(index, 0, npcDateList.Count - 1)]);
        Cells.Centre(m_NpcVO!);
    }

    public void Refresh()
    {
        if (m_NpcVO is not { } soldier) return;
        Cells.Show(npcDateList, stay: true);
        MakeSoon(() => InitLeftInfo(soldier));
        MakeSoon(InitRightInfo);
    }

    private void InitLeftInfo(BattleQueueNPCVO soldier)
    {
        m_Stand.Show(soldier);
        m_Stand.previous.Shown = m_Stand.next.Shown = npcDateList.Count > 1;
        m_UISliderExp.Value = Math.Min(soldier.GetExpPercent(), 1);
        m_LableExp.Text = soldier.ExpNeeded == 0 ? this.GetText(TopLevelText) : $"{soldier.xp}/{soldier.ExpNeeded}";
    }

    public void InitRightInfo()
    {
        if (m_NpcVO == null) return;
        MercenaryTab[] tabs = [m_MercenaryInfo, m_MercenaryUpgrade, m_MercenaryForeordination];
        foreach (var (index, tab) in tabs.Index())
        {
            tab.Node.Shown = index == (int)m_PanelType;
            m_Tabs[index].Set(tab.Node.Shown, tell: false);
        }
        tabs[(int)m_PanelType].SetData(m_NpcVO);
        m_FatesLock.Shown = LockFunction.Instance.IsLock(FatesFeatureId);
    }

    [Op] public void OnClickArrow(int step) => SetSelectItem(npcDateList.IndexOf(m_NpcVO!) + step);

    [Op]
    public void OnClickTab(int tab)
    {
        var type = (MercenaryIntensifyType)tab;
        if (type != MercenaryIntensifyType.MercenaryForeordination || !LockFunction.Instance.IsLock(FatesFeatureId, tips: true))
            m_PanelType = type;
        InitRightInfo();
    }

    [Op]
    public void OnOpenIntroduce()
    {
        MercenaryModel.UnitPower = 0;
        if (m_NpcVO != null) MercenaryTipsView.Open(m_NpcVO);
    }

    [Op]
    public void OnClickGradeBtn()
    {
        if (m_NpcVO?.monsterDBNode is { } row) AppraiseVO.Instance.OpenAppraiseModel(row.evaluate, AppraiseVO.AppraiseType.Mercenary);
    }

    protected override void OnGone() => (selectBattleQueueNPCVO, m_PanelType) = (null, MercenaryIntensifyType.MercenaryInfo);

    private MercenaryItem MakeItem(Node row)
    {
        var cell = GoodsLook.Make<MercenaryItem>(MercenaryItem.ITEM_PATH, row);
        cell.onTap = card => Choose((BattleQueueNPCVO)card.m_BQBaseVO!);
        return cell;
    }

    private void Choose(BattleQueueNPCVO soldier)
    {
        (m_NpcVO, selectBattleQueueNPCVO) = (soldier, null);
        Refresh();
    }
}

/// <summary>One of the tabs about the chosen soldier.</summary>
public abstract class MercenaryTab : Component
{
    public BattleQueueNPCVO m_NPCVO = null!;

    public void SetData(BattleQueueNPCVO soldier)
    {
        m_NPCVO = soldier;
        InitUI();
    }

    protected abstract void InitUI();
}
