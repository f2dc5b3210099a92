/*
 * Runs the dressing room as three pages behind one row of tabs, together with the view and the
 * model that open and close it. HeroViewModel.OpenView waits for the army list if that is still
 * empty, then makes a HeroView, whose Create opens the panel's template. In the panel, the static
 * m_curPage decides which page is shown, so it can be chosen before a panel exists. Tabs go
 * through Turn, which sends waiting food, stores the page and lays it out.
 */
using static Lantern.Game.Features.HeroRoom.HeroRoomEvents;

namespace Lantern.Game.Features.HeroRoom;

/// <summary>The dressing room: what is worn, the lamps of the mirror, and their stones.</summary>
public class HeroPanel : UIBaseView
{
    public const string Template = "HeroView@01";

    /// <summary>The view types that lead to the pages.</summary>
    public const int Door = 7, StonesDoor = 8;

    private const string LampsLock = "equipmentslotlevel1", StonesLock = "equipmentStuddedOpen";

    [Lasts(One.Login)] public static HeroPage m_curPage;

    [Bound] public List<Toggle> m_toggles = [];
    [Bound] public HeroInstencePage m_instencePage = null!;
    [Bound] public HeroInlayPage m_inlayPage = null!;
    [Bound] public HeroEquipPage m_equipPage = null!;
    [Bound] public Picture m_commonBg = null!;

    public enum HeroPage { Equip = 0, Intensify = 1, Inlay = 2 }

    public static HeroPage curPage { get => m_curPage; set => m_curPage = value; }

    private static HeroSelectVo Store => HeroSelectVo.Instance;

    /// <summary>Opens the wardrobe with a hero before the mirror; false while the room is locked.</summary>
    public static bool TryOpen(BattleQueueBaseVO hero)
    {
        if (LockFunction.Instance.IsLock(ModuleType.HeroSelectModule)) return false;
        (HeroEquipPage.selectBattleQueueHeroVO, m_curPage) = (hero, HeroPage.Equip);
        // The page is set before this call, because InitPanel reads m_curPage to decide what to
        // show.
        ModulesManager.Instance.OpenPanel(HERO_SELECT_MODEL_ADD);
        return true;
    }

    [Op] public void OnClickEquip() => Turn(HeroPage.Equip);

    [Op]
    public void OnClickIntensify()
    {
        // A click on the tab that is already shown ends here, so its page is not laid out again.
        if (IsOpen(LampsLock) && m_curPage != HeroPage.Intensify) Turn(HeroPage.Intensify);
    }

    [Op]
    public void OnClickInlay()
    {
        if (IsOpen(StonesLock) && m_curPage != HeroPage.Inlay) Turn(HeroPage.Inlay);
    }

    [Op] public override void OnClose() => ModulesManager.Instance.ClosePanel(HERO_SELECT_MODEL_REMOVE);

    /// <summary>Called when the open room is asked for again, perhaps for another hero or for a stone.</summary>
    [Op]
    public void OnReInit()
    {
        // The static page may have been changed from outside since the last layout; turning to its
        // present value brings tabs and pages into line with it.
        Turn(m_curPage);
        OnDelayResetUI();
    }

    /// <summary>Lays the shown page out anew.</summary>
    public void InitPanel()
    {
        ShowPage();
        if (m_curPage != HeroPage.Intensify) Store.ClearStrenthSlotList();
        if (m_curPage == HeroPage.Equip) m_equipPage.Refresh();
        else if (m_curPage == HeroPage.Intensify) m_instencePage.InitSlots();
        else m_inlayPage.InitSlots();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.PageView;

    protected override void OnInit() => InitPanel();

    protected override void OnDelayResetUI()
    {
        if (m_curPage == HeroPage.Equip) m_equipPage.ResetUITable();
    }

    protected override void OnGone()
    {
        // Without this, the next opening that names no page would start on the one shown last.
        m_curPage = HeroPage.Equip;
        base.OnGone();
    }

    // If the page is still locked, says why and turns the tab back.
    private bool IsOpen(string feature)
    {
        if (!LockFunction.Instance.IsLock(feature, tips: true)) return true;
        // m_curPage has not changed, so this moves the tabs back to the page that is still open.
        ShowPage();
        return false;
    }

    private void Turn(HeroPage page)
    {
        // Must come before InitPanel: the request is built from the picked food in
        // Store.strenthList, which InitPanel clears when the new page is not Intensify.
        m_instencePage.m_Bottom.FeedNow();
        m_curPage = page;
        InitPanel();
    }

    private void ShowPage()
    {
        // The order must match the values of HeroPage and the order of m_toggles: index 1 is
        // Intensify in each. A toggle beyond the third would have no page here.
        Node[] pages = [m_equipPage.m_Page, m_instencePage.Node, m_inlayPage.Node];
        foreach (var (index, toggle) in m_toggles.Index())
        {
            toggle.Set(index == (int)m_curPage, tell: false);
            pages[index].Shown = index == (int)m_curPage;
        }
    }
}

/// <summary>Holds the room while it is open.</summary>
public class HeroView : ViewBase
{
    public Node? view;

    public override void Create()
    {
        base.Create();
        view = UIManager.Instance.OpenPanel(HeroPanel.Template);
    }

    public override void Dispose()
    {
        base.Dispose();
        UIManager.Instance.ClosePanel(HeroPanel.Template);
        view = null;
    }
}

/// <summary>Opens the room as soon as the army is known.</summary>
public class HeroViewModel : ModelBase
{
    private HeroView? _view;

    public override void OpenView()
    {
        if (_view?.view.Alive() == true) UIManager.Instance.OpenPanel(HeroPanel.Template);
        else LoadOver();
    }

    public override void CloseView()
    {
        // If the room is closed while the army is still awaited, a late answer must not open it.
        DispatchMethod.removeEvent(ArmyEvents.Update_BattleQueueData, MakeView);
        _view?.Dispose();
        _view = null;
    }

    private void LoadOver()
    {
        if (BattleQueueVo.Instance.HeroDateList.Count > 0)
        {
            MakeView(null);
            return;
        }
        // Removing first keeps a single registration when the room is asked for again before the
        // army arrives.
        DispatchMethod.removeEvent(ArmyEvents.Update_BattleQueueData, MakeView);
        DispatchMethod.registerEvent(ArmyEvents.Update_BattleQueueData, MakeView);
        BattleQueueVo.Instance.CS_GetBattleQueueData();
    }

    private void MakeView(object? _)
    {
        // The army's data can be updated again later; only the first update may make the view.
        DispatchMethod.removeEvent(ArmyEvents.Update_BattleQueueData, MakeView);
        _view = new HeroView();
    }
}
