namespace Lantern.Game.Net;

/// <summary>The features whose state the server keeps as one text.</summary>
public enum DataSyncSource
{
    SoulMaster = 1,
    WeaponSoul = 2,
    Max = 3,
}

/// <summary>The server's copy of a text; with <paramref name="forceMode"/> it beats the device's.</summary>
public sealed record GetDataaram(DataSyncSource source, string content, bool forceMode);

/// <summary>How storing a text ended; 0 is stored.</summary>
public sealed record SyncDataParam(DataSyncSource source, int retCode);

/// <summary>Keeps one text per feature and role on the device and mirrors it to the server. The feature decides which copy wins.</summary>
public class DataSyncModule : ModuleBase
{
    public static DataSyncModule Instance => (DataSyncModule)ModulesManager.Instance.GetModule(ModuleType.DataSyncModule)!;

    public override void addEvents()
    {
        DispatchMethod.registerEvent(NetEvents.SC_GET_DATA, OnGetData);
        DispatchMethod.registerEvent(NetEvents.SC_SYNC_DATA, OnSyncData);
    }

    public override void removeEvents()
    {
        DispatchMethod.removeEvent(NetEvents.SC_GET_DATA, OnGetData);
        DispatchMethod.removeEvent(NetEvents.SC_SYNC_DATA, OnSyncData);
    }

    public void GetFromServer(DataSyncSource source, bool force = false) =>
        RoleManager.Request(NetEvents.CS_GET_DATA, (int)source, force ? 1 : 0);

    public void SyncToServer(DataSyncSource source, string content)
    {
        RoleManager.Request(NetEvents.CS_SYNC_DATA, (int)source, content);
        MyDebug.Log("SyncToServer real " + content);
    }

    public void SaveToLocal(DataSyncSource source, string content)
    {
        if (content != GetFromLocal(source)) LocalDateManager.SetString(GetSyncKey(source), content);
    }

    public string GetFromLocal(DataSyncSource source) => LocalDateManager.GetString(GetSyncKey(source), "");

    public string GetSyncKey(DataSyncSource source) => $"DataSyncModule{source}{RoleManager.Instance.getEntityID()}";

    private void OnGetData(object? payload)
    {
        if (payload is not List<object> { Count: >= 2 } values) return;
        var source = (DataSyncSource)CommonTool.ToInt32(values[0]);
        var force = values.Count > 2 && $"{values[2]}" == "1";
        DispatchMethod.dispatchEvent(NetEvents.CC_GET_DATA, new GetDataaram(source, $"{values[1]}", force));
    }

    private void OnSyncData(object? payload)
    {
        if (payload is not List<object> { Count: >= 1 } values) return;
        var reply = CommonFunction.GetGetUnserializeFormDicPack($"{values[0]}");
        if (!int.TryParse(reply.GetValueOrDefault("retCode"), out var retCode)) return;
        if (!int.TryParse(reply.GetValueOrDefault("source"), out var source)) return;
        if (retCode != 0) MyDebug.LogError($"SyncToServer error {retCode} {(DataSyncSource)source}");
        DispatchMethod.dispatchEvent(NetEvents.CC_SYNC_DATA, new SyncDataParam((DataSyncSource)source, retCode));
    }
}
