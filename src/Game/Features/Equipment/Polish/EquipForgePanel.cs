namespace Lantern.Game.Features.Equipment;

/// <summary>The page that forges a slot, which may fail, and repairs the durability that forging costs.</summary>
public class EquipForgePanel : BaseEquipPolishPanel
{
    private const int WornOutText = 11520001, TooPoorText = 11520002, DurabilityText = 11520006, RateText = 11520007;
    private const int RepairText = 11520008, CannotRepairText = 11520009;
    private const float MarkSeconds = 0.35f;

    [Bound] public List<EquipStrengthenItem> attrItems = [];
    [Bound] public Node nodeForgeLevel = null!, btnRecoverDurability = null!, nodeMaxLevel = null!,
        nodeCanPoslish = null!, nodeFailTips = null!;
    [Bound] public Picture nodeEffect = null!;
    [Bound] public Label labelDurability = null!, labelForgeSuccessRate = null!;
    [Bound] public Slider spriteDurability = null!;
    [Bound] public ItemIcon protectMaterialItem = null!;
    [Bound] public Toggle toggleProtect = null!;

    // It covers the screen while the hammer falls, so that nothing can be tapped.
    private Node? _hammering;

    public bool canProtect => slotInfo != null && EquipBagModule.OffersProtection(slotInfo);

    public bool IsMaxLevel => EquipBagModule.NextForging(slotInfo!) == null;

    protected override (string Name, MethodDelgate Handler)[] Handlers => field ??=
    [
        (EquipmentEvents.CC_EQUIP_FORGE, OnForged),
        (EquipmentEvents.CC_EQUIP_RECOVER_DURABILITY, _ => RefreshPanel(false, false)),
        (PropIDType.PLAYER_GOLD, _ => RefreshPanel(false, false)),
    ];

    private bool IsProtected => canProtect && EquipBagVo.Instance.isForgeNeedProtect;

    public override void OnSelected(EquipInfo? equipInfo)
    {
        base.OnSelected(equipInfo);
        RefreshPanel(true, false);
    }

    public void RefreshPanel(bool refreshForgeLevel, bool playAttrChangedEffect)
    {
        if (slotInfo is not { } slot) return;
        if (refreshForgeLevel)
        {
            EquipBagView.SetForgeLevel(slot.forgeLevel, nodeForgeLevel);
            var after = EquipBagVo.Instance.GetBaseAttrs(equipInfo!.goodsID, slot.strengthenLevel, slot.forgeLevel + (IsMaxLevel ? 0 : 1));
            EquipStrengthenItem.Compare(attrItems, equipInfo.GetBaseAttrs(false), after, IsMaxLevel, playAttrChangedEffect);
        }
        RefreshDurability(slot);
        RefreshMaterialItems(slot);
    }

    [Op]
    public void OnToggleProtect()
    {
        EquipBagVo.Instance.isForgeNeedProtect = toggleProtect.Value;
        RefreshPanel(false, false);
    }

    [Op]
    public void OnClickForge()
    {
        if (slotInfo == null) return;
        var forging = new EquipForgeParam(slotInfo.slotID, IsProtected);
        switch (EquipBagModule.CanEquipForge(forging))
        {
            case EquipForgeResult.Success: DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_FORGE, forging); break;
            case EquipForgeResult.DurabilityNotEnough: this.CreateTipsText(WornOutText); break;
            case EquipForgeResult.ItemNotEnough: this.CreateTipsText(TooPoorText, LacksOnlyTheCharm(forging) ? 1 : 0); break;
        }
    }

    [Op]
    public void OnClickRecoverDurability()
    {
        if (slotInfo is not { } slot || slot.durability >= EquipBagModule.MaxDurability) return;
        var cost = EquipBagModule.RepairCost(slot);
        Tips.CreateTipsBox(Repair, this.GetText(RepairText, 0, EquipBagModule.MaxDurability)).SetItemIcon(cost.id, cost.num);

        void Repair()
        {
            if (EquipBagModule.CanEquipRecoverDurability(slot.slotID) != EquipRecoverDurabilityResult.Success)
                this.CreateTipsText(CannotRepairText);
            else DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_RECOVER_DURABILITY, slot.slotID);
        }
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        CommonTool.Destroy(_hammering);
        nodeEffect.Node.Shown = false;
    }

    private static bool LacksOnlyTheCharm(EquipForgeParam forging) =>
        EquipBagModule.CanEquipForge(new(forging.slotID, isProtected: false)) == EquipForgeResult.Success;

    private void RefreshDurability(EquipSlotInfo slot)
    {
        var full = EquipBagModule.MaxDurability;
        labelDurability.SetText(DurabilityText, 0, slot.durability, full);
        (spriteDurability.Value, btnRecoverDurability.Shown) = ((float)slot.durability / full, slot.durability < full);
    }

    private void RefreshMaterialItems(EquipSlotInfo slot)
    {
        (nodeMaxLevel.Shown, nodeCanPoslish.Shown) = (IsMaxLevel, !IsMaxLevel);
        if (EquipBagModule.NextForging(slot) is not { } next) return;
        ShowCosts(ItemInfo.ListOf(next.costItem));
        protectMaterialItem.Node.Shown = toggleProtect.Node.Shown = nodeFailTips.Shown = canProtect;
        toggleProtect.Set(EquipBagVo.Instance.isForgeNeedProtect, tell: false);
        if (ItemInfo.ListOf(next.protectCost) is [var charm, ..]) protectMaterialItem.ShowCost(charm);
        RefreshSuccessRate(next.succProbability);
    }

    private void RefreshSuccessRate(int succProbability)
    {
        var bonus = IsProtected ? CommonTool.ToInt32(ConfigManager.Constant("protectAddProbability")) / 100 : 0;
        labelForgeSuccessRate.SetText(RateText, 0, Math.Min(100, succProbability / 100 + bonus));
    }

    private void OnForged(object? payload)
    {
        if (payload is not EquipForgeParam result || slotInfo == null) return;
        RefreshPanel(!result.isSuccess, false);
        // On a slow line another piece may have been chosen since.
        if (result.isSuccess && result.slotID == slotInfo.slotID) Run(Celebrate(slotInfo));
        else if (!result.isSuccess) UIManager.Instance.OpenPanel("EquipForgeFailPanel@01", result);
    }

    private IEnumerator<Rest> Celebrate(EquipSlotInfo slot)
    {
        PlaySound("equipment_start_01_001");
        var hammer = GoodsLook.Make<Puppet>("EquipForgeEffect@01", equipPolishPanel.nodeEquipItem);
        _hammering = hammer.Node;
        yield return Rest.Frame;
        yield return Rest.Seconds(hammer.Length);
        hammer.Node.Destroy();

        PlaySound("equipment_success_01_002");
        EquipBagView.SetForgeLevelDryRun(slot.forgeLevel, nodeForgeLevel, out var changed, out var picture);
        (nodeEffect.Name, nodeEffect.Node.WorldPosition) = (picture, nodeForgeLevel.Children[changed].WorldPosition);
        (nodeEffect.Node.Shown, nodeEffect.Node.Scale) = (true, new Vector3(4));
        nodeEffect.Node.ScaleTo(Vector3.One, MarkSeconds, Ease.In);
        yield return Rest.Seconds(MarkSeconds);
        nodeEffect.Node.Shown = false;
        RefreshPanel(true, true);
    }
}
