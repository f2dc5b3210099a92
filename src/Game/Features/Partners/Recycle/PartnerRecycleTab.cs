namespace Lantern.Game.Features.Partners;

/// <summary>A tab of the recycle window: the spare partners that suit it, by race, and those that are picked.</summary>
public abstract class PartnerRecycleTab : UIBaseView
{
    public int rulesText;

    [Bound] public PartnerItemRow partnerGrid = null!;
    [Bound] public ToggleGroup groupRace = null!;
    [Bound] public Label? labelCount;
    [Bound] public Node nodeHint = null!, nodeSlots = null!;
    [Bound] public List<PartnerItemWithEmpty> slots = [];

    private int _selectRace;

    protected PartnerRecycleTab() => m_UIOperateType = UIOperateType.NoBoxCollider;

    /// <summary>In the order of picking; at most one for each slot. Those that the filter hides stay picked.</summary>
    protected List<PartnerInfo> Picked { get; } = [];

    /// <summary>The mark of a partner that is picked.</summary>
    protected abstract PartnerItem.NodeType PickedMark { get; }

    [Op] public void OnClickTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, rulesText);

    [Op]
    public void OnClickPartnerItem(PartnerInfo? partner)
    {
        if (partner == null) return;
        if (!Picked.Remove(partner))
        {
            if (Picked.Count < slots.Count) Picked.Add(partner);
            else DisplayLanguage.Tip("当前英灵选择已达上限", "You cannot choose any more.");
        }
        RefreshPicked();
    }

    /// <summary>Those of the spare partners that this tab lists, in its order.</summary>
    protected abstract List<PartnerInfo> FilterPartnerList(List<PartnerInfo> spare);

    protected override void OnInit()
    {
        foreach (var slot in slots) (slot.ClickReceiver, slot.ClickEvent) = (Node, nameof(OnClickPartnerItem));
        partnerGrid.Mark = item => item.SetNodeActive(PickedMark, Picked.Contains(item.partnerInfo!));
        groupRace.SelectChangedEvent += OnFilterChanged;
        RefreshPanel();
    }

    protected void RefreshPanel()
    {
        RefreshPartnerList();
        RefreshPicked();
    }

    private void RefreshPartnerList()
    {
        partnerGrid.Show(FilterPartnerList(PartnerBagVo.Instance.FilterPartnerList(_selectRace).FindAll(one => one.canBeStarUpMaterial)));
        labelCount?.Text = $"{partnerGrid.Partners.Count}";
    }

    protected void RefreshPicked()
    {
        (nodeHint.Shown, nodeSlots.Shown) = (Picked.Count == 0, Picked.Count > 0);
        foreach (var (place, slot) in slots.Index()) slot.Init(Picked.ElementAtOrDefault(place));
        partnerGrid.RefreshMarks();
    }

    private void OnFilterChanged(int race)
    {
        _selectRace = race;
        RefreshPanel();
    }
}
