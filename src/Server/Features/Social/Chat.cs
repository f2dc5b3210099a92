namespace Lantern.Server;

/// <summary>What is saved of a role's chatting. The lines themselves are only passed on.</summary>
public sealed class ChatState
{
    /// <summary>When the last world line was sent; Unix seconds.</summary>
    [Moment] public long SpokeAt { get; set; }

    /// <summary>The private partners, the latest first.</summary>
    public List<int> Partners { get; set; } = [];

    /// <summary>The day on which a talk with the companion was last paid.</summary>
    public int TalkPaidOn { get; set; }
}

/// <summary>Passes lines on to the world, a guild, a war team or one player, and pays for talks with the companion.</summary>
public sealed class Chat : Feature
{
    private const string Push = "SC_SendChatMsgRet";
    internal const int ToWorld = 1, ToGuild = 2, ToOne = 3, ToTeam = 5;

    private const int TooSoon = -1, Unfit = -2, Unknown = -3, Offline = -4, Blocked = -6, NoGuild = -7;
    private const int LongestLine = 100, WorldPause = 60, LinesAtOnce = 10, SecondsForALine = 1, MostPartners = 20, RobotsInEarshot = 12;
    private const int StudyFunction = 128, ShortestTalk = 3, LongestTalk = 20, CoinsPerLine = 10, Paid = 2000;

    // For the channels that have no pause of their own.
    private readonly Allowance<int> _lines;

    public Chat(Realm realm) : base(realm)
    {
        _lines = new(realm, LinesAtOnce, SecondsForALine);
        On("CS_SendChatMsg", Say);
        On("CS_GetPrivateList", ListPartners);
        On("CS_DelPrivateMem", ForgetPartner);
        On("CS_DialogueOver", PayTalk);
        On("SkillTree_CS_IsUnlockSkill",
            request => request.Reply("SkillTree_SC_IsUnlockSkill_Ret", 1, request.Player.Locks.IsOpen(StudyFunction) ? 1 : 0));
    }

    private Standings Standings => Realm.Feature<Standings>();
    private Robots Robots => Realm.Feature<Robots>();
    private Gossip Gossip => Realm.Feature<Gossip>();

    private static void Require(bool condition, string fault, int code) => Refusal.Unless(condition, fault, Push, 0, code);

    private static TableText Entry(Contender who) => TableText.List(new object[] { who.Id, who.Name, who.Portrait });

    private void Say(Request request)
    {
        var (player, channel, text) = (request.Player, request.Int(0), Wording.Visible(request.Text(1, LongestLine)).Trim());
        Require(text != "" && !text.Contains('|'), "an unfit line", Unfit);
        Require(channel == ToWorld || _lines.TryTake(player.Id), "too many lines", TooSoon);
        if (channel == ToOne)
        {
            Whisper(player, request.Int(2), text);
            return;
        }
        var (guild, speaker) = (Realm.Feature<Guilds>().Of(player.Id), Standings.Role(player.Id));
        var hearers = channel switch
        {
            ToWorld => Realm.Lobby.Players.Select(other => other.Id),
            ToGuild => guild?.Members.Select(member => member.Id),
            ToTeam => Realm.Feature<GuildWar>().TeamOf(player.Id)?.Roles,
            _ => throw new Refusal("no such channel"),
        };
        Require(hearers != null, "in no guild or team", NoGuild);
        if (channel == ToWorld)
        {
            var state = player.State<ChatState>();
            Require(Realm.Now - state.SpokeAt >= WorldPause, "too soon", TooSoon);
            state.SpokeAt = Realm.Now;
        }
        var reached = Pass(speaker, channel, text, hearers!);
        if (channel == ToWorld) Gossip.Hear();
        if (reached == 1 && channel != ToTeam) Gossip.AnswerAll(player, channel, RobotsAround(player, channel, guild), text);
    }

    private IEnumerable<int> RobotsAround(Player player, int channel, Guild? guild) => channel == ToGuild
        ? guild!.Members.Select(member => member.Id).Where(id => Robots.Find(id) != null)
        : Robots.Near(player.Profile.Level).Take(RobotsInEarshot).Select(robot => robot.Id);

    /// <summary>Hands a line to those of the hearers who are in the world; returns how many they are.</summary>
    private int Pass(Contender speaker, int channel, string text, IEnumerable<int> hearers)
    {
        var guild = Realm.Feature<Guilds>().Of(speaker.Id);
        var card = TableText.List(new object[]
        {
            speaker.Id, speaker.Name, speaker.Portrait, Realm.Feature<Guilds>().PersonOf(speaker.Id).Vip, speaker.Power,
            Standings.ArenaRankOf(speaker), guild?.Name ?? "null", guild?.Member(speaker.Id)?.Rank ?? 0, speaker.Level,
        });
        var army = Boards.Troops(speaker);
        var present = hearers.Select(id => Realm.Lobby.Find(id)).OfType<Player>()
            .Where(hearer => channel != ToWorld || Realm.Feature<Friends>().Hears(hearer, speaker.Id)).ToList();
        foreach (var hearer in present) hearer.Session.Send(Push, 1, channel, text, Realm.Now, card, army);
        return present.Count;
    }

    /// <summary>A robot speaks to all, to its guild, or to one player.</summary>
    /// <param name="text">"中文|English": each client shows its half. Players cannot type the mark between.</param>
    internal void SpeakAs(int robotId, int channel, string text, Player listener)
    {
        var robot = Standings.Find(robotId)!;
        switch (channel)
        {
            case ToWorld:
                Pass(robot, channel, text, Realm.Lobby.Players.Select(player => player.Id));
                break;
            case ToGuild when Realm.Feature<Guilds>().Of(robotId) is { } guild:
                Pass(robot, channel, text, guild.Members.Select(member => member.Id));
                break;
            case ToOne when !Realm.Feature<Friends>().Blocks(listener.Id, robotId):
                Hand(listener, robot, robot, text);
                break;
        }
    }

    /// <summary>Takes a role's last line to the world off all screens.</summary>
    internal void TakeBack(int roleId)
    {
        foreach (var player in Realm.Lobby.Players)
            player.Session.Send(Push, 1, ToWorld, "", Realm.Now, "", "", $"{roleId}", Realm.Work.State<ChatState>(roleId).SpokeAt);
    }

    // Each of the two is told who the other is.
    private void Whisper(Player player, int partnerId, string text)
    {
        var other = Standings.Find(partnerId);
        Require(partnerId != player.Id && other != null, "no such partner", Unknown);
        Require(!Realm.Feature<Friends>().Blocks(partnerId, player.Id), "the partner does not listen", Blocked);
        var (partner, me) = (Realm.Lobby.Find(partnerId), Standings.Role(player.Id));
        Require(partner != null || other!.IsRobot, "the partner is away", Offline);
        Hand(player, me, other!, text);
        if (partner != null) Hand(partner, me, me, text);
        else Gossip.Answer(player, partnerId, text);
    }

    private void Hand(Player hearer, Contender speaker, Contender other, string text)
    {
        var state = hearer.State<ChatState>();
        state.Partners = [.. state.Partners.Prepend(other.Id).Distinct().Take(MostPartners)];
        hearer.Session.Send(Push, 1, ToOne, text, Realm.Now, Entry(speaker), Entry(other));
    }

    private void ListPartners(Request request) => request.Reply("SC_GetPrivateListRet", TableText.List(
        request.Player.State<ChatState>().Partners.Select(Standings.Find).OfType<Contender>()
            .SelectMany(who =>
                new object[] { Realm.Feature<Guilds>().IsOnline(who.Id) ? "true" : "false", who.Id, who.Name, who.Portrait })));

    private static void ForgetPartner(Request request)
    {
        request.Player.State<ChatState>().Partners.Remove(request.Int(0));
        request.Reply("SC_DelPrivateMemRet", 1);
    }

    // The client counts the lines, so the pay is small, capped and daily.
    private void PayTalk(Request request)
    {
        var (player, lines, state) = (request.Player, request.Int(0, min: 0), request.Player.State<ChatState>());
        player.Locks.Require(StudyFunction);
        var gold = lines >= ShortestTalk && state.TalkPaidOn != Realm.Today ? CoinsPerLine * Math.Min(lines, LongestTalk) : 0;
        if (gold > 0)
        {
            state.TalkPaidOn = Realm.Today;
            player.Bag.Add(Currency.Gold, gold);
        }
        request.Reply("SC_DialogueOver_Ret", new TableText { ["code"] = Paid, ["gold"] = gold, ["count"] = lines });
    }
}
