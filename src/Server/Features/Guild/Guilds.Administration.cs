/*
 * Answers requests about a guild's figures, members and log, and carries out the changes its
 * members make to it. Handlers receive a GuildRequest that already holds the guild and the asking
 * member; those that change the notice, name, flag or level check a right of that member. Daily
 * payments and donation counts live in the player's GuildRoleState and are compared with today's
 * date when they are used, so no timer resets them. Donations pass through Credit, which supplies
 * the contribution and wealth that TryUpgrade later requires.
 */
namespace Lantern.Server;

// The guild's own figures, its members and log, and what changes them.
public sealed partial class Guilds
{
    /// <summary>
    /// Flags are numbered from 0, so 24 is the last. DonationKinds is also the length of the array
    /// of daily counts.
    /// </summary>
    private const int Flags = 25, LongestNotice = 256, DonationKinds = 3;

    private void AddAdministration()
    {
        On("CS_Requset_GuildData", "SC_Response_GuildData", Summarise);
        On("CS_Request_GuildMemberList", "SC_Response_GuildMemberList", ListMembers);
        On("CS_Request_GuildMemberMessage", "SC_Response_GuildMemberMessage", ShowCard);
        On("CS_Request_DynamicList", "SC_Response_DynamicList", ListLog);
        On("CS_Request_ModifyNotice", "SC_Response_ModifyNotice", ChangeNotice);
        On("CS_Request_ModifyGuildName", "SC_Response_ModifyGuildName", Rename);
        On("CS_Request_ModifyIcon", "SC_Response_ModifyIcon", ChangeFlag);
        On("CS_Request_Upgrade", "SC_Response_Upgrade", Upgrade);
        On("CS_Request_OpenSacrifice", "SC_Response_OpenSacrifice", request => request.Reply(TableText.List(DonationsOf(request.Player))));
        On("CS_Request_Sacrifice", "SC_Response_Sacrifice", Donate);
    }

    private void Summarise(GuildRequest request)
    {
        Thank(request);
        LetRobotsKnock(request.Guild, request.Player.Profile.Level);
        request.Reply(Figures(request.Guild, request.Me));
    }

    /// <summary>
    /// Rank and contribution are those of the given member, so the text cannot be shared between
    /// members.
    /// </summary>
    private string Figures(Guild guild, GuildMember me)
    {
        var season = Realm.Feature<GuildWar>().Span;
        // The return below cuts off the closing brace of this table's text and adds the notice and
        // the level by hand. The level has to stay directly behind the notice, as the client looks
        // for both keys.
        var figures = new TableText
        {
            ["guildID"] = guild.Id, ["guildIcon"] = guild.Flag, ["guildMoney"] = guild.Wealth, ["guildName"] = guild.Name,
            ["guildPresidentName"] = NameOf(guild.Master.Id), ["rank"] = PlaceOf(guild), ["position"] = me.Rank,
            ["guildContribution"] = guild.Contribution, ["guildNumber"] = guild.Members.Count, ["playerGuildContribution"] = me.Given,
            ["beginWarTime"] = season.Begins, ["endWarTime"] = season.Ends, ["heir"] = HeirOf(guild) is { } heir ? NameOf(heir.Id) : "",
        };

        // The notice is sent as it was typed: the client cuts it out between these two keys.
        return $"{figures.ToString()[..^1]},guildNotice=\"{guild.Notice}\",guildLevel={guild.Level}}}";
    }

    /// <summary>The first visit of a day pays what the member's post earns, raised by the guild's level.</summary>
    private void Thank(GuildRequest request)
    {
        var (player, state) = (request.Player, request.Player.State<GuildRoleState>());
        // The date is noted before anything is paid, so further visits on the same day end here.
        if (state.ThankedOn == Realm.Today) return;
        state.ThankedOn = Realm.Today;
        var thanks = RankRow(request.Me.Rank).Int("server_thanks");
        // Math.Round takes a half to the even number: 50 coins at a rate of 0.25 give 12.5 and so
        // a bonus of 12.
        var bonus = (int)Math.Round(thanks * LevelRow(request.Guild).Number("exp"));
        player.Bag.Add(Currency.GuildCoins, thanks + bonus);
        // Naming the player as reader keeps this entry out of the other members' logs.
        Write(request.Guild, GuildEvent.Thanks, player.Id, [player.Profile.Name, thanks + bonus, bonus], reader: player.Id);
    }

    private void ListMembers(GuildRequest request)
    {
        // The lowest post number comes first, which is also the order in which HeirOf ranks
        // members.
        var page = request.Page(request.Guild.Members.OrderBy(member => member.Post));
        request.Reply(TableText.List(page.Select(member =>
        {
            var person = PersonOf(member.Id);
            return new TableText
            {
                ["sId"] = member.Id, ["vip"] = person.Vip, ["icon"] = person.Portrait, ["name"] = person.Name, ["levelObg"] = person.Level,
                ["position"] = member.Rank, ["positionID"] = member.Post, ["contributionToday"] = member.GivenToday,
                ["contributionTotal"] = member.Given, ["historycontributionTotal"] = member.Given, ["onlineStatus"] = person.Status,
            };
        })), page.Count);
    }

    private void ShowCard(GuildRequest request)
    {
        var member = request.Guild.Member(request.Arguments.Int(0)) ?? throw request.Refuse(GuildError.UnknownMember);
        var (person, war) = (PersonOf(member.Id), Realm.Feature<GuildWar>());
        // The most wins are read by role id, so the member need not be online; a robot has no such
        // record and shows 0. The battle rank is the number of guilds ahead plus one.
        request.Reply(new TableText
        {
            ["name"] = person.Name, ["pictureID"] = person.Portrait, ["battle"] = person.Power, ["lvl"] = person.Level,
            ["mark"] = person.ArenaPoints, ["vip"] = person.Vip, ["position"] = member.Rank, ["onlineStatus"] = person.Status,
            ["contributionToday"] = member.GivenToday, ["historycontributionTotal"] = member.Given,
            ["MaxWarWinCount"] = IsRobot(member.Id) ? 0 : Realm.Work.State<GuildWarState>(member.Id).MostWins,
            ["guildBattleRank"] = war.Standings.TakeWhile(guild => guild != request.Guild).Count() + 1,
        });
    }

    private void ListLog(GuildRequest request)
    {
        // Reader 0 marks an entry for the whole guild; any other number limits it to that role.
        var page = request.Page(LogOf(request.Guild).Where(line => line.Reader == 0 || line.Reader == request.Player.Id));
        request.Reply(TableText.List(page.Select(line => new TableText
        {
            ["data"] = line.Values, ["id"] = line.Id, ["icon"] = line.Portrait, ["dynamicTime"] = line.At, ["dynamicType"] = line.Kind,
        })), page.Count);
    }

    private void ChangeNotice(GuildRequest request)
    {
        request.RequireRight("promotion");

        // A bar would separate two languages, of which each player sees only one.
        var notice = request.Guild.Notice = Wording.Visible(request.Arguments.Text(0, LongestNotice)).Replace('|', '/');
        // An empty notice clears the old one without a log entry.
        if (notice != "") Write(request.Guild, GuildEvent.Notice, null, [notice]);
        request.Reply(notice);
    }

    private void Rename(GuildRequest request)
    {
        // Renaming hangs on the "transfer" right. FreeName then compares with all guilds including
        // this one, so a name like the present one is refused too.
        request.RequireRight("transfer");
        request.Guild.Name = FreeName(request);
        request.PayGems(Tables.Constant("GuildNameCost").Int("parameter"));
        request.Reply(request.Guild.Name);
    }

    private static void ChangeFlag(GuildRequest request)
    {
        var flag = request.Arguments.Int(0, 0, Flags - 1);
        request.RequireRight("upgrade");
        // The flag already in use is refused, and so gets no reply of success.
        request.Require(flag != request.Guild.Flag, GuildError.SameFlag);
        request.Reply(request.Guild.Flag = flag);
    }

    private void Upgrade(GuildRequest request)
    {
        var guild = request.Guild;
        request.RequireRight("upgrade");
        // TryUpgrade returns false both at the top level and for lack of means; asking for the
        // next row first lets the player be told which it is.
        request.Require(Tables.Row("guild_levels", guild.Level + 1) != null, GuildError.TopLevel);
        request.Require(TryUpgrade(guild), GuildError.GuildTooPoor);
        request.Reply(guild.Level);
    }

    private bool TryUpgrade(Guild guild)
    {
        if (Tables.Row("guild_levels", guild.Level + 1) is not { } next) return false;
        // Contribution is only a threshold, while wealth is spent. If a level needs 1000 and 300,
        // a guild with 1200 and 450 keeps its 1200 and has 150 left.
        if (guild.Contribution < next.Int("contribution") || guild.Wealth < next.Int("wealth")) return false;
        guild.Wealth -= next.Int("wealth");
        // The level is raised first, so the log shows the new one.
        Write(guild, GuildEvent.Upgrade, null, [++guild.Level]);
        return true;
    }

    /// <summary>
    /// DonationsOf starts new counts when the date has changed, so the client receives zeros unless
    /// the player has already donated today.
    /// </summary>
    public override void OnNewDay(Player player) => player.Send("SC_Response_OpenSacrifice", 0, TableText.List(DonationsOf(player)));

    private int[] DonationsOf(Player player)
    {
        var state = player.State<GuildRoleState>();
        // Replaces the counts at their first use on another day. The array returned is the stored
        // one, which Donate relies on when it counts up in place.
        if (state.DonatedOn != Realm.Today) (state.DonatedOn, state.Donations) = (Realm.Today, new int[DonationKinds]);
        return state.Donations;
    }

    private void Donate(GuildRequest request)
    {
        var (player, guild, kind) = (request.Player, request.Guild, request.Arguments.Int(0, 1, DonationKinds));
        var count = ++DonationsOf(player)[kind - 1];
        // Each kind has a row for the first, second and further donations of a day, with its own
        // price and reward. Where the rows end, so do the day's donations.
        var row = Tables.Rows("guild_donations").FirstOrDefault(row => row.Int("type") == kind && row.Int("time") == count)
            ?? throw request.Refuse(GuildError.DonatedEnough);
        // The price must be paid before the reward is added, or the reward could help to pay for
        // it.
        request.Require(player.Bag.TryPay(Gain.Listed(row, "consume")), GuildError.CannotPay);
        player.Bag.Add(Gain.Listed(row, "reward"));
        player.Did(Deed.Donation);
        Credit(guild, request.Me, row.Int("server_contribution"));
        request.Reply(kind, count);
        // Gossip arises only at the first donation of each kind in a day.
        if (count == 1) Realm.Feature<Gossip>().Remark(guild, "donation", player.Profile.Name);
    }

    /// <summary>Books a donation; half as much goes into the guild's chest.</summary>
    private void Credit(Guild guild, GuildMember member, int contribution)
    {
        member.Given += contribution;
        member.GivenToday += contribution;
        guild.Contribution += contribution;
        // Whole-number division rounds down: a contribution of 15 adds 7 to the chest.
        guild.Wealth += contribution / 2;
        Write(guild, GuildEvent.Donation, member.Id, [NameOf(member.Id), contribution, contribution / 2]);
    }
}
