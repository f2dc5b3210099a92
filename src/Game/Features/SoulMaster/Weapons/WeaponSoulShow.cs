namespace Lantern.Game.Features.SoulMaster;

/// <summary>The collection: every soul weapon, owned or not, to cast, to enable and to raise. Leaving sends the choice.</summary>
public class WeaponSoulShow : UIBaseView
{
    public const int RulesText = 11500037;

    private const int BonusText = 11500035, SectionsText = 11000111, LaterKinds = 5;

    [Bound] public SoulInformationPanel m_SoulPanel = null!;
    [Bound] public Grid m_Grid = null!, m_LaterKinds = null!;
    [Bound] public Label m_AllSoulNum = null!, m_AttrAddition = null!;
    [Bound] public Node m_SoulNot = null!, m_SoulCast = null!, m_SoulUsed = null!, m_StarUpBtn = null!;
    [Bound] public RedPointItem redPoint_Cast = null!;

    private readonly List<WeaponSoulItemToggel> soulToggleItem = [];
    private List<SoulVo> soulList = [];
    private int curIndex;

    private static WeaponSoulVo WeaponVo => WeaponSoulVo.Instance;

    private SoulVo Selected => soulList[curIndex];

    [Op] public void OnClickCast() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulCasting, Selected);
    [Op] public void OnClickStarUp() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulStarUp, Selected);
    [Op] public void OnClickStory() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulShowStory, Selected);
    [Op] public void OnClickDetail() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulExplanation, RulesText);
    [Op] public void OnClickTurn(int step) => Select((curIndex + step + soulList.Count) % soulList.Count);
    [Op] public override void OnClose() => CloseView(delayTime: 0);

    [Op]
    public void OnClickUse()
    {
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "soulweapons_attached_01_001");
        WeaponVo.isChaneged = true;
        WeaponVo.SetEnableSoul(Selected);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_WEAPONSOUL_REDPOIN);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_UPDATA_VIEW_SOUL_STATE);
    }

    [Op]
    public void OnClickAttr()
    {
        var (summary, row) = (new FinalAttrSummary(), WeaponVo.GetStarInfo(Selected.soulID, WeaponVo.SystemStar));
        var given = SoulMasterView.Pairs($"{row?.Attribute}|{row?.AttrPercentage}").ToLookup(pair => pair.Field, pair => pair.Value);
        for (var section = 0; section < 3; section++) summary.AddTitle(this.GetText(SectionsText, section));
        foreach (var kind in ConfigManager.Instance.GetAllRoleAttrDBNode().Values.Where(kind => kind.weaponSoulShow != 0))
        {
            // Rates stand in the table in millionths.
            var isRate = kind.isPercentageAttr == 1;
            var value = given[kind.fieldName].Sum() * (1 + WeaponVo.GetAllSoulAttr() / 100) / (isRate ? 10_000 : 1);
            summary.AddAttr(kind.weaponSoulShow - 1, new(kind.fieldName, this.GetText(kind.attrNameID), value, isRate, kind.des, true));
        }
        UIManager.Instance.OpenPanel(UIConfig.PartnerAttrPanel, summary);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulShow;

    protected override void RegistEvent()
    {
        Listen(SoulMasterEvents.CC_UPDATA_VIEW_SOUL, InitView);
        Listen(SoulMasterEvents.CC_CHANGE_SOUL, ChangeSoul);
        Listen(SoulMasterEvents.CC_UPDATA_VIEW_SOUL_STATE, ChangeSoul);
    }

    protected override void OnInit()
    {
        for (var kind = 1; kind <= LaterKinds; kind++)
            GoodsLook.Make<WeaponSoulItemButton>("WeaponSoulItemButton@01", m_LaterKinds.Node).SetButtonUI(kind);
        m_LaterKinds.LayOut();
        InitView(null);
        Stage.Current.Quitting.Add(OnQuitting);
    }

    protected override void OnGone()
    {
        base.OnGone();
        WeaponVo.CS_SYNC_DATA();
        DispatchMethod.dispatchEvent(UIConfig.WeaponSoulDepository);
    }

    // When the program ends, the connection is gone before the pages are.
    private void OnQuitting(Stage _) => WeaponVo.CS_SYNC_DATA();

    // The chosen soul stays chosen, wherever the new order puts it.
    private void InitView(object? soulId)
    {
        soulId ??= soulList.ElementAtOrDefault(curIndex)?.soulID;
        soulList = WeaponVo.SortSoul();
        while (soulToggleItem.Count < soulList.Count)
            soulToggleItem.Add(GoodsLook.Make<WeaponSoulItemToggel>(UIConfig.WeaponSoulItemToggel, m_Grid.Node));
        m_Grid.LayOut();
        ChangeSoul(soulId);
    }

    private void ChangeSoul(object? soulId) => Select(soulId is int id ? soulList.FindIndex(soul => soul.soulID == id) : curIndex);

    private void Select(int index)
    {
        curIndex = Math.Max(index, 0);
        foreach (var (place, toggle) in soulToggleItem.Index()) 
        {
            toggle.InitData(soulList[place]);
            toggle.SetToggleState(place == curIndex);
        }
        m_SoulPanel.SetData(Selected, full: false);
        var state = Selected.soulState;
        (m_SoulNot.Shown, m_SoulCast.Shown, m_SoulUsed.Shown) = (state == SoulState.Not, state == SoulState.Cast, state == SoulState.Use);
        redPoint_Cast.InitData(Selected);
        m_AllSoulNum.Text = $"{WeaponVo.GetAllSoulCastNum()}/{soulList.Count}";
        m_AttrAddition.SetText(BonusText, 0, $"{WeaponVo.GetAllSoulAttr():0.00}%");
        m_StarUpBtn.Shown = WeaponVo.NextStarCost != null;
    }
}
