namespace Lantern.Game.Features.Videos;

/// <summary>The films of each video system: its own lesson, what players have shared, and among that the player's own.</summary>
public class VideoVo : Singleton<VideoVo>
{
    /// <summary>Every shared film that has arrived, by its comment's number.</summary>
    public readonly Dictionary<long, AppraiseInfo> VideoItemInfoUUID = [];

    public readonly Dictionary<int, List<long>> GroupUUID = [], MyGroupUUID = [];

    /// <summary>The lesson of each system, and its place in the list of lessons.</summary>
    public readonly Dictionary<string, string> VideoDic = [];
    public readonly Dictionary<string, int> VideoDicInt = [];

    private const int PerLand = 100;

    public VideoVo()
    {
        var table = ConfigManager.Instance.GetConfigureNodeByName("weatherGuideVideo")?.parameter ?? "";
        foreach (var (place, entry) in table.Split('|').Index())
            if (entry.Split(',') is [var system, var name]) (VideoDic[system], VideoDicInt[system]) = (name, place);
    }

    public static int SystemOf(int land) => PerLand * land;

    public List<long> GetVideoKey(int systemId) => GroupUUID.GetValueOrDefault(systemId, []);

    public List<long> GetMyVideoKey(int systemId) => MyGroupUUID.GetValueOrDefault(systemId, []);

    public AppraiseInfo? GetOpinionInfoByUUID(long uuid) => VideoItemInfoUUID.GetValueOrDefault(uuid);

    /// <summary>Stores the films that all players see, and tells how many there were.</summary>
    public int SaveDataAll(string text) => SaveDate(text, GroupUUID);

    public int SaveDateMyInfo(string text) => SaveDate(text, MyGroupUUID);

    /// <summary>Marks the films whose numbers are the keys of a map as liked.</summary>
    public void SetPraiseType(string text)
    {
        foreach (var key in CommonFunction.GetGetUnserializeFormDicPack(text).Keys)
            if (long.TryParse(key.Trim('[', ']'), out var uuid)) GetOpinionInfoByUUID(uuid)?.havePraise = true;
    }

    public void ChangePraiseTypeSingle(int evaluateId, int index, bool set, int kind)
    {
        if (GetOpinionInfoByUUID(AppraiseInfo.UUIDOf(evaluateId, index)) is { } info) AppraiseVO.ChangePraiseType(info, set, kind);
    }

    public void DeleteDate(int opinionId, int idx)
    {
        var uuid = AppraiseInfo.UUIDOf(opinionId, idx);
        GetVideoKey(opinionId).Remove(uuid);
        GetMyVideoKey(opinionId).Remove(uuid);
        VideoItemInfoUUID.Remove(uuid);
    }

    public override void Revert()
    {
        VideoItemInfoUUID.Clear();
        GroupUUID.Clear();
        MyGroupUUID.Clear();
    }

    private int SaveDate(string text, Dictionary<int, List<long>> groups)
    {
        var rows = CommonFunction.GetUnserializeFormListPack(text);
        foreach (var row in rows)
        {
            var read = new AppraiseInfo();
            read.Read(row);
            if (GetOpinionInfoByUUID(read.UUID) is { } known) known.Read(row);
            else VideoItemInfoUUID[read.UUID] = read;
            groups.TryAdd(read.evaluate, []);
            if (!groups[read.evaluate].Contains(read.UUID)) groups[read.evaluate].Add(read.UUID);
        }
        return rows.Count;
    }
}
