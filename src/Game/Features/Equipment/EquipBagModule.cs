/*
 * Links the equipment screens with the server. A screen dispatches a CS_ event with its
 * parameters, and the handler here runs the matching check, if there is one, and sends the
 * request. Nothing is changed locally at that point: slots and pieces change when the reply
 * arrives, and a CC_ event then tells the screens. addEvents sets up badges, requests and replies
 * together, and dispose also takes down the view.
 */
namespace Lantern.Game.Features.Equipment;

/// <summary>Checks and sends the equipment screens' requests, and takes the answers into <see cref="EquipBagVo"/>.</summary>
public partial class EquipBagModule : ModuleBase
{
    /// <summary>
    /// Used for forge protection and for applying a rebuild, where "no" is 2; the item lock sends 1
    /// or 0 instead.
    /// </summary>
    private const int Yes = 1, No = 2;

    private readonly EquipBagView _view = new();

    /// <summary>
    /// Null while no such module is registered, so callers must check.
    /// </summary>
    public static EquipBagModule? Instance => ModulesManager.Instance.GetModule(ModuleType.EquipBagModule) as EquipBagModule;

    private static EquipBagVo Store => EquipBagVo.Instance;

    public override void addEvents()
    {
        AddBadges();
        // A piece shown from elsewhere opens its tips without the option to wear it.
        ListenFor<EquipInfo>(ItemsEvents.CC_SHOW_PIECE, piece => EquipBagView.OpenEquipTips(piece, canInstall: false));
        ListenFor<EquipInstallParam>(EquipmentEvents.CS_EQUIP_INSTALL, OnRequestEquipInstall);
        ListenFor<int>(EquipmentEvents.CS_EQUIP_STRENGTHEN, OnRequestEquipStrengthen);
        ListenFor<EquipForgeParam>(EquipmentEvents.CS_EQUIP_FORGE, OnRequestEquipForge);
        ListenFor<EquipRebuildParam>(EquipmentEvents.CS_EQUIP_REBUILD, OnRequestEquipRebuild);
        ListenFor<EquipRebuildApplyParam>(EquipmentEvents.CS_EQUIP_REBUILD_APPLY, OnRequestEquipRebuildApply);
        ListenFor<int>(EquipmentEvents.CS_EQUIP_RECOVER_DURABILITY, OnRequestEquipRecoverDurability);
        ListenFor<ItemLockParam>(EquipmentEvents.CS_ITEM_LOCK,
            param => RoleManager.Request(EquipmentEvents.CS_ITEM_LOCK, param.UUID, param.isLock ? 1 : 0, param.bagType));
        // All ids travel in a single text, joined by commas.
        ListenFor<List<string>>(EquipmentEvents.CS_EQUIP_DECOMPOSE,
            uuids => RoleManager.Request(EquipmentEvents.CS_EQUIP_DECOMPOSE, string.Join(',', uuids)));
        ListenToReplies();
    }

    public override void dispose()
    {
        _view.dispose();
        base.dispose();
    }

    private static bool Passes<T>(T result, [System.Runtime.CompilerServices.CallerMemberName] string handler = "") where T : struct, Enum
    {
        // Passing means the enum's zero value, so Success must stay 0 in every result type used
        // here.
        var isSuccess = result.Equals(default(T));
        // The compiler fills in the caller's name, so a refusal reads like "OnRequestEquipForge
        // error ItemNotEnough".
        if (!isSuccess) MyDebug.LogError($"{handler} error {result}");
        return isSuccess;
    }

    private static void OnRequestEquipInstall(EquipInstallParam param)
    {
        if (Passes(CanRequipInstall(param))) RoleManager.Request(EquipmentEvents.CS_EQUIP_INSTALL, param.slotID, param.newUUID);
    }

    private static void OnRequestEquipStrengthen(int slotID)
    {
        if (Passes(CanEquipStrengthen(slotID))) RoleManager.Request(EquipmentEvents.CS_EQUIP_STRENGTHEN, slotID);
    }

    private static void OnRequestEquipForge(EquipForgeParam param)
    {
        if (!Passes(CanEquipForge(param))) return;
        // Reported after the check, so refused attempts aren't counted as started.
        ThinkingDataManager.equipment_forge_start(param.slotID, param.isProtected);
        RoleManager.Request(EquipmentEvents.CS_EQUIP_FORGE, param.slotID, param.isProtected ? Yes : No);
    }

    private static void OnRequestEquipRebuild(EquipRebuildParam param)
    {
        if (!Passes(CanEquipRebuild(param))) return;
        // Set before the request goes out, so it is in place when the answer comes.
        ThinkingDataManager.oldEquip = param;
        // Locked tags 4 and 9 go as "4,9"; null goes as an empty text.
        RoleManager.Request(EquipmentEvents.CS_EQUIP_REBUILD, param.UUID, string.Join(',', param.lockedRandomTags ?? []));
    }

    private static void OnRequestEquipRebuildApply(EquipRebuildApplyParam param)
    {
        // Sent without a check, for both keeping and discarding the new tags; the waiting result
        // is cleared only by the reply.
        RoleManager.Request(EquipmentEvents.CS_EQUIP_REBUILD_APPLY, param.UUID, param.apply ? Yes : No);
        SDKDataManager.equipment_reforge_save(param);
    }

    private static void OnRequestEquipRecoverDurability(int slotID)
    {
        if (Passes(CanEquipRecoverDurability(slotID))) RoleManager.Request(EquipmentEvents.CS_EQUIP_RECOVER_DURABILITY, slotID);
    }
}
