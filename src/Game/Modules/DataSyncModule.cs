namespace Lantern.Game.Modules;

/// <summary>The features whose state the server keeps as one text.</summary>
public enum DataSyncSource
{
    SoulMaster = 1,
    WeaponSoul = 2,
    Max = 3,
}

/// <summary>The server's copy of a text; with <paramref name="forceMode"/> it replaces the device's.</summary>
public sealed record GetDataaram(DataSyncSource source, string content, bool forceMode);

/// <summary>How storing a text ended; 0 is stored.</summary>
public sealed record SyncDataParam(DataSyncSource source, int retCode);

/// <summary>Keeps one text per feature and role on the device and mirrors it to the server. The feature decides which copy wins.</summary>
public class DataSyncModule : ModuleBase
{
    public static DataSyncModule Instance => (DataSyncModule)ModulesManager.Instance.GetModule(ModuleType.DataSyncModule)!;

    public override void addEvents()
    {
        OnPush(NetEvents.SC_GET_DATA, OnGetData);
        OnPush(NetEvents.SC_SYNC_DATA, OnSyncData);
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

    private void OnGetData(Reply reply)
    {
        if (reply.Count < 2) return;
        DispatchMethod.dispatchEvent(NetEvents.CC_GET_DATA,
            new GetDataaram((DataSyncSource)reply.Int(0), $"{reply[1]}", forceMode: reply.Int(2) == 1));
    }

    private void OnSyncData(Reply reply)
    {
        if (!reply.Has("retCode") || !reply.Has("source")) return;
        var source = (DataSyncSource)reply.Int("source");
        if (reply.RetCode != 0) MyDebug.LogError($"SyncToServer error {reply.RetCode} {source}");
        DispatchMethod.dispatchEvent(NetEvents.CC_SYNC_DATA, new SyncDataParam(source, reply.RetCode));
    }
}
