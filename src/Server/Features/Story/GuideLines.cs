namespace Lantern.Server;

/// <summary>Where a tutorial line stands: its guide, and the step in it; or that the player has declined it.</summary>
public sealed record GuidePlace(int Guide, double Step, bool IsDeclined = false);

/// <summary>The saved tutorial of a role.</summary>
public sealed class GuideState
{
    /// <summary>By line. The client starts only the lines that it is told of.</summary>
    public Dictionary<int, GuidePlace> Lines { get; set; } = [];

    /// <summary>The steps whose gifts have been handed out.</summary>
    public HashSet<int> Rewarded { get; set; } = [];
}

/// <summary>The tutorial belongs to the client; the server only keeps its places and hands them back at login.</summary>
public sealed class GuideLines : Feature
{
    private const int MostLines = 1000, Finished = 100, Declined = 1;

    public GuideLines(Realm realm) : base(realm)
    {
        On("CS_SaveGuideInfo", Save);
        On("CS_GUIDE_GET_REWARD", Reward);
        On("CS_GuideTriggerSick", request => AtHome(request).IsSick |= !AtHome(request).IsImmune);
        On("CS_SickStateSwicth", request => AtHome(request).IsImmune = request.Int(0) == 1);

        // A partner whom a story introduces comes with the reward of the level that the story ends, so nothing is to do here.
        Accept("CS_GreateSoldier");
    }

    public override void OnNewRole(Player player)
    {
        if (Realm.Options.HasTutorial) player.State<GuideState>().Lines[0] = new GuidePlace(0, 0);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.GuideLines) return;
        var lines = TableText.Numbered(player.State<GuideState>().Lines, place => place.IsDeclined
            ? new TableText { [1] = place.Guide, [2] = place.Step, [3] = Declined }
            : new TableText { [1] = place.Guide, [2] = place.Step });
        player.Send("SC_PlayerLoaded", 0, lines);
    }

    private static CompanionState AtHome(Request request) => request.Player.State<CompanionState>();

    private void Reward(Request request)
    {
        var (player, step) = (request.Player, request.Int(0, min: 1));
        var gifts = Tables.Row("guide_steps", step) is { } row ? Gain.Listed(row, "server_reward") : [];
        Refusal.Unless(gifts.Count > 0 && player.State<GuideState>().Rewarded.Add(step), "no gift is due for this step",
            "SC_GUIDE_GET_REWARD", RewardReply.Refused);
        player.Bag.Add(gifts);
        request.Reply("SC_GUIDE_GET_REWARD", new TableText { ["rewards"] = RewardReply.Listed(gifts), ["retCode"] = 0 });
    }

    // The messages that decline and end the tutorial name no line: they mean the main one.
    private static void Save(Request request)
    {
        var lines = request.Player.State<GuideState>().Lines;
        lines[request.Count > 3 ? request.Int(3, min: 0) : 0] = new GuidePlace(request.Int(0, min: 0), request.Number(1),
            request.Count > 2 && request.Int(0) == Finished && request.Int(2) == Declined);
        Refusal.Unless(lines.Count <= MostLines, "too many guide lines");
    }
}
