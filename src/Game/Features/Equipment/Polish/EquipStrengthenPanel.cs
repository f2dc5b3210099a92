namespace Lantern.Game.Features.Equipment;

/// <summary>The page that raises a slot's strengthen level.</summary>
public class EquipStrengthenPanel : BaseEquipPolishPanel
{
    private const int LevelText = 11520035, AtPlayerLevelText = 11520036, TooPoorText = 11520037;

    [Bound] public EquipStrengthenItem levelItem = null!;
    [Bound] public List<EquipStrengthenItem> attrItems = [];
    [Bound] public Node nodeMaxLevel = null!, nodeCanPoslish = null!, btnStrengthen = null!;

    /// <summary>Above the button: why it does nothing now, or that it can be held.</summary>
    [Bound] public Node nodeAtPlayerLevel = null!, holdHint = null!;
    [Bound] public Particles sparks = null!;

    public bool IsMaxLevel => EquipBagModule.NextStrengthening(slotInfo!) == null;

    /// <summary>The slot has to wait until the player's own level rises.</summary>
    private bool IsAtPlayerLevel => !IsMaxLevel
        && EquipBagModule.CanEquipStrengthen(slotInfo!.slotID) == EquipStrengthenResult.ExceedPlayerLevel;

    protected override (string Name, MethodDelgate Handler)[] Handlers =>
        field ??= [(EquipmentEvents.CC_EQUIP_STRENGTHEN, OnStrengthened), (PropIDType.PLAYER_GOLD, _ => RefreshMaterialItems())];

    private UIButtonLongPressEvent Held => UIButtonLongPressEvent.Get(btnStrengthen);

    public override void OnSelected(EquipInfo? equipInfo)
    {
        base.OnSelected(equipInfo);
        RefreshAttrs(false);
        RefreshMaterialItems();
    }

    public void RefreshAttrs(bool playAttrChangedEffect)
    {
        if (slotInfo is not { } slot) return;
        var (store, next) = (EquipBagVo.Instance, slot.strengthenLevel + (IsMaxLevel || IsAtPlayerLevel ? 0 : 1));
        if (playAttrChangedEffect) levelItem.PlayEffect();
        levelItem.Init(this.GetText(LevelText), slot.strengthenLevel, next, false);
        var after = store.GetBaseAttrs(equipInfo!.goodsID, next, slot.forgeLevel);
        EquipStrengthenItem.Compare(attrItems, equipInfo.GetBaseAttrs(false), after, IsMaxLevel, playAttrChangedEffect);
    }

    public void RefreshMaterialItems()
    {
        if (slotInfo == null) return;
        (nodeMaxLevel.Shown, nodeCanPoslish.Shown) = (IsMaxLevel, !IsMaxLevel);
        (nodeAtPlayerLevel.Shown, holdHint.Shown) = (IsAtPlayerLevel, !IsAtPlayerLevel);
        btnStrengthen.Get<Picture>()?.Gray = IsAtPlayerLevel;
        ShowCosts(ItemInfo.ListOf(EquipBagModule.NextStrengthening(slotInfo)?.costItem));
    }

    [Op]
    public void OnClickStrengthen()
    {
        if (slotInfo == null) return;
        switch (EquipBagModule.CanEquipStrengthen(slotInfo.slotID))
        {
            case EquipStrengthenResult.Success: DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_STRENGTHEN, slotInfo.slotID); return;
            case EquipStrengthenResult.ExceedPlayerLevel: this.CreateTipsText(AtPlayerLevelText); break;
            case EquipStrengthenResult.ItemNotEnough: this.CreateTipsText(TooPoorText); break;
        }
        Held.OnPress(false);
    }

    protected override void OnMade() => Held.onLongPress = _ => OnClickStrengthen();

    private void OnStrengthened(object? slotID)
    {
        RefreshMaterialItems();
        // On a slow line another piece may have been chosen since.
        if (slotID is not int risen || risen != slotInfo?.slotID) return;
        RefreshAttrs(true);
        sparks.Node.Shown = false;
        sparks.Node.Shown = true;
        PlaySound("equipment_enhancement_01_001");
    }
}
