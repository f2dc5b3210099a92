namespace Lantern.Game.Modules;

/// <summary>A feature's reward is taken, the feature is still locked, or its reward waits.</summary>
public enum OpenSystemState { Claimed, NotOpen, CanClaim }

/// <summary>One feature that opens as the player progresses.</summary>
public class ActiveSystemInfo(OpenFunctionDBNode row)
{
    public readonly OpenFunctionDBNode OpenNode = row;
    public OpenSystemState infoState = OpenSystemState.NotOpen;

    /// <summary>1 when its opening needs no announcement any more.</summary>
    public int playAnimator = 1;

    /// <summary>The server knows that it has been open to this role, so it stays open.</summary>
    public bool wasOpen;

    /// <summary>A page has already announced the feature, so the city shows only its flying light.</summary>
    public bool isTold;

    public int ID => OpenNode.id;
}

/// <summary>Which features have opened, been announced and paid their reward.</summary>
[Lasts(One.Login)]
public class ActiveSystemVo : Singleton<ActiveSystemVo>
{
    private Dictionary<int, ActiveSystemInfo>? m_dicActiveSystemInfos;

    public Dictionary<int, ActiveSystemInfo> DicActiveSystemInfos => m_dicActiveSystemInfos ??=
        (ConfigManager.Instance.GetAllOpenFunctionDBNode() ?? []).ToDictionary(row => row.id, row => new ActiveSystemInfo(row));

    public void SetInfoAnimatorState(int id, int play) => DicActiveSystemInfos.GetValueOrDefault(id)?.playAnimator = play;

    public void SetInfoOss(int id, OpenSystemState oss) => DicActiveSystemInfos.GetValueOrDefault(id)?.infoState = oss;

    public bool WasOpen(int id) => DicActiveSystemInfos.GetValueOrDefault(id)?.wasOpen == true;

    /// <summary>The text ids of the features that a level opens, without those that have been open to this player before.</summary>
    public IEnumerable<string> OpenedAt(PlayerPowerDBNode level) =>
        level.resolveDesc().Where(name => !Any(info => info.wasOpen && $"{info.OpenNode.nameID}" == name));

    /// <summary>A page has just named the feature with this name as opened.</summary>
    public void Tell(int nameId) => DicActiveSystemInfos.Values.FirstOrDefault(info => info.OpenNode.nameID == nameId)?.isTold = true;

    public int GetInfoAnimatorState(int id) => DicActiveSystemInfos.GetValueOrDefault(id)?.playAnimator ?? 0;

    public List<ActiveSystemInfo> GetOrderInfos() =>
        [.. DicActiveSystemInfos.Values.Where(info => info.OpenNode.isAdvanceNotice == 1)
            .OrderByDescending(info => info.infoState).ThenBy(info => info.ID)];

    public bool HasWaitingReward() => Any(info => info.infoState == OpenSystemState.CanClaim);

    /// <summary>The features that have opened and are not announced yet. None are announced where all is open from the start.</summary>
    public List<OpenFunctionDBNode>? Unannounced() => LockFunction.Instance.pass || !Any(IsNews)
        ? null
        : [.. DicActiveSystemInfos.Values.Where(IsNews).Select(info => info.OpenNode)];

    private static bool IsNews(ActiveSystemInfo info) => info is { playAnimator: 0, infoState: not OpenSystemState.NotOpen };

    // Asked several times a second, so without allocating.
    private bool Any(Func<ActiveSystemInfo, bool> holds)
    {
        foreach (var info in DicActiveSystemInfos.Values)
            if (holds(info)) return true;
        return false;
    }
}
