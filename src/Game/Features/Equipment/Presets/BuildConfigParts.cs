namespace Lantern.Game.Features.Equipment;

/// <summary>The soul weapon in use.</summary>
public class BuildConfigWeaponSoulPart : IBuildConfigPart
{
    [Bound] public SoulInformationPanel soulPanel = null!;
    [Bound] public Node nodeNoSoul = null!;

    protected override ModuleType Feature => ModuleType.WeaponSoulModule;

    [Op] public void OnClickChange() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulShow);

    protected override void RefreshContent()
    {
        var soul = WeaponSoulVo.Instance.FirstInUse;
        (soulPanel.Node.Shown, nodeNoSoul.Shown) = (soul != null, soul == null);
        soulPanel.SetData(soul, full: false);
    }
}

/// <summary>The linked partners. Their skills are described on the stage.</summary>
public class BuildConfigPartnerPart : IBuildConfigPart
{
    [Bound] public SoulMasterBuildView build = null!;

    protected override ModuleType Feature => ModuleType.PartnerBagModule;
    protected override IEnumerable<string> Changes => [SoulMasterEvents.CC_GO_INTO_BATTLE, SoulMasterEvents.CC_LINK_PARTNER];

    [Op] public void OnClickLink() => UIManager.Instance.OpenPanel(UIConfig.SoulMasterPanel);

    [Op]
    public void OnClickPartnerSlot(SoulMasterLinkedPartnerInfo info)
    {
        if (info.isLocked) SoulMasterPanel.ShowPartnerLockedTips(info);
        else OnClickLink();
    }

    protected override void RefreshContent()
    {
        build.SendClicksTo(Node);
        build.RefreshLinks();
    }
}

/// <summary>The attribute points, and the attributes that result from the whole build.</summary>
public class BuildConfigAttrPart : IBuildConfigPart
{
    [Bound] public UIRadar radar = null!;
    [Bound] public List<Label> labelPoints = [], labelAttrValues = [];

    protected override ModuleType Feature => ModuleType.SoulMasterModule;
    protected override IEnumerable<string> Changes => CharacterPanel.AttrEvents.Append(SoulMasterEvents.CC_ATTR_POINT_CHANGED);

    [Op] public void OnClickEdit() => UIManager.Instance.OpenPanel(UIConfig.SoulMasterAttrEditPanel);
    [Op] public void OnClickPreview() => UIManager.Instance.OpenPanel(UIConfig.PartnerAttrPanel, EquipBagView.GetFinalAttrs());

    protected override void RefreshContent()
    {
        SoulMasterPanel.RefreshASttrs(radar, labelPoints);
        CharacterPanel.RefreshAttrs(labelAttrValues);
    }
}

/// <summary>The equipment that is worn.</summary>
public class BuildConfigEquipPart : IBuildConfigPart
{
    [Bound] public List<CharacterEquipItem> slotItems = [];

    protected override ModuleType Feature => ModuleType.EquipBagModule;
    protected override IEnumerable<string> Changes => [EquipmentEvents.CC_LOAD_ALL_SLOT_INFOS, EquipmentEvents.CC_ITEM_LOCK];

    [Op] public void OnClickSlotItem(int slotID) => EquipBagView.OnClickEquipSlot(slotID, canInstall: false, ClosePresets);
    [Op] public void OnClickCharacter() => ClosePresets();

    protected override void RefreshContent()
    {
        foreach (var cell in slotItems) (cell.ClickReceiver, cell.ClickEvent) = (Node, nameof(OnClickSlotItem));
        EquipBagView.RefreshSlotItems(slotItems, initRedPoint: false);
    }
}

/// <summary>A feature that is still to come. Its place among the parts is kept.</summary>
public class BuildConfigPlannedPart : IBuildConfigPart
{
    public ModuleType Planned;

    protected override ModuleType Feature => Planned;
    public override bool IsModuleLocked => true;

    protected override void RefreshContent()
    {
    }
}
