using static Lantern.Game.Features.Equipment.EquipmentEvents;

namespace Lantern.Game.Features.Equipment;

public readonly record struct BuildConfigRenameParam(int configID, string name);

/// <summary>The requests and replies of the build presets.</summary>
public class BuildConfigModule : ModuleBase
{
    private const string Group = nameof(BuildConfigModule);

    public readonly BuildConfigView view = new();

    public enum BuildConfigEnlargeResult { Success, ExceedMax, NoNeedEnlarge, ItemNotEnough, Error }

    public static BuildConfigModule Instance => (BuildConfigModule)ModulesManager.Instance.GetModule(ModuleType.BuildConfigModule)!;

    private static BuildConfigVo Vo => BuildConfigVo.Instance;

    /// <summary>Whether one more preset takes a purchase, and its price.</summary>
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
        On(PropIDType.ROLE_SYNC_INFO_SWITCH_0, OnSyncSwitch);
        On(CS_BUILD_INFO, _ => RoleManager.Request(CS_BUILD_INFO));
        On(CS_SAVE_BUILD_CONFIG, _ => Send(CS_SAVE_BUILD_CONFIG, Vo.activedConfigID));
        On(CS_SWITCH_BUILD_CONFIG, id => Send(CS_SWITCH_BUILD_CONFIG, (int)id!));
        On(CS_ADD_BUILD_CONFIG, name => Send(CS_ADD_BUILD_CONFIG, $"{name}"));
        On(CS_DEL_BUILD_CONFIG, _ => Send(CS_DEL_BUILD_CONFIG, Vo.activedConfigID));
        On(CS_REGAIN_BUILD_CONFIG, _ => Send(CS_REGAIN_BUILD_CONFIG, Vo.activedConfigID));
        On(CS_RENAME_BUILD_CONFIG, OnRequestRename);
        On(CS_ENLARGE_BUILD_CONFIG, OnRequestEnlarge);

        OnReply(SC_BUILD_INFO, "OnGetBuildInfoRet", CC_BUILD_INFO, ReadAll);
        OnReply(SC_SAVE_BUILD_CONFIG, "OnSaveConfigRet", CC_SAVE_BUILD_CONFIG, _ => Vo.activedConfigInfo?.isSaved = true);
        OnReply(SC_SWITCH_BUILD_CONFIG, "OnSwitchConfigRet", CC_SWITCH_BUILD, BeginSwitch);
        OnReply(SC_ADD_BUILD_CONFIG, "OnAddConfigRet", CC_ADD_BUILD_CONFIG, Add);
        OnReply(SC_DEL_BUILD_CONFIG, "OnDeleteConfigRet", CC_DEL_BUILD_CONFIG, Delete);
        OnReply(SC_RENAME_BUILD_CONFIG, "OnRenameConfigRet", CC_RENAME_BUILD_CONFIG, reply => Named(reply)?.name = reply["name"]);
        OnReply(SC_ENLARGE_BUILD_CONFIG, "OnEnlargeConfigRet", CC_ENLARGE_BUILD_CONFIG, _ => Vo.availableConfigCount++);
        On(SC_REGAIN_BUILD_CONFIG, OnRecoverConfigRet);
        On(SC_SWITCH_BUILD_OVER, OnSwitchOver);

        static void On(string name, MethodDelgate handler) => DispatchMethod.registerEvent2(Group, name, handler);

        static void OnReply(string name, string logName, string notice, Action<TableReply> apply) => On(name, payload =>
        {
            if (TableReply.Accepted(payload, logName + " error ") is not { } reply) return;
            apply(reply);
            DispatchMethod.dispatchEvent(notice);
        });
    }

    public override void removeEvents()
    {
        DispatchMethod.removeEvent2(Group);
        view.dispose();
    }

    public override void revert() => Vo.Revert();

    // The server must know the live build before it stores or replaces it.
    private static void Send(string request, object argument)
    {
        SoulMasterVo.Instance.SyncToServer();
        RoleManager.Request(request, argument);
    }

    private static void OnSyncSwitch(object? _)
    {
        if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.BUILD_CONFIG)) RoleManager.Request(CS_BUILD_INFO);
    }

    private static void OnRequestRename(object? payload)
    {
        if (payload is BuildConfigRenameParam rename) RoleManager.Request(CS_RENAME_BUILD_CONFIG, rename.configID, rename.name);
    }

    private static void OnRequestEnlarge(object? screenName)
    {
        if (CanBuildConfigEnlarge(out _) is var result and not BuildConfigEnlargeResult.Success)
            MyDebug.LogError("OnEnlargeRenameConfig" + result);
        else RoleManager.Request(CS_ENLARGE_BUILD_CONFIG, $"{screenName}");
    }

    private static BuildConfigInfo? Named(TableReply reply) => Vo.GetConfigInfo(reply.Int("configID"));

    private static void ReadAll(TableReply reply)
    {
        (Vo.activedConfigID, Vo.availableConfigCount) = (reply.Int("CurBDID"), reply.Int("BDMaxNum"));
        Vo.configList.Clear();
        var presets = reply.Records("BDInfo").Select(record => new BuildConfigInfo(
            Number(record, "BDID"), BuildConfigView.InDisplayLanguage(record.GetValueOrDefault("name", "")),
            Number(record, "unSave") == 0, long.TryParse(record.GetValueOrDefault("time"), out var time) ? time : 0));
        foreach (var preset in presets.OrderBy(preset => preset.createTime)) Vo.AddConfig(preset);

        // A comma inside a value travels as "^".
        foreach (var record in reply.Records("BDItem"))
            Vo.GetConfigInfo(Number(record, "BDID"))?.UUIDs =
                record.GetValueOrDefault("itemInfo", "").Split([',', '^'], StringSplitOptions.RemoveEmptyEntries);

        static int Number(Dictionary<string, string> record, string field) => ColumnText.IntOrZero(record.GetValueOrDefault(field, ""));
    }

    private static void BeginSwitch(TableReply reply) => (Vo.isSwitchindConfig, Vo.activedConfigID) = (true, reply.Int("CurBDID"));

    private static void Add(TableReply reply)
    {
        Vo.activedConfigID = reply.Int("configID");
        Vo.AddConfig(new BuildConfigInfo(Vo.activedConfigID, reply["name"], isSaved: true, createTime: 0));
    }

    private static void Delete(TableReply reply)
    {
        Vo.DeleteConfig(reply.Int("configID"));
        BeginSwitch(reply);
    }

    private static void OnRecoverConfigRet(object? payload)
    {
        if (TableReply.Accepted(payload, "OnRecoverConfigRet error ") is not { } reply) return;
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
