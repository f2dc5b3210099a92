namespace Lantern.Server;

// What robots do in guilds: they run the first ones, answer applications, apply themselves and give a little every day.
public sealed partial class Guilds
{
    private const int ThinkSeconds = 3, ApplicantsPerDay = 3, UsualGift = 10;

    // The posts that robots take in their own guilds; the others are left for players to buy.
    private static readonly int[] RobotPosts = [1, 11, 111, 112, 1111, 11111, 11112];

    public override void OnHeartbeat(Player player)
    {
        var waiting = player.Memory<Waiting>();
        if (waiting.Until == null || Realm.Moment < waiting.Until) return;
        waiting.Until = null;
        if (All.FirstOrDefault(guild => IsRobot(guild.Master.Id) && guild.Applicants.Contains(player.Id)) is not { } asked) return;
        var accepts = HasRoom(asked);
        asked.Applicants.Remove(player.Id);
        if (accepts)
        {
            Admit(asked, player.Id);
            Realm.Feature<Mail>().TellMembership(player.Id, asked, isIn: true);
        }
        else
        {
            AwaitRobots(player);
        }
        foreach (var hearer in Recruiters(asked).Union([player.Id]))
            Online(hearer)?.Send("SC_Response_Approval", 0, player.Id, accepts ? 1 : 0, asked.Id);
    }

    private void AwaitRobots(Player player) => player.Memory<Waiting>().Until = Realm.Moment + ThinkSeconds;

    private IEnumerable<int> FreeRobots(int level) =>
        Realm.Feature<Robots>().Near(level).Select(robot => robot.Id).Where(id => Of(id) == null);

    private void LetRobotsKnock(Guild guild, int level)
    {
        if (guild.KnockedOn == Realm.Today || IsRobot(guild.Master.Id) || !HasRoom(guild)) return;
        guild.KnockedOn = Realm.Today;
        guild.Applicants = [.. guild.Applicants.Union(FreeRobots(level).Take(ApplicantsPerDay))];
    }

    /// <summary>Begins the new day, if there is one. Days on which nobody came are left out.</summary>
    private GuildBook CatchUp(GuildBook book)
    {
        // Old saves may hold a guild that has lost its master.
        while (book.Guilds.Find(guild => guild.Members.Count > 0 && guild.IsVacant(GuildPosts.Master)) is { } orphan) Crown(orphan);
        if (book.LastSeason.Count > 0) (book.Seasons, book.LastSeason) = ([new WarSeason(Realm.WeekOf(book.Day) - 1, book.LastSeason)], []);
        if (book.Day == Realm.Today) return book;
        var lastDay = book.Day;
        book.Day = Realm.Today;
        if (lastDay == 0) book.Guilds.AddRange(Tables.Rows("guild_robots").Select(row => RobotGuild(row, ++book.LastId)));
        else if (Realm.WeekOf(lastDay) != Realm.ThisWeek) Realm.Feature<GuildWar>().EndSeason(Realm.WeekOf(lastDay));

        foreach (var guild in book.Guilds)
        {
            if (guild.Log.Count > 0) LogOf(guild);
            guild.Members.ForEach(member => member.GivenToday = 0);
            foreach (var robot in guild.Members.Where(member => IsRobot(member.Id)))
                Credit(guild, robot, UsualGift * (1 + (book.Day + robot.Id) % 5));
            if (!IsRobot(guild.Master.Id)) continue;
            TryUpgrade(guild);
            guild.Wins += (book.Day + guild.Id) % 3;
            guild.Fights += 2;
        }
        return book;
    }

    private static Guild RobotGuild(TableRow row, int id) => new()
    {
        Id = id, Name = row.Text("name"), Notice = row.Text("notice"), Flag = row.Int("flag"), Level = row.Int("level"),
        Contribution = row.Int("contribution"),
        Members = [.. row.Ints("members").Zip(RobotPosts, (robot, post) => new GuildMember { Id = robot, Post = post })],
    };

    private sealed class Waiting
    {
        /// <summary>When the robots that the player has applied to will answer.</summary>
        public double? Until { get; set; }
    }
}
