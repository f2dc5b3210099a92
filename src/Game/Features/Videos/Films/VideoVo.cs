namespace Lantern.Game.Features.Videos;

/// <summary>The films of each video system: its own lesson, what players have shared, and the player's own.</summary>
[Lasts(One.Login)]
public class VideoVo : Singleton<VideoVo>
{
    /// <summary>The films that all players see, by their comments' numbers, and those numbers by system.</summary>
    public readonly Dictionary<long, AppraiseInfo> VideoItemInfoUUID = [];
    public readonly Dictionary<int, List<long>> GroupUUID = [];

    /// <summary>The same for the player's own films, including those that nobody else sees yet.</summary>
    public readonly Dictionary<long, AppraiseInfo> MyVideoItemInfoUUID = [];
    public readonly Dictionary<int, List<long>> MyGroupUUID = [];

    /// <summary>The film that the player is about to share in each system.</summary>
    public readonly Dictionary<int, AppraiseInfo> MyUpLoadInfo = [];

    /// <summary>The lesson of each system, and its place in the list of lessons.</summary>
    public readonly Dictionary<string, string> VideoDic = [];
    public readonly Dictionary<string, int> VideoDicInt = [];

    /// <summary>The film that the player has last asked to see.</summary>
    public AppraiseInfo? appraiseInfo;

    private const int PerLand = 100;

    public VideoVo()
    {
        var table = ConfigManager.Constant("weatherGuideVideo");
        foreach (var (place, entry) in table.Split('|').Index())
            if (entry.Split(',') is [var system, var name]) (VideoDic[system], VideoDicInt[system]) = (name, place);
    }

    public static int SystemOf(int land) => PerLand * land;

    /// <summary>The lesson of a system. Every land has a system, whose number is 100 times the land's.</summary>
    public VideoInfo? LessonOf(string system) =>
        VideoDic.TryGetValue(system, out var name) ? new VideoInfo(name, VideoInfo.Lessons, VideoDicInt[system]) : null;

    public VideoInfo? LessonOfLand(int land) => LessonOf($"{SystemOf(land)}");

    public AppraiseInfo GetUpLoadInfo(int systemId)
    {
        if (!MyUpLoadInfo.TryGetValue(systemId, out var info))
            MyUpLoadInfo[systemId] = info = new AppraiseInfo { evaluate = systemId, IsVideoSystemVidoe = true };
        return info;
    }

    public List<long> GetVideoKey(int systemId) => GroupUUID.GetValueOrDefault(systemId, []);

    public List<long> GetMyVideoKey(int systemId) => MyGroupUUID.GetValueOrDefault(systemId, []);

    /// <summary>The player's own films as list entries: below 0, so that a row knows where to look.</summary>
    public List<long> GetMyVideoKeyNegative(int systemId) => GetMyVideoKey(systemId).ConvertAll(uuid => -uuid);

    public AppraiseInfo? GetOpinionInfoByUUID(long uuid) => VideoItemInfoUUID.GetValueOrDefault(uuid);

    public AppraiseInfo? GetMyOpinionInfoByUUID(long uuid) => MyVideoItemInfoUUID.GetValueOrDefault(uuid);

    /// <summary>The film of a list entry.</summary>
    public AppraiseInfo? Of(long entry) => entry < 0 ? GetMyOpinionInfoByUUID(-entry) : GetOpinionInfoByUUID(entry);

    /// <summary>
    /// Stores the films that all players see, and tells how many there were. An answer begins with the first film, so it replaces the list.
    /// </summary>
    public int SaveDataAll(string text) => SaveDate(text, VideoItemInfoUUID, GroupUUID);

    public int SaveDateMyInfo(string text) => SaveDate(text, MyVideoItemInfoUUID, MyGroupUUID);

    /// <summary>Marks the films whose numbers are the keys of a map as liked, or as disliked.</summary>
    public void SetPraiseType(string text, bool isPraise = true)
    {
        foreach (var key in CommonFunction.GetGetUnserializeFormDicPack(text).Keys)
        {
            if (!long.TryParse(key.Trim('[', ']'), out var uuid)) continue;
            if (isPraise) ChangePraise(uuid, true);
            else GetOpinionInfoByUUID(uuid)?.havePraise2 = true;
        }
    }

    public void ChangePraise(long uuid, bool isPraise) => GetOpinionInfoByUUID(uuid)?.havePraise = isPraise;

    public void ChangePraiseTypeSingle(int evaluateId, int index, bool set, int kind)
    {
        if (GetOpinionInfoByUUID(AppraiseInfo.UUIDOf(evaluateId, index)) is { } info) AppraiseVO.ChangePraiseType(info, set, kind);
    }

    public void DeleteDate(int opinionId, int idx)
    {
        var uuid = AppraiseInfo.UUIDOf(opinionId, idx);
        if (SystemOfThread(opinionId) is { } system)
        {
            GetVideoKey(system).Remove(uuid);
            GetMyVideoKey(system).Remove(uuid);
        }
        VideoItemInfoUUID.Remove(uuid);
        MyVideoItemInfoUUID.Remove(uuid);
    }

    /// <summary>The system whose films are shared under a thread of comments; none for a thread without a lesson.</summary>
    private static int? SystemOfThread(int evaluate) => ConfigManager.Instance.getGuideVideoDBNode(evaluate)?.info;

    private static int SaveDate(string text, Dictionary<long, AppraiseInfo> films, Dictionary<int, List<long>> groups)
    {
        var (rows, renewed) = (CommonFunction.GetUnserializeFormListPack(text), new HashSet<int>());
        foreach (var row in rows)
        {
            var read = new AppraiseInfo();
            read.Read(row);
            if (films.TryGetValue(read.UUID, out var known)) known.Read(row);
            else films[read.UUID] = read;
            if (SystemOfThread(read.evaluate) is not { } system) continue;
            if (renewed.Add(system)) groups[system] = [];
            groups[system].Add(read.UUID);
        }
        return rows.Count;
    }
}
