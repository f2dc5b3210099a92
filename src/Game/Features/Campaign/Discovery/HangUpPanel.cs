namespace Lantern.Game.Features.Campaign;

/// <summary>The discovery: at the left the party and its diary, at the right the lands, the artifacts and the food.</summary>
public partial class HangUpPanel : UIBaseView
{
    private const int RulesText = 66080;

    [Bound] public LoopPool m_loopPoolMap = null!, m_loopPoolStore = null!, m_loopPoolItem = null!;
    [Bound] public Node m_noItems = null!;
    [Bound] public Picture m_artifactIcon = null!, m_luckIcon = null!;
    [Bound] public Label m_artifactName = null!, m_luckName = null!;

    private static HangUpModeleVo Store => HangUpModeleVo.Instance;

    [Op] public void OnClickView() => ModulesManager.Instance.ClosePanel(CampaignEvents.HangUpModule_move);
    [Op] public void OnClickHelp() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RulesText);
    [Op] public void OnClickMap() => ShowTab(m_loopPoolMap);
    [Op] public void OnClickStore() => ShowTab(m_loopPoolStore);
    [Op] public void OnClickProps() => ShowTab(m_loopPoolItem);

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.HangUpView;
    }

    protected override void RegistEvent()
    {
        Listen(CampaignEvents.HangUpModuleUI_Map, OnUI_Map);
        Listen(CampaignEvents.HangUpModuleUI_ExtraBuff, OnUI_ExtraBuff);
        Listen(CampaignEvents.HangUpModuleUI_EventScript, OnUI_EventScript);
        Listen(ItemsEvents.CC_BAG_UPDATE_DATA, RefreshTab);
        Listen(ArmyEvents.Update_BattleQueueData, _ =>
        {
            InitUnitList();
            ShowState();
        });
    }

    protected override void OnInit()
    {
        m_hours[Store.Hours / 2 - 1].Value = true;
        InitUnitList();
        OnUI_Map(null);
        OnUI_ExtraBuff(null);
        RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryMap);
        Army.CS_GetBattleQueueData();
        Later(OnCountDown, 0, every: 1);
    }

    protected override void OnShown() => (Drag3D.open, ShieldRay.isShield) = (false, true);

    protected override void OnHidden() => (Drag3D.open, ShieldRay.isShield) = (true, false);

    private void ShowTab(LoopPool tab)
    {
        foreach (var list in new[] { m_loopPoolMap, m_loopPoolStore, m_loopPoolItem }) list.Node.Shown = list == tab;
        RefreshTab(null);
    }

    private void RefreshTab(object? _)
    {
        if (m_loopPoolMap.Node.Shown) Fill(m_loopPoolMap, Store.GetMapQueue);
        else if (m_loopPoolStore.Node.Shown) Fill(m_loopPoolStore, Store.GetArtifactQueue);
        else Fill(m_loopPoolItem, HangUpModeleVo.GetExploretQueue);
        m_noItems.Shown = m_loopPoolItem.Node.Shown && m_loopPoolItem.m_InfoList.Count == 0;
    }

    private void OnUI_Map(object? _)
    {
        var artifact = Store.GetEquipItem;
        m_artifactIcon.Image = artifact == null ? null : GoodsLook.Icon(artifact.Item);
        m_artifactName.Text = artifact?.name ?? DisplayLanguage.Pick("没带宝物", "No artifact");
        RefreshTab(null);
        ShowState();
    }

    private void OnUI_ExtraBuff(object? _)
    {
        var luck = Store.ExtraBuff;
        m_luckIcon.Name = luck?.iconDes ?? "";
        m_luckName.Text = luck == null ? DisplayLanguage.Pick("没带干粮", "No food") : this.GetText(ColumnText.IntOrZero(luck.name));
    }

    private static void Fill(LoopPool list, System.Collections.IList entries)
    {
        list.SetList(entries);
        list.UpdateUI();
    }
}
