namespace Lantern.Game.Features.Equipment;

/// <summary>The page that rolls a piece's tags anew: the present ones on the left, those on offer on the right.</summary>
public class EquipRebuildPanel : BaseEquipPolishPanel
{
    private const int TooManyLocksText = 11520056, TooPoorText = 11520057, NothingToRollText = 11520099;

    [Bound] public List<EquipRebuildItem> attrItemsReadyRebuild = [], attrItemsReadyApply = [];
    [Bound] public Node nodeRightPartTips = null!, btnRebuildApply = null!, nodeNoTags = null!;
    [Bound] public Toggle equipedTab = null!, bagTab = null!;

    protected override (string Name, MethodDelgate Handler)[] Handlers =>
        field ??= [(EquipmentEvents.CC_EQUIP_REBUILD, OnRebuilt), (EquipmentEvents.CC_EQUIP_REBUILD_APPLY, _ => RefreshPanel())];

    private EquipRebuildParam? Offer =>
        EquipBagVo.Instance.waitRebuildApplyInfo is { } result && result.UUID == equipInfo?.UUID ? result : null;

    private int[] KeptTags => [.. attrItemsReadyRebuild.Where(row => row.isLocked).Select(row => row.randomTag)];

    public override void OnSelected(EquipInfo? equipInfo)
    {
        base.OnSelected(equipInfo);
        (equipPolishPanel.isTargetBagEquip ? bagTab : equipedTab).Value = true;
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        if (equipInfo == null) return;
        var offer = Offer;
        (btnRebuildApply.Shown, nodeRightPartTips.Shown, nodeNoTags.Shown) =
            (offer != null, offer == null, equipInfo.randomTags.Length == 0);
        Fill(attrItemsReadyRebuild, equipInfo.randomTags, toggleEnabled: true);
        Fill(attrItemsReadyApply, offer?.randomTags ?? [], toggleEnabled: false);
        foreach (var row in attrItemsReadyApply.Where(row => row.Node.Shown && !row.isLocked)) row.PlayEffect();
        RefreshMaterialItem();

        void Fill(List<EquipRebuildItem> rows, int[] tags, bool toggleEnabled)
        {
            foreach (var (place, row) in rows.Index())
                row.Init(tags.ElementAtOrDefault(place), offer?.isAttrProtected(tags.ElementAtOrDefault(place)) == true, toggleEnabled);
        }
    }

    public void RefreshMaterialItem()
    {
        ItemInfo[] costs = [EquipBagModule.RebuildCost(equipInfo!), EquipBagModule.TagLockCost(KeptTags.Length)];
        ShowCosts([.. costs.Where(cost => cost.num > 0)
            .GroupBy(cost => cost.id, (id, alike) => new ItemInfo(id, alike.Sum(cost => cost.num)))]);
    }

    public void OnRandomAttrLock(EquipRebuildItem row)
    {
        if (KeptTags.Length > EquipBagModule.MaxRandomTagLockCount)
        {
            this.CreateTipsText(TooManyLocksText);
            row.toggleLock.Set(false, tell: false);
        }
        RefreshMaterialItem();
    }

    [Op]
    public void OnConfirmRebuild()
    {
        var rebuild = new EquipRebuildParam(equipInfo!.UUID, KeptTags, equipInfo.randomTags);
        var lacksOnlyLocks = EquipBagModule.CanEquipRebuild(new(equipInfo.UUID)) == EquipRebuildResult.Success;
        if (KeptTags.Length == equipInfo.randomTags.Length) this.CreateTipsText(NothingToRollText, KeptTags.Length > 0 ? 1 : 0);
        else if (EquipBagModule.CanEquipRebuild(rebuild) == EquipRebuildResult.ItemNotEnough)
            this.CreateTipsText(TooPoorText, lacksOnlyLocks ? 1 : 0);
        else if (Offer is { randomTags: { } better } && EquipInfo.ScoreOf(better) > EquipInfo.ScoreOf(equipInfo.randomTags))
            Tips.CreateTipsBox(Rebuild, DisplayLanguage.Pick(
                "新词条比现在的好，再重铸就没了。还要重铸吗？", "The new tags are better than the old. Rebuild again and lose them?"));
        else Rebuild();

        void Rebuild() => DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_REBUILD, rebuild);
    }

    [Op]
    public void OnClickRebuildApply()
    {
        if (Offer is { } offer)
            DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_REBUILD_APPLY,
                new EquipRebuildApplyParam(offer.UUID, true, offer.randomTags));
    }

    [Op] public void OnClickEquipedList() => ShowList(ofBag: false);

    [Op] public void OnClickBagList() => ShowList(ofBag: true);

    protected override void OnMade() => attrItemsReadyRebuild.ForEach(row => row.LockEvent = OnRandomAttrLock);

    private void ShowList(bool ofBag)
    {
        if (equipPolishPanel.isTargetBagEquip != ofBag) equipPolishPanel.RefreshPanel(null, ofBag, false);
    }

    private void OnRebuilt(object? _)
    {
        PlaySound("equipment_recasting_01_001");
        RefreshPanel();
    }
}
