namespace Lantern.Server;

/// <summary>The features whose opening a role has been shown, and those whose reward it has taken.</summary>
public sealed class UnlockState
{
    public HashSet<int> Shown { get; set; } = [];
    public HashSet<int> Claimed { get; set; } = [];
}

/// <summary>The announcement and the reward of each feature that opens.</summary>
public sealed class Unlocks : Feature
{
    public Unlocks(Realm realm) : base(realm)
    {
        On("CS_OPENFUNCTION_INFO", request => Push(request.Player));
        On("CS_OPENFUNCTION", MarkShown);
        On("CS_GIVE_OPENFUNCTION_REWARD", Claim);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.Badges) return;

        // What was announced on an earlier evening is not announced again, even if the feature now asks for a higher level. If the player
        // left before the announcement, it comes now.
        var state = player.State<UnlockState>();
        state.Shown.UnionWith(state.Claimed);
        Push(player);
    }

    public override void Review(Player player)
    {
        if (player.Memory<Told>().Earned is { } told && told != Earned(player).Count()) Push(player);
    }

    private IEnumerable<int> Announced() => Tables.Rows("features").Where(row => row.Int("isAdvanceNotice") == 1).Select(row => row.Id);

    private IEnumerable<int> Earned(Player player) => Announced().Where(player.Locks.IsEarned);

    private void Push(Player player)
    {
        var state = player.State<UnlockState>();
        var entries = Announced().Select(id => $"{id}|{(state.Shown.Contains(id) ? 1 : 0)}|{(state.Claimed.Contains(id) ? 1 : 0)}");
        player.Memory<Told>().Earned = Earned(player).Count();
        player.Send("SC_OPENFUNCTION_INFO", new TableText { ["retCode"] = 0, ["openInfo"] = string.Join(',', entries) });
    }

    private void MarkShown(Request request)
    {
        var (player, id) = (request.Player, request.Int(0));
        Refusal.Unless(Earned(player).Contains(id), "the feature has not opened", "SC_OPENFUNCTION", RewardReply.Refused);
        player.State<UnlockState>().Shown.Add(id);
        request.Reply("SC_OPENFUNCTION", new TableText { ["retCode"] = 0 });
    }

    private void Claim(Request request)
    {
        const string reply = "SC_GIVE_OPENFUNCTION_REWARD";
        var (player, id) = (request.Player, request.Int(0));
        var isDue = Announced().Contains(id) && player.Locks.IsEarned(id) && player.State<UnlockState>().Claimed.Add(id);
        Refusal.Unless(isDue, "no reward waits", reply, RewardReply.Refused);
        var answer = RewardReply.Pay(player, Tables.Row("features", id)!);
        answer["id"] = id;
        request.Reply(reply, answer);
    }

    private sealed class Told
    {
        public int? Earned { get; set; }
    }
}
