namespace Lantern.Game.Features.Partners;

/// <summary>Chooses a partner for its next star, and then the partners that are used up for it.</summary>
public class PartnerStarUpPanel : PartnerBaseInfoPanel
{
    public const int ExcludeQualityId = PickCardModule.PlainQuality;

    private const int HighestText = 11000045, TakesNoneText = 11000046, ChooseTargetText = 11000051, ChooseMaterialsText = 11000052;
    private const int NoTargetText = 11000053, MissingText = 11000054, EnoughText = 11000057, ChooseAnewText = 11000061;
    private const int RulesText = 11521421;

    [Bound] public Node nodePartnerInfo = null!, nodeNoTarget = null!, btnAutoSelect = null!, btnFilter = null!, btnOneKey = null!;
    [Bound] public PartnerItemWithEmpty targetItem = null!;
    [Bound] public List<PartnerStarUpMaterialItem> materialItems = [];
    [Bound] public Grid tableMaterials = null!;
    [Bound] public Label labelTips = null!;
    [Bound] public PartnerItemRow partnerGrid = null!;

    private readonly List<PartnerInfo> _materials = [];
    private PartnerInfo? _curPartner;

    public PartnerStarUpPanel() => m_UIBaseType = UIBaseType.PartnerStarUpPanel;

    /// <summary>Whether a partner can take another star; if not, the player is told why.</summary>
    public static bool CanBeTarget(PartnerInfo partner)
    {
        var result = PartnerBagModule.CanStartUpPartner(partner.UUID);
        if (result == StarUpPartnerResult.ExceedMax) partner.CreateTipsText(HighestText);
        if (result == StarUpPartnerResult.Disabled) partner.CreateTipsText(TakesNoneText);
        return result == StarUpPartnerResult.ItemNotMatched;
    }

    [Op]
    public override void OnClose()
    {
        UIManager.Instance.ClosePanel(UIConfig.PartnerStarUpPanel);
        Roster.ClearFilter(true);
        // The partner may have been used up for another's star meanwhile.
        var partner = Roster.CurrentPartner;
        if (Roster.PartnerList.ContainsKey(partner.UUID)) PartnerInfoPanel.Open(partner, partner.isLinked);
    }

    [Op] public void OnClickTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RulesText);
    [Op] public void OnClickOneKey() => UIManager.Instance.OpenPanel(UIConfig.PartnerOneKeyStarUpPanel);
    [Op] public void OnClickRequestStarUpItem() => OnRequestPartnerChanged(null);

    [Op]
    public void OnClickFilter()
    {
        UIManager.Instance.OpenPanel(UIConfig.PartnerFilterPanel, false);
        btnFilter.Shown = false;
    }

    [Op]
    public void OnClickMaterialItem(PartnerInfo? material)
    {
        if (material != null && _materials.Remove(material)) RefreshChoice();
        else this.CreateTipsText(MissingText);
    }

    [Op]
    public void OnClickPartnerItem(PartnerInfo partner)
    {
        if (partner == _curPartner) OnRequestPartnerChanged(null);
        else if (_curPartner != null) ToggleMaterial(partner);
        else if (CanBeTarget(partner)) OnRequestPartnerChanged(partner);
    }

    [Op]
    public void OnClickAutoSelect()
    {
        if (_materials.Count == 0) AutoSelect();
        else Tips.CreateTipsBox(AutoSelect, this.GetText(ChooseAnewText));
    }

    [Op]
    public void OnClickStarUp()
    {
        var param = StarUpPartnerParam.Of(_curPartner, _materials);
        switch (PartnerBagModule.CanStartUpPartner(param.UUID, param.materialUUIDs))
        {
            case StarUpPartnerResult.Success: UIManager.Instance.OpenPanel(UIConfig.PartnerStarUpConfirmPanel, param); break;
            case StarUpPartnerResult.NotFound: this.CreateTipsText(NoTargetText); break;
            case StarUpPartnerResult.ExceedMax: this.CreateTipsText(HighestText); break;
            case StarUpPartnerResult.ItemNotMatched: this.CreateTipsText(MissingText); break;
        }
    }

    protected override void RegistEvent()
    {
        Listen(PartnersEvents.CC_STAR_UP_PARTNER, OnPartnerStarUp);
        Listen(PartnersEvents.CC_FILTER_CHANGED, _ => partnerGrid.Show(SortedPartners()));
        Listen(PartnerFilterPanel.CC_CLOSE, _ => btnFilter.Shown = true);
    }

    protected override void OnInit()
    {
        (targetItem.ClickReceiver, targetItem.ClickEvent) = (Node, nameof(OnClickRequestStarUpItem));
        foreach (var place in materialItems) (place.ClickReceiver, place.ClickEvent) = (Node, nameof(OnClickMaterialItem));
        partnerGrid.Mark = RefreshPartnerItem;
        Roster.ClearFilter(false);
        OnRequestPartnerChanged(Roster.CurrentPartner.IsValid ? Roster.CurrentPartner : null);
    }

    private static bool CanStarUp(PartnerInfo partner) => PartnerStarUpHelper.CanStarUp(partner, Roster.PartnerList.Values, out _);

    private void OnRequestPartnerChanged(PartnerInfo? partner)
    {
        _curPartner = partner;
        _materials.Clear();
        nodePartnerInfo.Shown = btnAutoSelect.Shown = partner != null;
        nodeNoTarget.Shown = partner == null;
        labelTips.SetText(partner == null ? ChooseTargetText : ChooseMaterialsText);
        if (partner != null) RefreshBaseInfo(partner);
        targetItem.Init(partner);
        RefreshMaterials();
        partnerGrid.Show(SortedPartners());
        btnOneKey.Shown = PartnerStarUpHelper.GetOnyKeyStarUpMatches().Count > 1;
    }

    private List<StarUpMaterialInfo> GetNotMeetMaterials() =>
        _curPartner == null ? [] : StarUpMaterialInfo.Missing(_curPartner, _materials, out _);

    /// <summary>The partner cannot be chosen as a material now.</summary>
    private bool ShouldPartnerLocked(PartnerInfo partner) => _curPartner != null && partner != _curPartner && !_materials.Contains(partner)
        && !(GetNotMeetMaterials().Exists(place => place.Fits(partner)) && partner.canBeStarUpMaterial);

    private bool CanHelp(PartnerInfo partner) =>
        _curPartner != null && partner != _curPartner && !_materials.Contains(partner) && !ShouldPartnerLocked(partner);

    /// <summary>The target and those that can help it come first; without a target, those that could have a star now.</summary>
    private List<PartnerInfo> SortedPartners()
    {
        var partners = Roster.FilterPartnerList(Roster.CurRace, excludeQuality: ExcludeQualityId);
        partners.Sort(PartnerBagVo.SortPartnerListByLevel);
        if (_curPartner == null) return [.. partners.OrderByDescending(CanStarUp)];
        return [_curPartner, .. partners.Where(partner => partner != _curPartner).OrderBy(ShouldPartnerLocked)];
    }

    private void RefreshMaterials()
    {
        var missing = GetNotMeetMaterials();
        foreach (var (place, item) in materialItems.Index())
        {
            item.Node.Shown = place < _materials.Count + missing.Count;
            if (place < _materials.Count) item.Init(_materials[place]);
            else if (item.Node.Shown) ShowWanted(item, missing[place - _materials.Count]);
        }
        tableMaterials.LayOut();

        static void ShowWanted(PartnerStarUpMaterialItem item, StarUpMaterialInfo wanted)
        {
            if (wanted.race != 0) item.InitByRace(wanted.race, wanted.qualityID);
            else item.InitByPartnerID(wanted.partnerID, wanted.qualityID);
        }
    }

    private void RefreshPartnerItem(PartnerItem item)
    {
        var partner = item.partnerInfo!;
        var canHelp = CanHelp(partner);
        item.SetNodeActive(PartnerItem.NodeType.StarUpPartner, partner == _curPartner);
        item.SetNodeActive(PartnerItem.NodeType.Locked, ShouldPartnerLocked(partner));
        item.SetNodeActive(PartnerItem.NodeType.Confirmed, _materials.Contains(partner));
        item.SetNodeActive(PartnerItem.NodeType.StarUpMaterialTips, canHelp);
        item.SetSelected(canHelp);
        item.ShowBadge(_curPartner == null ? RedPointType.PartnerStarUpEntry : RedPointType.None);
    }

    private void RefreshChoice()
    {
        RefreshMaterials();
        partnerGrid.Show(SortedPartners(), stay: true);
    }

    private void ToggleMaterial(PartnerInfo partner)
    {
        if (!_materials.Remove(partner) && CanBeMaterial(partner)) _materials.Add(partner);
        RefreshChoice();
    }

    /// <summary>Whether the partner can be chosen as a material; if not, the player is told why.</summary>
    private bool CanBeMaterial(PartnerInfo partner)
    {
        if (!ShouldPartnerLocked(partner)) return true;
        if (GetNotMeetMaterials().Count == 0) this.CreateTipsText(EnoughText);
        else if (partner.isLinked) DisplayLanguage.Tip("当前英灵正在灵魂链接中，无法作为材料", "This partner is linked, and cannot be used up.");
        else if (partner.IsInPreset) DisplayLanguage.Tip("当前英灵被其他流派方案链接中，无法作为材料", "This partner is in a preset.");
        else if (partner.isLock) DisplayLanguage.Tip("当前英灵已经锁定，无法作为材料", "This partner is locked, and cannot be used up.");
        else if (partner.IsAway) DisplayLanguage.Tip("当前英灵正在探索，无法作为材料", "This partner is out on a trip.");
        else DisplayLanguage.Tip("当前英灵不符合升星需求", "This star asks for somebody else.");
        return false;
    }

    private void AutoSelect()
    {
        _materials.Clear();
        var kept = PartnerStarUpHelper.BestOfEachKind(Roster.PartnerList.Values.Where(other => other.goodsID != _curPartner?.goodsID))
            .ToHashSet();
        foreach (var partner in partnerGrid.Partners.Where(partner => !kept.Contains(partner) && CanHelp(partner))) _materials.Add(partner);
        if (partnerGrid.Partners.Exists(CanHelp)) PartnerStarUpHelper.TellPassedOver();
        else if (_materials.Count == 0) this.CreateTipsText(MissingText);
        RefreshChoice();
    }

    private void OnPartnerStarUp(object? payload)
    {
        if (payload is not List<StarUpPartnerParam> batch) return;

        // One that was opened before this answer came may name helpers who are gone.
        UIManager.Instance.ClosePanel(UIConfig.PartnerStarUpConfirmPanel);
        if (batch is [var only]) UIManager.Instance.OpenPanel(UIConfig.PartnerStarUpSuccessPanel, only, asyncTask: true);
        else BagReceive.OpenPanel(batch.Select(entry => Roster.GetPartnerInfo(entry.UUID)));
        var goesOn = _curPartner != null && Roster.PartnerList.ContainsKey(_curPartner.UUID) && CanStarUp(_curPartner);
        OnRequestPartnerChanged(goesOn ? _curPartner : null);
    }
}
