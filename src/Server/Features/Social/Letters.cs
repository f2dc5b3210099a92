namespace Lantern.Server;

/// <summary>Who has written to a role.</summary>
public sealed class LettersState
{
    /// <summary>The day on which each boss was beaten, by chapter.</summary>
    public Dictionary<int, int> SeatedOn { get; set; } = [];

    /// <summary>The chapters whose boss has written.</summary>
    public HashSet<int> Written { get; set; } = [];

    public int BossWroteOn { get; set; }

    /// <summary>The week in which a robot friend last wrote.</summary>
    public int FriendWroteIn { get; set; }
}

/// <summary>The letters that nobody asked for: a beaten boss writes on a later day, a robot friend once a week.</summary>
public sealed class Letters(Realm realm) : Feature(realm)
{
    private const int BossLetter = 100, WalkLetter = 201, RingLetter = 202, MailFunction = 16, StudyFunction = 128;

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges) Write(player);
    }

    public override void OnHeartbeat(Player player) => Write(player);

    private void Write(Player player)
    {
        var (state, today) = (player.State<LettersState>(), Realm.Today);
        if (!player.Locks.IsEarned(MailFunction)) return;
        foreach (var chapter in Realm.Feature<Chapters>().Finished(player)) state.SeatedOn.TryAdd(chapter, today);
        // A boss's riddle is about a story in the study.
        if (state.BossWroteOn != today && player.Locks.IsEarned(StudyFunction)
            && state.SeatedOn.FirstOrDefault(seat => seat.Value != today && !state.Written.Contains(seat.Key)).Key is > 0 and var boss)
        {
            state.BossWroteOn = today;
            state.Written.Add(boss);
            Realm.Feature<Mail>().Send(player.Id, BossLetter + boss);
        }

        // In the week in which the first robot friend is made, none writes yet.
        var isFirstLook = state.FriendWroteIn == 0;
        if (state.FriendWroteIn == Realm.ThisWeek) return;
        var friends = Realm.Feature<Friends>().Of(player.Id).Select(id => Tables.Row("robots", id)).OfType<TableRow>().ToList();
        if (friends.Count == 0) return;
        state.FriendWroteIn = Realm.ThisWeek;
        if (isFirstLook) return;
        var friend = friends[Realm.Chance.Next(friends.Count)];
        var hasBeenInTheRing = Realm.Feature<Tally>().Ever(player, nameof(Deed.ArenaFight)) > 0;
        Realm.Feature<Mail>().Send(player.Id, hasBeenInTheRing && Realm.Chance.Next(2) > 0 ? RingLetter : WalkLetter, null,
            $"{friend.Text("name")}|{friend.Text("english")}");
    }
}
