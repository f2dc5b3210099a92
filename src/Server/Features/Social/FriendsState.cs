namespace Lantern.Server;

/// <summary>Why a friend request is refused; the client has a tip for each number.</summary>
internal enum FriendError
{
    Unknown = 1, FriendsAlready, AppliedAlready, OwnListFull, TheirListFull, NoApplication, NobodyToSuggest, NotFriends, Blocked,
    GivenAlready = 13, NoGift = 15, Oneself, Locked, CollectedEnough, TheyApplied, BlacklistFull = 21, Away, Busy, Fighting, NotNow = 31,
}

/// <summary>What has passed between a role and one other. It outlasts the friendship, so that making up earns nothing anew.</summary>
public sealed class Tie
{
    public bool IsFriend { get; set; }

    /// <summary>The friendship was reported as a deed.</summary>
    public bool IsCounted { get; set; }

    public bool GiftWaits { get; set; }
    public int GaveOn { get; set; }
    public int CollectedOn { get; set; }
}

/// <summary>A role's friends, those who ask to be, and those on its blacklist.</summary>
public sealed class FriendsState
{
    public Dictionary<int, Tie> Ties { get; set; } = [];
    public List<int> Applicants { get; set; } = [];
    public List<int> Blocked { get; set; } = [];

    /// <summary>The day on which a robot last gave thanks.</summary>
    public int ThankedOn { get; set; }

    internal List<int> Friends => [.. Ties.Keys.Where(IsFriend)];

    internal bool IsFriend(int id) => Ties.GetValueOrDefault(id)?.IsFriend == true;

    internal Tie TieTo(int id) => Ties[id] = Ties.GetValueOrDefault(id) ?? new Tie();
}
