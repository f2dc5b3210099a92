using static Lantern.Game.Features.Equipment.EquipmentEvents;

namespace Lantern.Game.Features.Equipment;

public readonly record struct BuildConfigRenameParam(int configID, string name);

/// <summary>The requests and replies of the build presets.</summary>
public class BuildConfigModule : ModuleBase
{
    public readonly BuildConfigView view = Lifetimes.Follow(new BuildConfigView());

    public enum BuildConfigEnlargeResult { Success, ExceedMax, NoNeedEnlarge, ItemNotEnough, Error }

    public static BuildConfigModule Instance => (BuildConfigModule)ModulesManager.Instance.GetModule(ModuleType.BuildConfigModule)!;

    private static BuildConfigVo Vo => BuildConfigVo.Instance;

    /// <summary>Whether one more preset needs a new place that the player can pay for, and the price.</summary>
    public static BuildConfigEnlargeResult CanBuildConfigEnlarge(out ItemInfo costItem)
    {
        var (config, count) = (ConfigManager.Instance, Vo.configList.Count);
        costItem = default;
        if (count >= config.GetConfigureNodeByName("MaxDBConfigNum")?.AsInt) return BuildConfigEnlargeResult.ExceedMax;
        if (count < Vo.availableConfigCount) return BuildConfigEnlargeResult.NoNeedEnlarge;
        if (ItemInfo.ListOf(config.GetAddBuildConfigCostDBNode(count + 1)?.CostItem) is not [var cost, ..])
            return BuildConfigEnlargeResult.Error;
        costItem = cost;
        return cost.isEnough ? BuildConfigEnlargeResult.Success : BuildConfigEnlargeResult.ItemNotEnough;
    }

    public override void addEvents()
    {
        Listen(PropIDType.ROLE_SYNC_INFO_SWITCH_0, OnSyncSwitch);
        Serve(CS_BUILD_INFO, SC_BUILD_INFO, ReadAll, then: CC_BUILD_INFO);
        Listen(CS_SAVE_BUILD_CONFIG, _ => SoulMasterVo.SendInSync(CS_SAVE_BUILD_CONFIG, Vo.activedConfigID));
        OnReply(SC_SAVE_BUILD_CONFIG, _ => Vo.activedConfigInfo?.isSaved = true, then: CC_SAVE_BUILD_CONFIG);
        Listen(CS_SWITCH_BUILD_CONFIG, id => SoulMasterVo.SendInSync(CS_SWITCH_BUILD_CONFIG, (int)id!));
        OnReply(SC_SWITCH_BUILD_CONFIG, BeginSwitch, then: CC_SWITCH_BUILD);
        Listen(CS_ADD_BUILD_CONFIG, name => SoulMasterVo.SendInSync(CS_ADD_BUILD_CONFIG, $"{name}"));
        OnReply(SC_ADD_BUILD_CONFIG, Add, then: CC_ADD_BUILD_CONFIG);
        Listen(CS_DEL_BUILD_CONFIG, _ => SoulMasterVo.SendInSync(CS_DEL_BUILD_CONFIG, Vo.activedConfigID));
        OnReply(SC_DEL_BUILD_CONFIG, Delete, then: CC_DEL_BUILD_CONFIG);
        Listen(CS_REGAIN_BUILD_CONFIG, _ => SoulMasterVo.SendInSync(CS_REGAIN_BUILD_CONFIG, Vo.activedConfigID));
        OnReply(SC_REGAIN_BUILD_CONFIG, OnRecoverConfigRet);
        ListenFor<BuildConfigRenameParam>(CS_RENAME_BUILD_CONFIG,
            rename => RoleManager.Request(CS_RENAME_BUILD_CONFIG, rename.configID, rename.name));
        OnReply(SC_RENAME_BUILD_CONFIG, reply => Named(reply)?.name = reply["name"], then: CC_RENAME_BUILD_CONFIG);
        Listen(CS_ENLARGE_BUILD_CONFIG, OnRequestEnlarge);
        OnReply(SC_ENLARGE_BUILD_CONFIG, _ => Vo.availableConfigCount++, then: CC_ENLARGE_BUILD_CONFIG);
        Listen(SC_SWITCH_BUILD_OVER, OnSwitchOver);
    }

    public override void removeEvents()
    {
        base.removeEvents();
        view.dispose();
    }

    private static void OnSyncSwitch(object? _)
    {
        if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.BUILD_CONFIG)) RoleManager.Request(CS_BUILD_INFO);
    }

    private static void OnRequestEnlarge(object? screenName)
    {
        if (CanBuildConfigEnlarge(out _) is var result and not BuildConfigEnlargeResult.Success)
            MyDebug.LogError("OnEnlargeRenameConfig" + result);
        else RoleManager.Request(CS_ENLARGE_BUILD_CONFIG, $"{screenName}");
    }

    private static BuildConfigInfo? Named(Reply reply) => Vo.GetConfigInfo(reply.Int("configID"));

    private static void ReadAll(Reply reply)
    {
        (Vo.activedConfigID, Vo.availableConfigCount) = (reply.Int("CurBDID"), reply.Int("BDMaxNum"));
        Vo.ClearConfigList();
        foreach (var record in reply.Table("BDInfo").Rows)
            Vo.AddConfig(new BuildConfigInfo(record.Int("BDID"), record["name"], record.Int("unSave") == 0, record.Long("time")));
        Vo.SortConfigList();

        // A comma inside a value travels as "^".
        foreach (var record in reply.Table("BDItem").Rows)
            Vo.GetConfigInfo(record.Int("BDID"))?.UUIDs = record["itemInfo"].Split([',', '^'], StringSplitOptions.RemoveEmptyEntries);
    }

    private static void BeginSwitch(Reply reply) => (Vo.isSwitchindConfig, Vo.activedConfigID) = (true, reply.Int("CurBDID"));

    private static void Add(Reply reply)
    {
        Vo.activedConfigID = reply.Int("configID");
        Vo.AddConfig(new BuildConfigInfo(Vo.activedConfigID, reply["name"], isSaved: true, createTime: 0));
    }

    private static void Delete(Reply reply)
    {
        Vo.DeleteConfig(reply.Int("configID"));
        BeginSwitch(reply);
    }

    private static void OnRecoverConfigRet(Reply reply)
    {
        Named(reply)?.isSaved = true;
        Vo.isSwitchindConfig = true;
        DispatchMethod.dispatchEvent(CC_REGAIN_BUILD_CONFIG, reply["isUninstall"] == "1");
    }

    private static void OnSwitchOver(object? _)
    {
        Vo.isSwitchindConfig = false;
        DispatchMethod.dispatchEvent(PartnersEvents.CC_SWITCH_BUILD_OVER);
    }
}
