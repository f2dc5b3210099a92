namespace Lantern.Game.Features.Partners;

/// <summary>The main screen of the partners: the player's rank, the link slots that it opens, and the partners without a slot.</summary>
public class PartnerListPanel : UIBaseView
{
    private const int HighestRankText = 11000093;
    private const int MasterRulesText = 11521419, BagRulesText = 11521420;
    private const float LateLinkSeconds = 0.1f;

    [Bound] public Picture spriteRank = null!;
    [Bound] public Label labelRank = null!, labelFreePoints = null!, labelCapacity = null!;
    [Bound] public UIRadar radar = null!;
    [Bound] public List<Label> labelAttrs = [];
    [Bound] public List<SoulMasterPartnerItem> _soulMasterPartners = [];
    [Bound] public PartnerItemRow partnerGrid = null!;
    [Bound] public Node btnEnlarge = null!;

    /// <summary>Fills the paper below a single row of partners.</summary>
    [Bound] public Node m_street = null!;
    [Bound] public UIPopupListNew? popupBuildConfig;

    private Routine? _waitForReturn;

    /// <summary>The preset to change to, once the server has said whether the present one is saved; 0 for none.</summary>
    private int _wanted;

    public override bool CoversTheCity => true;

    public PartnerListPanel() => m_UIBaseType = UIBaseType.PartnerView;

    private static PartnerBagVo Roster => PartnerBagVo.Instance;
    private static SoulMasterVo Master => SoulMasterVo.Instance;
    private static BuildConfigVo Presets => BuildConfigVo.Instance;
    private static BagConfigDBNode BagRow => ConfigManager.Instance.GetBagDBNodeByID((int)BagType.Partner)!;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.PartnerListPanel);
    [Op] public void OnClickEditAttr() => UIManager.Instance.OpenPanel(UIConfig.SoulMasterAttrEditPanel);
    [Op] public void OnClickEditLinks() => UIManager.Instance.OpenPanel(UIConfig.SoulMasterPanel, true);
    [Op] public void OnClickEditSkills() => UIManager.Instance.OpenPanel(UIConfig.SoulMasterPanel, false);
    [Op] public void OnClickMasterTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, MasterRulesText);
    [Op] public void OnClickBagTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, BagRulesText);
    [Op] public void OnClickFilter() => UIManager.Instance.OpenPanel(UIConfig.PartnerFilterPanel);
    [Op] public void OnClickRecycle() => UIManager.Instance.OpenPanel(UIConfig.PartnerRecyclePanel);
    [Op] public void OnClickPartnerItem(PartnerInfo partner) => PartnerInfoPanel.Open(partner, fromLinkSlot: false);

    [Op]
    public void OnClickRankUp()
    {
        if (SoulMasterModule.CanSoulMasterStarUp() == SoulMasterStarUpResult.MaxStar) this.CreateTipsText(HighestRankText);
        else UIManager.Instance.OpenPanel(UIConfig.SoulMasterStarUpConfirmPanel);
    }

    [Op]
    public void OnClickPartnerSlot(SoulMasterLinkedPartnerInfo? link)
    {
        if (link == null) return;
        if (link.isLocked) SoulMasterPanel.ShowPartnerLockedTips(link);
        else if (link.UUID == "") DisplayLanguage.Tip("请点击【调整链接】来调整英灵阵容", "Tap Links to choose who comes along.");
        else PartnerInfoPanel.Open(Roster.GetPartnerInfo(link.UUID), fromLinkSlot: true);
    }

    [Op] public void OnClickEnlarge() => BagModule.OfferPlaces(BagType.Partner);

    protected override void RegistEvent()
    {
        string[] changes =
        [
            SoulMasterEvents.CC_SOUL_MASTER_INTO, SoulMasterEvents.CC_LINK_PARTNER, SoulMasterEvents.CC_GO_INTO_BATTLE,
            SoulMasterEvents.CC_SAVE_ASSIGN,
            SoulMasterEvents.CC_ATTR_POINT_CHANGED, PartnersEvents.CC_LEVEL_UP_RESONANCE_SLOT, PartnersEvents.CC_STAR_UP_PARTNER,
            PartnersEvents.CC_DECOMPOSE_PARTNER, ItemsEvents.CC_ENLARGE_BACKPACK, PartnersEvents.CC_LOCK_PARTNER,
            PartnersEvents.CC_SWITCH_BUILD_OVER,
        ];
        foreach (var change in changes) Listen(change, _ => RefreshPanel());
        Listen(PartnersEvents.CC_FILTER_CHANGED, _ => ShowBench(stay: Roster is { CurRace: 0, CurVocation: 0 }));
        Listen(SoulMasterEvents.CC_STAR_UP, OnRankUp);
        Listen(EquipmentEvents.CC_BUILD_INFO, _ => ChangePreset());
        Listen(PartnersEvents.CC_RETURN_PARTNER, _ =>
        {
            _waitForReturn?.Stop();
            _waitForReturn = Run(Roster.AfterReturn(RefreshPanel));
        });
    }

    protected override void OnInit()
    {
        foreach (var slot in _soulMasterPartners) (slot.ClickReceiver, slot.ClickEvent) = (Node, nameof(OnClickPartnerSlot));
        partnerGrid.Mark = item =>
        {
            item.ShowBadge(RedPointType.PartnerItemEntry);
            BringAlongButton.Show(item.Node, item.partnerInfo!.UUID);
        };
        Roster.ClearFilter(false);
        RefreshPanel();
        ListPresets();
        if (Master.linkedPartnerInfos.Exists(link => link.UUID != "" && !Roster.PartnerList.ContainsKey(link.UUID)))
            DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(RefreshPanel, Node, LateLinkSeconds);
    }

    private void RefreshPanel()
    {
        labelCapacity.Text = $"{Roster.GetTotalPartnerCount()}/{Roster.bagCapacity}";
        btnEnlarge.Shown = Roster.bagCapacity < BagRow.maxBagLimit;
        ShowActivePreset();
        MakeSoon(ShowRank);
        MakeSoon(() => SoulMasterPanel.RefreshPartnerItems(_soulMasterPartners, null, true));
        MakeSoon(() => ShowBench(stay: true));
    }

    private void ShowRank()
    {
        if (Master.RankRow is not { } rank) return;
        (spriteRank.Name, labelRank.Text, labelFreePoints.Text) = ($"{rank.image}", rank.getRankName(true), $"{Master.availabelPoint}");
        SoulMasterPanel.RefreshASttrs(radar, labelAttrs);
    }

    private void ShowBench(bool stay)
    {
        partnerGrid.Show(Roster.Bench(), stay);
        m_street.Shown = partnerGrid.Partners.Count is > 0 and <= PartnerItemRow.RowItemCount;
    }

    private void ListPresets()
    {
        if (popupBuildConfig == null) return;
        popupBuildConfig.Node.Shown = Presets.configList.Count > 0 && !LockFunction.Instance.IsLock(ModuleType.BuildConfigModule);
        foreach (var preset in Presets.configList.Values) popupBuildConfig.AddItem(preset.name, preset.configID);
        popupBuildConfig.SelectChangedEvent = OnBuildConfigChanged;
    }

    private void ShowActivePreset() =>
        popupBuildConfig?.Value = Presets.configList.Values.ElementAtOrDefault(Presets.GetActiveConfigIndex())?.name ?? "";

    private void OnBuildConfigChanged(string name, object? id)
    {
        if (id is not int chosen || chosen == Presets.activedConfigID) return;
        ShowActivePreset();
        if (Presets.isSwitchindConfig)
        {
            DisplayLanguage.Tip("请等待方案切换完成", "The last change of preset is still under way.");
            return;
        }
        _wanted = chosen;
        Master.SyncToServer();
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_BUILD_INFO);
    }

    private void ChangePreset()
    {
        if (_wanted is not (> 0 and var chosen)) return;
        _wanted = 0;
        BuildConfigPanel.AskToDropChanges(() => DispatchMethod.dispatchEvent(EquipmentEvents.CS_SWITCH_BUILD_CONFIG, chosen));
    }

    // A link slot that the new rank has opened plays its effect once the celebration is closed.
    private void OnRankUp(object? payload)
    {
        RefreshPanel();
        if (payload is not int rank) return;
        UIManager.Instance.OpenPanel(UIConfig.SoulMasterStarUpSuccessPanel, rank, true,
            page => page.Get<UIBaseView>()!.onDestory += Unlock);

        void Unlock(UIBaseView _)
        {
            if (Node.Alive() && Links(rank) is { } links && links > Links(rank - 1))
                _soulMasterPartners.Find(slot => slot.SlotID == links)?.PlayUnlockEffect();
        }

        static int? Links(int rank) => ConfigManager.Instance.GetSoulMasterRankDBNode(rank)?.linkNumber;
    }
}
