namespace Lantern.Game.Features.Campaign;

/// <summary>The discovery: at the left the party and its diary, at the right the lands, the artifacts and the food.</summary>
public partial class HangUpPanel : UIBaseView
{
    public const string Item_Path = "HangUpView@01";
    private const int NewsSeconds = 5, FewFoods = 2;

    [Bound] public LoopPool m_loopPoolMap = null!, m_loopPoolStore = null!, m_loopPoolItem = null!;
    [Bound] public Node m_noItems = null!, m_Quiet = null!;

    /// <summary>How often the army was asked for and has not come yet.</summary>
    private int _awaited = 1;

    private static HangUpModeleVo Store => HangUpModeleVo.Instance;

    [Op] public void OnClickView() => ModulesManager.Instance.ClosePanel(HangUpModule.REMOVE);
    [Op] public void OnClickHelp() => UIManager.Instance.OpenPanel(HangUpHelpTips.Template);

    [Op]
    public void OnClickMap()
    {
        HideGameObjectManager.dispatchEvent(HideEvent.地图红点高亮, false);
        ShowTab(m_loopPoolMap, HideEvent.地图高亮);
        RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryMap);
    }

    [Op]
    public void OnClickStore()
    {
        Store.ArtifactItemUUIDMenu.Clear();
        ShowTab(m_loopPoolStore, HideEvent.地下城商城高亮);
    }

    [Op]
    public void OnClickProps()
    {
        Store.ExploretItemUUIDMenu.Clear();
        ShowTab(m_loopPoolItem, HideEvent.探索道具高亮);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.HangUpView;
    }

    protected override void RegistEvent()
    {
        Listen(HangUpModule.UI_Map, _ => OnUI_Map());
        Listen(HangUpModule.UI_Artifac, _ => OnUI_Artifac());
        Listen(HangUpModule.UI_Exploret, _ => OnUI_Exploret());
        Listen(HangUpModule.UI_EventScript, _ => OnUI_EventScript());
        Listen(ArmyEvents.Update_BattleQueueData, _ =>
        {
            _awaited = Math.Max(_awaited - 1, 0);
            OnceLetGo(InitLists);
        });
    }

    protected override void OnInit()
    {
        InitLists();
        OnUI_Map();
        OnUI_Artifac();
        OnUI_Exploret();
        OnClickMap();
        Army.CS_GetBattleQueueData();
        Later(OnCountDown, 0, every: 1);
        Later(OnUI_EventScript, NewsSeconds, every: NewsSeconds);
    }

    protected override void OnShown() => ShieldRay.CoverMap(true);

    protected override void OnHidden() => ShieldRay.CoverMap(false);

    private void ShowTab(LoopPool tab, HideEvent highlight)
    {
        HideGameObjectManager.dispatchEvent(highlight, true);
        ShowHowFew(tab == m_loopPoolItem);
        if (tab == m_loopPoolStore) OnUI_Artifac();
        else if (tab == m_loopPoolItem) OnUI_Exploret();
    }

    private void OnUI_Map()
    {
        Fill(m_loopPoolMap, Store.GetMapQueue);
        ShowState();
    }

    private void OnUI_Artifac()
    {
        var queue = Store.GetArtifactQueue;
        Fill(m_loopPoolStore, queue);
        Reveal(m_loopPoolStore, queue.FindIndex(artifact => artifact.Menu == HangUpArtifactItemMenu.Buy));
    }

    private void OnUI_Exploret()
    {
        var queue = Store.GetExploretQueue;
        Fill(m_loopPoolItem, queue);
        Reveal(m_loopPoolItem, queue.FindIndex(item => item.Menu == HangUpExploretItemMenu.Sell));
        ShowHowFew(m_loopPoolItem.Node.Shown);
    }

    private void ShowHowFew(bool isFood)
    {
        var foods = Store.ExploretItemUUID.Count;
        (m_noItems.Shown, m_Quiet.Shown) = (isFood && foods == 0, isFood && foods <= FewFoods);
    }

    // A menu that opened below the view is scrolled into it.
    private static void Reveal(LoopPool list, int index)
    {
        if (index < 0 || !list.Node.Shown) return;
        var (cell, window) = (list.m_LMgrid!.Cell.Y, list.m_LMpanel!.Height);
        var wanted = (index + 1) * cell - window;
        if (wanted > -list.m_LMpanel.ClipOffset.Y) list.SetProgress(wanted / (list.m_InfoList.Count * cell - window));
    }

    // A hidden list cannot be measured; it is filled when its tab opens.
    private static void Fill(LoopPool list, System.Collections.IList entries)
    {
        list.SetList(entries);
        if (list.Node.Shown) list.UpdateUI();
    }
}
