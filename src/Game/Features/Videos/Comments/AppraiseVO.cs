namespace Lantern.Game.Features.Videos;

/// <summary>Every comment that has arrived, by thread, and which thread is shown.</summary>
[Lasts(One.Login)]
public class AppraiseVO : Singleton<AppraiseVO>
{
    public const int Like = 0, Dislike = 1;

    private const int BestLiked = 5;

    public enum AppraiseType { Hero = 1, Mercenary, Level }

    public readonly Dictionary<int, OrderedDictionary<int, AppraiseInfo>> allAppraiseMap = [];
    public readonly Dictionary<long, AppraiseInfo> AppraiseInfoUUID = [];

    /// <summary>The films that the player has paid to see, by their comments' numbers.</summary>
    public readonly HashSet<long> HaveBuyVideoMap = [];

    /// <summary>A level was entered: the next list feeds its bullet comments and opens no screen.</summary>
    public bool IsGetDanMuInfo;

    /// <summary>The last list was empty, so there is no further page.</summary>
    public bool IsGetPingLunInfo;

    public AppraiseType curAppraiseType = AppraiseType.Hero;
    public int curEvaluateId;

    private UIBaseView? _askedFrom;

    /// <summary>The list opens its screen, unless the player has left the page from which it was asked for.</summary>
    public bool IsAwaited => !IsGetDanMuInfo && UIManager.Instance.FrontPage == _askedFrom;

    public int GetStartIndex => GetCurAppraises().LastOrDefault()?.index ?? 0;
    public int GetEndIndex => GetCurAppraises().FirstOrDefault()?.index ?? 0;

    /// <summary>Asks for a thread; its screen opens with the answer.</summary>
    public void OpenAppraiseModel(int evaluateId, AppraiseType type)
    {
        (IsGetDanMuInfo, curAppraiseType, curEvaluateId, _askedFrom) = (false, type, evaluateId, UIManager.Instance.FrontPage);
        DispatchMethod.dispatchEvent(VideosEvents.CS_GetOpinionInfo);
    }

    /// <summary>The shown thread: the five best liked, then the rest from the newest.</summary>
    public List<AppraiseInfo> GetCurAppraises()
    {
        if (GetDataByEvaluate(curEvaluateId) is not { } thread) return [];
        var best = thread.Values.OrderByDescending(info => info.praiseCnt).Take(BestLiked).ToList();
        return [.. best, .. thread.Values.Except(best).OrderByDescending(info => info.time)];
    }

    public OrderedDictionary<int, AppraiseInfo>? GetDataByEvaluate(int evaluateId) => allAppraiseMap.GetValueOrDefault(evaluateId);

    public AppraiseInfo? GetOpinionInfo(int evaluateId, int index) => GetOpinionInfoByUUID(AppraiseInfo.UUIDOf(evaluateId, index));

    public AppraiseInfo? GetOpinionInfoByUUID(long uuid) => AppraiseInfoUUID.GetValueOrDefault(uuid);

    /// <summary>Stores a list of rows and tells how many there were. A known comment keeps its record, and so its marks.</summary>
    public int SaveData(string text)
    {
        var rows = CommonFunction.GetUnserializeFormListPack(text);
        foreach (var row in rows)
        {
            var info = GetOpinionInfo(Number(row, "opinionID"), Number(row, "idx")) ?? new AppraiseInfo();
            info.Read(row);
            allAppraiseMap.TryAdd(info.evaluate, []);
            allAppraiseMap[info.evaluate][info.index] = AppraiseInfoUUID[info.UUID] = info;
        }
        return rows.Count;

        static int Number(Dictionary<string, string> row, string key) => ColumnText.IntOrZero(row.GetValueOrDefault(key));
    }

    /// <summary>Takes the list of films that the player has paid to see; "0" changes nothing.</summary>
    public void SavePerSonalVideoData(string text)
    {
        if (text is "0" or "") return;
        HaveBuyVideoMap.Clear();
        foreach (var row in CommonFunction.GetUnserializeFormListPack(text))
            if (row.TryGetValue("opinionID", out var key) && long.TryParse(key, out var uuid)) HaveBuyVideoMap.Add(uuid);
    }

    /// <summary>Marks the comments whose UUIDs are the keys of a map as liked, or as disliked.</summary>
    public void SetPraiseType(string text, bool isPraise)
    {
        foreach (var key in CommonFunction.GetGetUnserializeFormDicPack(text).Keys)
        {
            if (!long.TryParse(key.Trim('[', ']'), out var uuid) || GetOpinionInfoByUUID(uuid) is not { } info) continue;
            if (isPraise) info.havePraise = true;
            else info.havePraise2 = true;
        }
    }

    public static void ChangePraiseType(AppraiseInfo info, bool set, int kind)
    {
        var step = set ? 1 : -1;
        if (kind == Like) (info.havePraise, info.praiseCnt) = (set, info.praiseCnt + step);
        if (kind == Dislike) (info.havePraise2, info.DisLikeCnt) = (set, info.DisLikeCnt + step);
    }

    public void ChangePraiseTypeSingle(int evaluateId, int index, bool set, int kind)
    {
        if (GetOpinionInfo(evaluateId, index) is { } info) ChangePraiseType(info, set, kind);
    }

    public void DeleteDate(int opinionId, int idx)
    {
        if (AppraiseInfoUUID.Remove(AppraiseInfo.UUIDOf(opinionId, idx))) allAppraiseMap[opinionId].Remove(idx);
    }

    /// <summary>Drops a thread before it is read anew: its authors may have deleted some of it.</summary>
    public void Forget(int evaluateId)
    {
        if (!allAppraiseMap.Remove(evaluateId, out var thread)) return;
        foreach (var info in thread.Values) AppraiseInfoUUID.Remove(info.UUID);
    }
}
