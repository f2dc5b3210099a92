/*
 * Shows the worn equipment and main attributes, and opens the screens that improve them. OnInit
 * first brings back an undecided rebuild, then wires the slot cells and draws everything. After
 * that, RegistEvent keeps the panel current: equipment events redraw it through RefreshPanel,
 * while attribute events rewrite only the labels. RefreshAttrs is static and takes its labels, so
 * another screen can use it together with AttrEvents.
 */
using static Lantern.Game.Features.Equipment.EquipmentEvents;

namespace Lantern.Game.Features.Equipment;

/// <summary>The player's figure among the nine slots, with the main attributes and the doors to all that makes it stronger.</summary>
public class CharacterPanel : UIBaseView
{
    private const int NothingWornText = 11520021, RulesText = 11521407;

    /// <summary>The properties that are shown, in the order of their labels.</summary>
    public static readonly string[] PropDefines = ["ROLE_HP", "ROLE_AT_MIN", "ROLE_DF", "ROLE_FIGHT"];

    /// <summary>
    /// Each of these runs the whole RefreshPanel, so a new event that alters slots, the weapon soul
    /// or locks belongs here.
    /// </summary>
    private static readonly string[] Changes =
    [
        PropIDType.ROLE_LEVEL, CC_LOAD_ALL_SLOT_INFOS, CC_EQUIP_INSTALL, CC_EQUIP_STRENGTHEN,
        CC_EQUIP_FORGE, CC_EQUIP_REBUILD, CC_EQUIP_REBUILD_APPLY,
        CC_EQUIP_RECOVER_DURABILITY, CC_ITEM_LOCK, SoulMasterEvents.CC_UPDATA_VIEW_SOUL_STATE,
    ];

    /// <summary>
    /// Paired by position with the nodes in locks, so both must keep the same order.
    /// </summary>
    private static readonly ModuleType[] Locked = [ModuleType.WeaponSoulModule, ModuleType.BuildConfigModule, ModuleType.HeroSelectModule];

    [Bound] public Picture textureSoulMaster = null!, textureWeaponSoul = null!;
    [Bound] public List<CharacterEquipItem> slotItems = [];
    [Bound] public List<Label> labelAttrValues = [];

    /// <summary>On the doors to <see cref="Locked"/>.</summary>
    [Bound] public List<Node> locks = [];

    /// <summary>The events after which <see cref="RefreshAttrs"/> would show something else.</summary>
    public static IEnumerable<string> AttrEvents => PropDefines.Append("ROLE_AT_MAX");

    public static void RefreshAttrs(IReadOnlyList<Label> labels)
    {
        // The list must hold exactly one label per property. Otherwise Zip would silently leave
        // some out, and labels[1] below could be out of range.
        if (labels.Count != PropDefines.Length) return;
        foreach (var (label, property) in labels.Zip(PropDefines))
            label.Text = CommonFunction.ChangeNumber(RoleManager.Instance.GetAttrValue(property));
        // Label 1 holds ROLE_AT_MIN, so appending the maximum makes it a range, minimum~maximum.
        // Reordering PropDefines would put the range on the wrong label.
        labels[1].Text += "~" + CommonFunction.ChangeNumber(RoleManager.Instance.GetAttrValue("ROLE_AT_MAX"));
    }

    public override bool CoversTheCity => true;

    [Op] public void OnClickSlotItem(int slotID) => EquipBagView.OnClickEquipSlot(slotID, canInstall: true);
    [Op] public void OnClickAttrPreview() => UIManager.Instance.OpenPanel(UIConfig.PartnerAttrPanel, EquipBagView.GetFinalAttrs());
    [Op] public void OnClickTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RulesText);
    [Op] public override void OnClose() => CloseView(delayTime: 0);

    [Op] public void OnClickWeaponSoul() => WeaponSoulVo.OpenPage();

    [Op]
    public void OnClickBD()
    {
        // Asks with tips on because the player has tapped; RefreshPanel asks the same question
        // without them, just to draw the lock.
        if (!LockFunction.Instance.IsLock(ModuleType.BuildConfigModule, tips: true)) BuildConfigModule.Instance.view.OpenBuildConfigPanel();
    }

    [Op]
    public void OnClickMirror()
    {
        if (!LockFunction.Instance.IsLock(ModuleType.HeroSelectModule, tips: true)) ModulesManager.Instance.CommonOpenView(HeroPanel.Door);
    }

    [Op]
    public void OnClickPolish()
    {
        if (EquipBagVo.Instance.HasAnyEquipToPolish()) UIManager.Instance.OpenPanel(UIConfig.EquipPolishPanel);
        else this.CreateTipsText(NothingWornText);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.CharacterPanel;

    protected override void RegistEvent()
    {
        foreach (var change in Changes) Listen(change, _ => RefreshPanel());
        foreach (var property in AttrEvents) Listen(property, _ => RefreshAttrs(labelAttrValues));
        // A second listener for an event that is also in Changes: wearing a piece both redraws the
        // panel and plays the sound.
        Listen(CC_EQUIP_INSTALL, _ => AudioManager.Instance.PlaySound(AudioType.Sound_UI, "equipment_wear_01_001"));
    }

    protected override void OnInit()
    {
        // Set when a rebuild is answered and cleared when the player's decision is confirmed, so a
        // value here means the new tags still await that decision.
        if (EquipBagVo.Instance.waitRebuildApplyInfo is { } waiting)
        {
            // Opens straight on the rebuild page for the piece concerned.
            UIManager.Instance.OpenPanel(UIConfig.EquipPolishPanel, new EquipPolishOpenParam(EquipPolishType.Rebuild, waiting.UUID));
            EquipBagView.CheckIfEquipRebuildNotApply(null, isReconnect: true);
        }
        // Cells drop taps while they have no receiver. The operation name comes from nameof, so
        // renaming OnClickSlotItem keeps the link.
        foreach (var cell in slotItems) (cell.ClickReceiver, cell.ClickEvent) = (Node, nameof(OnClickSlotItem));
        RefreshSoulMaster();
        RefreshPanel();
    }

    private void RefreshSoulMaster() => textureSoulMaster.Name = SoulMasterView.RaceRow?.picture ?? "";

    private void RefreshWeaponSoul()
    {
        // Without an enabled soul the picture's name is emptied and its node hidden.
        var soul = WeaponSoulVo.Instance.CurrentEnableSoul;
        (textureWeaponSoul.Name, textureWeaponSoul.Node.Shown) = (soul?.soulDB?.Image02 ?? "", soul != null);
    }

    private void RefreshPanel()
    {
        EquipBagView.RefreshSlotItems(slotItems, initRedPoint: true);
        RefreshAttrs(labelAttrValues);
        RefreshWeaponSoul();
        foreach (var (sign, feature) in locks.Zip(Locked)) sign.Shown = LockFunction.Instance.IsLock(feature);
    }
}
