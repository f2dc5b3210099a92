/*
 * Answers the client's requests about friends, applicants, gifts of stamina and the blacklist,
 * each through a handler registered in the constructor. A handler checks its conditions with
 * Require, then alters the FriendsState of the player and, where a person is concerned, of the
 * other role too. Friendship and gifts live in the Tie that each side keeps about the other. A
 * robot has no such side, so all that passes with one is stored in the player's own Tie.
 * SetFriends makes and ends friendships on both sides and sends the new lists to whoever is in the
 * lobby.
 */
using System.Diagnostics.CodeAnalysis;

namespace Lantern.Server;

/// <summary>Friends, their gifts of stamina, and the blacklist. A robot says yes at once, and returns every gift.</summary>
public sealed class Friends : Feature
{
    /// <summary>
    /// MostFriends, MostApplicants and MostBlocked cap the stored lists, while ListLength only caps
    /// how many people one suggestion or search shows.
    /// </summary>
    private const int OpenFunction = 26, MostFriends = 30, MostApplicants = 30, MostBlocked = 50, ListLength = 8;
    /// <summary>
    /// The daily limit applies to collecting; giving is limited only to once a day for each friend.
    /// </summary>
    private const int GiftStamina = 2, GiftsADay = 10;
    /// <summary>
    /// All is an argument of a request and stands for every id. The others open a reply, and
    /// GiftCame shares its message name with the answer to giving, so the number tells the two
    /// apart.
    /// </summary>
    private const int All = 0, Failed = 0, Done = 1, GiftCame = 2;

    public Friends(Realm realm) : base(realm)
    {
        On("CS_GetRelations", request => request.Reply("SC_GetRelationsRet", Done, $"{Realm.Today}", ListOf(request.Player)));
        On("CS_GetUpdateFriend", request => TellChanges(request.Player));
        On("CS_GetApply", request => TellApplicants(request.Player));
        On("CS_GetBlack", request => request.Reply("SC_GetBlackRet", Done, Records(StateOf(request.Player.Id).Blocked)));
        On("CS_RandFriend", Suggest);
        On("CS_CheckFriend", Search);
        On("CS_ApplyFriend", Apply);
        On("CS_AgreeFriend", Agree);
        On("CS_RefuseFriend", Decline);
        On("CS_DelFriend", Part);
        On("CS_AddRemoveBlack", Block);
        On("CS_DonatePhy", Give);
        On("CS_ReceivePhy", Collect);
        On("CS_LookInfo", TellCard);
    }

    private Standings Standings => Realm.Feature<Standings>();

    /// <summary>
    /// The list is built anew from the ties at each call, so changing it befriends or parts nobody.
    /// It includes robots.
    /// </summary>
    public List<int> Of(int roleId) => StateOf(roleId).Friends;

    /// <summary>The role has the other on its blacklist.</summary>
    public bool Blocks(int roleId, int otherId) => !IsRobot(roleId) && StateOf(roleId).Blocked.Contains(otherId);

    /// <summary>
    /// False if a player in the world has the other on the blacklist. Kept in memory, since a line to all asks this of everybody.
    /// </summary>
    internal bool Hears(Player player, int otherId) =>
        !(player.Memory<Deafness>().To ??= [.. StateOf(player.Id).Blocked]).Contains(otherId);

    /// <summary>
    /// Whether a gift was collected today depends on the date, so the list that the client holds
    /// goes stale at the change of day.
    /// </summary>
    public override void OnNewDay(Player player) => TellChanges(player);

    // The other side may have said yes while the player was away.
    public override void OnHeartbeat(Player player) => CountNewFriends(player);

    /// <summary>
    /// The attribute tells the compiler that code after the call runs only if the condition held,
    /// which is why Block may use who.Name without a null check.
    /// </summary>
    private static void Require([DoesNotReturnIf(false)] bool allowed, string reply, FriendError error) =>
        Refusal.Unless(allowed, $"{error}", reply, Failed, (int)error);

    private static void RequireOpen(Player player, string reply) =>
        player.Locks.Require(OpenFunction, reply, Failed, (int)FriendError.Locked);

    /// <summary>
    /// Gives a new list in both cases, so callers may strike ids from it, or alter the source while
    /// they walk through it. From 5 and 7, the argument 7 gives just 7, 0 gives both, and 9 gives
    /// an empty list, which callers treat as nothing chosen.
    /// </summary>
    private static List<int> Chosen(Request request, List<int> ids) => request.Int(0) is not All and var one
        ? ids.FindAll(id => id == one)
        : [.. ids];

    /// <summary>
    /// IsCounted stays set when a friendship ends, so parting and making up does not report the
    /// deed again.
    /// </summary>
    private static void CountNewFriends(Player player)
    {
        foreach (var tie in player.State<FriendsState>().Ties.Values.Where(tie => tie is { IsFriend: true, IsCounted: false }))
        {
            tie.IsCounted = true;
            player.Did(Deed.FriendMade);
        }
    }

    private FriendsState StateOf(int roleId) => Realm.Work.State<FriendsState>(roleId);

    private bool IsRobot(int id) => Realm.Feature<Robots>().Find(id) != null;

    /// <summary>
    /// A robot keeps no list and so has room for anybody. A person with 29 friends can take one
    /// more, one with 30 cannot.
    /// </summary>
    private bool HasRoom(int id) => IsRobot(id) || Of(id).Count < MostFriends;

    private TableText Record(int id)
    {
        var person = Realm.Feature<Guilds>().PersonOf(id);
        return new TableText
        {
            ["name"] = person.Name, ["lvl"] = person.Level, ["picture"] = person.Portrait, ["vip"] = person.Vip,
            ["onLine"] = person.IsOnline, ["battle"] = person.Power, ["roleSID"] = id,
        };
    }

    private TableText Records(IEnumerable<int> ids) => TableText.List(ids.Select(Record));

    private TableText ListOf(Player player) => TableText.List(Of(player.Id).Select(id =>
    {
        // A waiting gift shows as 1 even if another from the same friend was collected today.
        // Without one, "receive" is today's number after collecting and 0 otherwise. The lookup
        // cannot miss, since the ids come from the keys of Ties.
        var (record, tie) = (Record(id), StateOf(player.Id).Ties[id]);
        (record["offer"], record["receive"]) = (tie.GaveOn, tie.GiftWaits ? 1 : tie.CollectedOn == Realm.Today ? Realm.Today : 0);
        return record;
    }));

    /// <summary>
    /// Does nothing for null, so callers can pass on whatever the lobby finds. The last part names
    /// the ties that are no longer friendships, so that the client can drop them.
    /// </summary>
    private void TellChanges(Player? player) => player?.Send("SC_GetUpdateFriendRet", Done, $"{Realm.Today}", ListOf(player),
        TableText.Numbered(StateOf(player.Id).Ties.Where(tie => !tie.Value.IsFriend), _ => 1));

    private void TellApplicants(Player? player) => player?.Send("SC_GetApplyRet", Done, Records(StateOf(player.Id).Applicants));

    // People come before robots, and those of the player's own level before the others.
    private void Suggest(Request request)
    {
        const string reply = "SC_RandFriendRet";
        var (player, state) = (request.Player, StateOf(request.Player.Id));
        // Asks for 16 + 30 + 50 + 1 = 97, so that 16 would remain even if all friends, all blocked
        // roles and the player were among them.
        var people = Standings.NearLevel(player.Profile.Level, 2 * ListLength + MostFriends + MostBlocked + 1);
        var near = people.Concat(Realm.Feature<Robots>().Near(player.Profile.Level).Select(robot => robot.Id))
            .Where(id => id != player.Id && !state.IsFriend(id) && !state.Blocked.Contains(id)).Take(2 * ListLength).ToArray();
        Require(near.Length > 0, reply, FriendError.NobodyToSuggest);
        Realm.Chance.Shuffle(near);
        // The sort is stable and puts false before true, so people lead and each group keeps its
        // shuffled order. Of 5 people and 11 robots, all 5 people and 3 random robots are shown.
        request.Reply(reply, Done, Records(near.OrderBy(IsRobot).Take(ListLength)));
    }

    private void Search(Request request)
    {
        const string reply = "SC_CheckFriendRet";
        var text = request.Text(0).Trim();
        // Every name contains the empty text, so without this check a blank search would match all
        // robots.
        Require(text != "", reply, FriendError.Unknown);
        var robot = Realm.Feature<Robots>().Named(text);
        // The shortest name comes first, so an exact match stands before longer names that contain
        // the text.
        var found = Standings.Named(text, ListLength).Concat(Standings.Robots.Where(one =>
            one.Id == robot?.Id || one.Name.Contains(text, StringComparison.OrdinalIgnoreCase))).OrderBy(one => one.Name.Length).ToList();
        // A number may come with its label, as the settings copy it, or as somebody types it.
        if (int.TryParse(text.Split(' ', ':', '：')[^1], out var id) && Standings.Find(id) is { } numbered) found.Insert(0, numbered);
        Require(found.Count > 0, reply, FriendError.Unknown);
        // A role found by number stands first and may also have matched by name; Distinct drops
        // the repeat. "ID: 1234" is split into pieces of which the last, 1234, is looked up.
        request.Reply(reply, Done, Records(found.Select(one => one.Id).Distinct().Take(ListLength)));
    }

    private void Apply(Request request)
    {
        const string reply = "SC_ApplyFriendRet";
        var (player, id, own) = (request.Player, request.Int(0), StateOf(request.Player.Id));
        RequireOpen(player, reply);
        Require(id != player.Id, reply, FriendError.Oneself);
        Require(Standings.Find(id) != null, reply, FriendError.Unknown);
        Require(!own.IsFriend(id), reply, FriendError.FriendsAlready);
        // If the other has already asked, the player has to answer that request through Agree
        // instead of sending one back.
        Require(!own.Applicants.Contains(id), reply, FriendError.TheyApplied);
        Require(!Blocks(id, player.Id) && !Blocks(player.Id, id), reply, FriendError.Blocked);
        Require(HasRoom(player.Id), reply, FriendError.OwnListFull);
        if (IsRobot(id))
        {
            SetFriends(player, id, true);
        }
        else
        {
            // This is the other role's stored list, so the request is kept even if that role is
            // not in the lobby.
            var waiting = StateOf(id).Applicants;
            Require(!waiting.Contains(player.Id), reply, FriendError.AppliedAlready);
            // One error covers both limits, a full friend list and a full queue of applicants.
            Require(HasRoom(id) && waiting.Count < MostApplicants, reply, FriendError.TheirListFull);
            waiting.Add(player.Id);
            TellApplicants(Realm.Lobby.Find(id));
        }
        request.Reply(reply, Done, id, AnswersFrom(id));
    }

    /// <summary>The level that somebody has yet to reach to see requests; 0 if they are seen already.</summary>
    private int AnswersFrom(int id) =>
        IsRobot(id) || new Locks(Realm, id).IsOpen(OpenFunction) ? 0 : Tables.Row("features", OpenFunction)!.Ints("parameter")[0];

    // Each is answered separately, since those for whom there is no room go on waiting.
    private void Agree(Request request)
    {
        const string reply = "SC_AgreeFriendRet";
        // Here waiting is the stored list and chosen a copy, which lets the loop below remove
        // applicants as it goes.
        var (player, waiting) = (request.Player, StateOf(request.Player.Id).Applicants);
        var chosen = Chosen(request, waiting);
        RequireOpen(player, reply);
        Require(chosen.Count > 0, reply, FriendError.NoApplication);
        // Somebody who was blocked after asking is left out when all are accepted.
        chosen.RemoveAll(id => Blocks(player.Id, id) || Blocks(id, player.Id));
        Require(chosen.Count > 0, reply, FriendError.Blocked);
        Require(HasRoom(player.Id), reply, FriendError.OwnListFull);
        Require(chosen.Exists(HasRoom), reply, FriendError.TheirListFull);
        // The filter runs again before each step, after the previous friend was added. With 29
        // friends and three chosen, the first accepted makes 30 and the other two stay applicants.
        foreach (var id in chosen.Where(id => HasRoom(id) && HasRoom(player.Id)))
        {
            waiting.Remove(id);
            SetFriends(player, id, true);
            request.Reply(reply, Done, id);
        }
    }

    private void Decline(Request request)
    {
        var waiting = StateOf(request.Player.Id).Applicants;
        // The choice is made once, before anything is removed. An id that is not waiting removes
        // nothing and is still answered as done.
        waiting.RemoveAll(Chosen(request, waiting).Contains);
        request.Reply("SC_RefuseFriendRet", Done, request.Int(0));
    }

    private void Part(Request request)
    {
        const string reply = "SC_DelFriendRet";
        var id = request.Int(0);
        Require(StateOf(request.Player.Id).IsFriend(id), reply, FriendError.NotFriends);
        SetFriends(request.Player, id, false);
        request.Reply(reply, Done, id);
    }

    /// <summary>
    /// The ties are changed and never deleted, so the days of giving and collecting survive a break
    /// and a new friendship brings no second gift that day.
    /// </summary>
    private void SetFriends(Player player, int id, bool areFriends)
    {
        StateOf(player.Id).TieTo(id).IsFriend = areFriends;
        if (!IsRobot(id)) StateOf(id).TieTo(player.Id).IsFriend = areFriends;
        // Only this player's deed is reported here; the other side's follows at its own heartbeat.
        // When friends part, this finds nothing new.
        CountNewFriends(player);
        TellChanges(player);
        TellChanges(Realm.Lobby.Find(id));
    }

    private void Block(Request request)
    {
        const string reply = "SC_AddRemoveBlackRet";
        var (id, adds, blocked) = (request.Int(0), request.Flag(1), StateOf(request.Player.Id).Blocked);
        var who = Standings.Find(id);
        Require(who != null && id != request.Player.Id, reply, FriendError.Unknown);
        // Removing first keeps an id from being listed twice, and lets somebody already on a full
        // list be blocked again: 50 falls to 49, which passes the check.
        blocked.Remove(id);
        Require(!adds || blocked.Count < MostBlocked, reply, FriendError.BlacklistFull);
        if (adds) blocked.Add(id);
        // Hears works on a copy of the list, so the copy is dropped here and built again at the
        // next line spoken.
        request.Player.Memory<Deafness>().To = null;
        request.Reply(reply, Done, id, adds ? 1 : 0, who.Name);
    }

    private void Give(Request request)
    {
        const string reply = "SC_DonatePhyRet";
        var (player, own) = (request.Player, StateOf(request.Player.Id));
        var chosen = Chosen(request, own.Friends);
        Require(chosen.Count > 0, reply, FriendError.NotFriends);
        // Checked apart from the list being empty, so the player learns whether there is no such
        // friend or the gift was already given.
        chosen.RemoveAll(id => own.Ties[id].GaveOn == Realm.Today);
        Require(chosen.Count > 0, reply, FriendError.GivenAlready);
        foreach (var id in chosen)
        {
            // The giver's tie records the day, the receiver's tie about the giver records the
            // gift. With a robot both marks land on the player's own tie, which is how the gift
            // comes back at once. The mark is a flag, so uncollected gifts do not add up.
            own.Ties[id].GaveOn = Realm.Today;
            (IsRobot(id) ? own.Ties[id] : StateOf(id).TieTo(player.Id)).GiftWaits = true;
            Realm.Lobby.Find(id)?.Send(reply, GiftCame, new TableText());
        }
        player.Did(Deed.FriendGift, chosen.Count);
        request.Reply(reply, Done, TableText.List(chosen));
        if (!chosen.Exists(IsRobot)) return;
        request.Reply(reply, GiftCame, new TableText());
        // However many robots received gifts, only the first of them whispers, and only once a
        // day.
        if (own.ThankedOn != Realm.Today) Realm.Feature<Gossip>().Whisper(player, chosen.Find(IsRobot), "gift");
        own.ThankedOn = Realm.Today;
    }

    private void Collect(Request request)
    {
        const string reply = "SC_ReceivePhyRet";
        var own = StateOf(request.Player.Id);
        var waiting = Chosen(request, own.Friends).FindAll(id => own.Ties[id].GiftWaits);
        Require(waiting.Count > 0, reply, FriendError.NoGift);
        // Counts all ties, ended friendships included, so parting from somebody frees no place.
        // After 7 collected today there is room for 3: of five waiting gifts three are taken for 6
        // stamina, and two keep waiting.
        var room = GiftsADay - own.Ties.Values.Count(tie => tie.CollectedOn == Realm.Today);
        // A friend's gift from yesterday may be collected today and a new one arrive after it; the
        // new one has to wait until tomorrow.
        var taken = waiting.Where(id => own.Ties[id].CollectedOn != Realm.Today).Take(room).ToList();
        Require(taken.Count > 0, reply, FriendError.CollectedEnough);
        foreach (var id in taken) (own.Ties[id].GiftWaits, own.Ties[id].CollectedOn) = (false, Realm.Today);
        request.Player.Bag.Add(Currency.Stamina, GiftStamina * taken.Count);
        request.Reply(reply, Done, TableText.List(taken));
    }

    private void TellCard(Request request)
    {
        const string reply = "SC_LookInfoRet";
        var who = Standings.Find(request.Int(0));
        Require(who != null, reply, FriendError.Unknown);
        request.Reply(reply, Done, Realm.Feature<Boards>().CardOf(who), Boards.Troops(who));
    }

    /// <summary>
    /// A copy of one player's blacklist, held in memory for quick lookups. Code that changes
    /// Blocked must set To back to null, or Hears goes on using the old list.
    /// </summary>
    private sealed class Deafness
    {
        /// <summary>Those on the blacklist; none until somebody speaks.</summary>
        public HashSet<int>? To { get; set; }
    }
}
