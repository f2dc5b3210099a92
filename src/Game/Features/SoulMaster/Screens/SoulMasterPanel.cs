namespace Lantern.Game.Features.SoulMaster;

/// <summary>The screen on which partners are linked and their skills put into slots. Opened with true, it begins with the links.</summary>
public partial class SoulMasterPanel : UIBaseView
{
    private const int NoPartnerText = 11000083, RepeatedText = 11000084, NoFreeSlotText = 11000085, FilterAnchor = 1900;
    private const float PassiveSoundDelay = 0.4f;

    [Bound] public Label title = null!;
    [Bound] public Node nodeFightSkills = null!, nodeLinkPartner = null!, btnFilter = null!;
    [Bound] public SoulMasterBuildView build = null!;
    [Bound] public Grid gridPartner = null!;
    [Bound] public Scroller scrollview = null!;

    /// <summary>Fills the paper below a single row of partners.</summary>
    [Bound] public Node m_street = null!;

    /// <summary>Says that the filter fits nobody.</summary>
    [Bound] public Node nodeEmpty = null!;

    private readonly List<PartnerItem> _partnerItems = [];
    private List<PartnerInfo> _partnerList = [];
    private bool _showLinkPartner;
    private string _tapped = "";

    private static SoulMasterVo Vo => SoulMasterVo.Instance;

    [Op]
    public void OnClickPartnerSlot(SoulMasterLinkedPartnerInfo info)
    {
        if (info.isLocked) ShowPartnerLockedTips(info);
        else if (!_showLinkPartner) OnClickEditLinks();
        else if (info.UUID != "") Link(info.slotID, "");
    }

    [Op]
    public void OnClickEditLinks()
    {
        if (Candidates().Count == 0) this.CreateTipsText(NoPartnerText);
        else ShowLinkPartner(true);
    }

    [Op]
    public void OnClickPartnerItem(PartnerInfo partner)
    {
        _tapped = partner.UUID;
        RefreshMarks();
        if (partner.isLinked) Link(partner.slotPos, "");
        else if (Vo.IsRepeatLinked(partner.UUID)) this.CreateTipsText(RepeatedText);
        else if (Vo.FreeOrOnlyLink() == 0) this.CreateTipsText(NoFreeSlotText);
        else BattleViewUtility.BringAlong(partner.UUID);
    }

    [Op] public void OnClickSkillIcon(SoulMasterSkillInfo info) => OnClickPartnerSkill(info, !_showLinkPartner, null);
    [Op] public void OnClickPassiveSkillItem(SoulMasterSkillInfo info) => OnClickPassiveSkill(info, canInstall: true);
    [Op] public void OnClickMainSkillItem(SoulMasterSkillInfo info) => OnClickMainSkill(info, canInstall: true);

    [Op]
    public void OnClickFilter()
    {
        btnFilter.Shown = false;
        UIManager.Instance.OpenPanel(UIConfig.PartnerFilterPanel, FilterAnchor);
    }

    [Op]
    public void OnClickConfirmLink()
    {
        var joined = Vo.CheckLinkPartnerChanged().FindAll(link => link.UUID != "");
        Vo.SyncToServer();
        BattleQueueVo.Instance.CS_GetBattleQueueData();
        ShowLinkPartner(false);
        foreach (var link in joined) build._soulMasterPartners[link.slotID - 1].PlayEffect();
        if (joined.Count > 0) DisplayLanguage.Tip("灵魂链接英灵成功", "Linked! Tap a skill to bring it along.");
    }

    [Op]
    public void OnClickConfirmEditSkill()
    {
        Vo.SyncToServer();
        CloseView(UiEvents.CC_ChangeToggleUI, 0);
        DispatchMethod.dispatchEvent(UIConfig.SoulMasterPanel);
        PartnerBagVo.Instance.ClearFilter(sendEvent: true);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SoulMasterView;

    protected override void RegistEvent()
    {
        Listen(SoulMasterEvents.CC_SOUL_MASTER_INTO, _ => OnceLetGo(RefreshPanel));
        Listen(ArmyEvents.Update_BattleQueueData, _ => OnceLetGo(RefreshPanel));
        Listen(SoulMasterEvents.CC_GO_INTO_BATTLE, OnGoIntoBattle);
        Listen(PartnersEvents.CC_FILTER_CHANGED, _ => RefreshLinkPartnerList());
        Listen(PartnerFilterPanel.CC_CLOSE, _ => btnFilter.Shown = true);
    }

    protected override void OnInit()
    {
        PartnerBagVo.Instance.ClearFilter(sendEvent: false);
        build.SendClicksTo(Node);
        if (!Vo.isInit) DispatchMethod.dispatchEvent(SoulMasterEvents.CS_SOUL_MASTER_INFO);
        foreach (var link in Vo.linkedPartnerInfos.Where(link => link.UUID != "" && SoulMasterVo.KindOf(link.UUID) == 0))
            Link(link.slotID, "");
        ShowLinkPartner(_data is true);
        BattleQueueVo.Instance.CS_GetBattleQueueData();
    }

    private static void Link(int slotId, string uuid) =>
        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_LINK_PARTNER, new SoulMasterLinkPartnerParam(slotId, uuid));

    // Spare copies of a linked partner cannot be linked, so they come last, unless they have more stars than the linked one.
    private static List<PartnerInfo> Candidates()
    {
        var roster = PartnerBagVo.Instance;
        var listed = roster.FilterPartnerList(roster.CurRace, roster.CurVocation);
        listed.Sort(PartnerBagVo.SortPartnerListByLevel);
        var linked = listed.FindAll(partner => partner.isLinked);
        return [.. listed.OrderBy(partner => Vo.IsRepeatLinked(partner.UUID)
            && !linked.Exists(other => other.goodsID == partner.goodsID && other.star < partner.star))];
    }

    private void ShowLinkPartner(bool isLinkMode)
    {
        _showLinkPartner = isLinkMode;
        (nodeLinkPartner.Shown, nodeFightSkills.Shown) = (isLinkMode, !isLinkMode);
        title.Text = isLinkMode ? DisplayLanguage.Pick("灵魂链接", "Partner Links") : DisplayLanguage.Pick("阵容", "Line-up");
        title.Gloss = isLinkMode ? "Partner Links" : "Line-up";
        if (isLinkMode) Vo.CacheData();
        RefreshLinkPartnerList();
        RefreshPanel();
    }

    private void RefreshLinkPartnerList()
    {
        if (!_showLinkPartner) return;
        _partnerList = Candidates();
        (m_street.Shown, nodeEmpty.Shown) = (_partnerList.Count <= gridPartner.PerLine, _partnerList.Count == 0);
        while (_partnerItems.Count < _partnerList.Count) _partnerItems.Add(PartnerItem.Create(gridPartner.Node, Node));
        foreach (var (place, item) in _partnerItems.Index())
        {
            item.Node.Shown = place < _partnerList.Count;
            item.Node.Name = $"PartnerItem_{place}";
            item.Init(_partnerList.ElementAtOrDefault(place));
        }
        gridPartner.LayOut();
        scrollview.ToStart();
        RefreshMarks();
    }

    private void RefreshPanel()
    {
        build.RefreshLinks();
        if (_showLinkPartner) RefreshMarks();
        else build.RefreshSkills(interactable: true);
    }

    private void RefreshMarks()
    {
        foreach (var item in _partnerItems)
        {
            if (item.partnerInfo is not { } partner) continue;
            item.Refresh();
            item.SetSelected(partner.UUID == _tapped);
            item.SetNodeActive(PartnerItem.NodeType.Confirmed, partner.isLinked);
            item.SetNodeActive(PartnerItem.NodeType.Locked, Vo.IsRepeatLinked(partner.UUID));
        }
    }

    private void OnGoIntoBattle(object? payload)
    {
        RefreshPanel();
        if (payload is not SoulMasterSkillOperationParam { operation: SoulMasterSkillOperationType.Equip } equip) return;
        if (equip.isMainSkill) build._mainSkillItems[equip.slotID - 1].PlayTween();
        else AudioManager.Instance.PlaySound(AudioType.Sound_UI, SoulMasterMainSkillItem.ArrivalSound, delay: PassiveSoundDelay);
    }
}
