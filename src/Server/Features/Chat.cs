/*
 * Takes chat lines from a client and sends them to the sessions of those who should hear them. Say
 * handles the world, guild and team channels itself by working out a list of role ids, and hands
 * private lines to Whisper, which also updates both partner lists. ChatState keeps those lists,
 * the time of the last world line and the day of the last paid talk. The remaining handlers list
 * or forget partners and pay for talks with the companion.
 */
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
    /// <summary>
    /// Carries both delivered lines and refusals; the first value tells them apart, 1 for a line
    /// and 0 for a refusal.
    /// </summary>
    private const string Push = "SC_SendChatMsgRet";
    private const int ToWorld = 1, ToGuild = 2, ToOne = 3, ToTeam = 5;
    private const int TooSoon = -1, Unfit = -2, Unknown = -3, Offline = -4, Blocked = -6, NoGuild = -7;
    private const int LongestLine = 100, WorldPause = 60, LinesAtOnce = 10, SecondsForALine = 1, MostPartners = 20;
    private const int StudyFunction = 128, ShortestTalk = 5, LongestTalk = 20, CoinsPerLine = 10, Paid = 2000;

    // Of the channels that have no pause of their own.
    private readonly Allowance<int> _lines;

    public Chat(Realm realm) : base(realm)
    {
        // Counted per player id and shared by the guild, team and private channels.
        _lines = new(realm, LinesAtOnce, SecondsForALine);
        On("CS_SendChatMsg", Say);
        On("CS_GetPrivateList", ListPartners);
        On("CS_DelPrivateMem", ForgetPartner);
        On("CS_DialogueOver", PayTalk);
        // Asks about the same function that PayTalk requires to be open.
        On("SkillTree_CS_IsUnlockSkill",
            request => request.Reply("SkillTree_SC_IsUnlockSkill_Ret", 1, request.Player.Locks.IsOpen(StudyFunction) ? 1 : 0));
    }

    private Standings Standings => Realm.Feature<Standings>();

    private static void Require(bool condition, string fault, int code) => Refusal.Unless(condition, fault, Push, 0, code);

    private static TableText Entry(Contender who) => TableText.List(new object[] { who.Id, who.Name, who.Portrait });

    private void Say(Request request)
    {
        var (player, channel, text) = (request.Player, request.Int(0), Wording.Visible(request.Text(1, LongestLine)).Trim());
        // Tested after trimming, so a line of nothing but spaces is refused too.
        Require(text != "" && !text.Contains('|'), "an unfit line", Unfit);
        // The world channel is tested first, so a world line uses up none of the allowance; its
        // own pause is checked further down.
        Require(channel == ToWorld || _lines.TryTake(player.Id), "too many lines", TooSoon);
        if (channel == ToOne)
        {
            Whisper(player, request.Int(2), text);
            return;
        }
        var (guild, speaker) = (Realm.Feature<Guilds>().Of(player.Id), Standings.Role(player.Id));
        // A null result means that the player has no guild or team, which is refused below with
        // NoGuild. An unknown channel is refused here, without a code.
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
            // A line sent at 1000 allows the next from 1060 on. Only an accepted line moves the
            // time, so trying too early does not lengthen the wait.
            Require(Realm.Now - state.SpokeAt >= WorldPause, "too soon", TooSoon);
            state.SpokeAt = Realm.Now;
        }
        // The client reads these by position. A speaker without a guild is sent the text "null"
        // and rank 0.
        var card = TableText.List(new object[]
        {
            speaker.Id, speaker.Name, speaker.Portrait, Realm.Feature<Guilds>().PersonOf(player.Id).Vip, speaker.Power,
            Standings.ArenaRankOf(player), guild?.Name ?? "null", guild?.Member(player.Id)?.Rank ?? 0, speaker.Level,
        });
        // Three values for each unit, in one flat list. A unit without a level of its own takes
        // the speaker's.
        var army = TableText.List(speaker.Army.SelectMany(unit =>
            new[] { unit.Kind == FighterKind.Partner ? 1 : 0, unit.UnitId, unit.Level ?? speaker.Level }));
        // Members who are not in the lobby come back as null, and OfType drops them.
        foreach (var hearer in hearers!.Select(id => Realm.Lobby.Find(id)).OfType<Player>())
            hearer.Session.Send(Push, 1, channel, text, Realm.Now, card, army);
    }

    // Each of the two is told who the other is.
    private void Whisper(Player player, int partnerId, string text)
    {
        Require(partnerId != player.Id && Standings.Find(partnerId) != null, "no such partner", Unknown);
        // Asks whether the partner blocks the speaker, not the reverse.
        Require(!Realm.Feature<Friends>().Blocks(partnerId, player.Id), "the partner does not listen", Blocked);
        var partner = Realm.Lobby.Find(partnerId);
        Require(partner != null, "the partner is away", Offline);
        // The first entry is the speaker, the second the other side of the talk as the hearer sees
        // it. When 7 writes to 9, player 7 gets entries 7 and 9, and player 9 gets 7 twice.
        foreach (var (hearer, other) in new[] { (player, partnerId), (partner!, player.Id) })
        {
            var state = hearer.State<ChatState>();
            // Prepending before Distinct moves a known partner to the front: 9 added to 4, 7, 9
            // gives 9, 4, 7. The oldest beyond the limit drop out.
            state.Partners = [.. state.Partners.Prepend(other).Distinct().Take(MostPartners)];
            hearer.Session.Send(Push, 1, ToOne, text, Realm.Now, Entry(Standings.Role(player.Id)), Entry(Standings.Role(other)));
        }
    }

    /// <summary>
    /// Four values per partner in one flat list, in the saved order.
    /// </summary>
    private void ListPartners(Request request) => request.Reply("SC_GetPrivateListRet", TableText.List(
        request.Player.State<ChatState>().Partners.Select(Standings.Role)
            .SelectMany(who => new object[] { Realm.Lobby.Find(who.Id) != null ? "true" : "false", who.Id, who.Name, who.Portrait })));

    private static void ForgetPartner(Request request)
    {
        // Removing an id that is not listed changes nothing and is still answered with 1.
        request.Player.State<ChatState>().Partners.Remove(request.Int(0));
        request.Reply("SC_DelPrivateMemRet", 1);
    }

    // The client counts the lines, so the pay is small, capped and daily.
    private void PayTalk(Request request)
    {
        var (player, lines, state) = (request.Player, request.Int(0, min: 0), request.Player.State<ChatState>());
        player.Locks.Require(StudyFunction);
        // Below 5 lines there is no pay, 12 lines give 120 and 30 give 200, as for 20. A talk too
        // short leaves the day's pay still to be earned.
        var gold = lines >= ShortestTalk && state.TalkPaidOn != Realm.Today ? CoinsPerLine * Math.Min(lines, LongestTalk) : 0;
        if (gold > 0)
        {
            state.TalkPaidOn = Realm.Today;
            player.Bag.Add(Currency.Gold, gold);
        }
        // Sent even when no gold was earned; the count is the client's number, not the capped one.
        request.Reply("SC_DialogueOver_Ret", new TableText { ["code"] = Paid, ["gold"] = gold, ["count"] = lines });
    }
}
