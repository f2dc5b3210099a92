namespace Lantern.Server;

/// <summary>The commands of the developers' console; only a server with <see cref="ServerOptions.HasShell"/> obeys.</summary>
public sealed class Shell : Feature
{
    private const int MostStacks = 100;

    public Shell(Realm realm) : base(realm) => On("CS_Shell_Command", Obey);

    private void Obey(Request request)
    {
        Refusal.Unless(Realm.Options.HasShell, "this server has no shell");
        switch (request.Text(0).Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["zg" or "addPartner", var item, var count]: Give(request.Player, Number(item), Number(count)); break;
            case ["hero" or "soldier", var unit]: Give(request.Player, Number(unit), 1); break;
            case ["lvl", var level]: SetLevel(request.Player, Number(level)); break;
            case ["setMaxLevelID", var chapter, "-1", ..]: WinUpTo(request.Player, LastLevelOf(Number(chapter)), inclusive: true); break;
            case ["setMaxLevelID", _, var level, ..]: WinUpTo(request.Player, Number(level), inclusive: false); break;
            case ["RobotTest"]: Equip(request.Player); break;
            case ["notice", .. var words]: Realm.Feature<Notices>().Announce(string.Join(' ', words)); break;
            case ["letter", var row, .. var words]: Write(request.Player, Number(row), words); break;
            case ["bdchange", .. var states]: TellStates(request.Player, Array.ConvertAll(states, Number)); break;
            case ["unsay", var role]: Realm.Feature<Chat>().TakeBack(Number(role)); break;
            default: throw new Refusal("unknown shell command");
        }
    }

    /// <summary>
    /// Writes the player a letter of the table "mails". To the client a colon in its words would mean something else, so it is replaced.
    /// </summary>
    private void Write(Player player, int row, string[] words)
    {
        Refusal.Unless(Tables.Row("mails", row) != null, $"there is no letter {row}");
        Realm.Feature<Mail>().Send(player.Id, row, null, Array.ConvertAll(words, word => word.Replace(':', '#')));
    }

    /// <summary>
    /// Gives the client's analytics up to six states for the report of the next battle; without any, they report the player's properties.
    /// </summary>
    private static void TellStates(Player player, int[] states)
    {
        const int First = 11, ForTheNextBattle = 0, ReportNow = 1;
        player.Send("SC_DBChange", states.Index().ToDictionary(state => state.Index + First, state => state.Item),
            states.Length > 0 ? ForTheNextBattle : ReportNow);
    }

    private void Give(Player player, int itemId, int count)
    {
        var item = Tables.Row("items", itemId) ?? throw new Refusal($"there is no item {itemId}");
        var isCurrency = itemId is Currency.Gold or Currency.Diamonds or Currency.ArenaCoins or Currency.Experience or Currency.Stamina;
        Refusal.Unless(isCurrency || count / Math.Max(item.Int("maxStackCount"), 1) <= MostStacks, "too many stacks");
        player.Bag.Add(itemId, count);
    }

    /// <summary>Gives a robot of the load test what it needs: a level, goods to spend, and a letter with something to wear.</summary>
    private void Equip(Player player)
    {
        const int Level = 60, Plenty = 100_000, Many = 1000, Material = 2, Shards = 5, Armour = 10, Letter = 1;
        SetLevel(player, Level);
        foreach (var item in (int[])[Currency.Gold, Currency.Diamonds, Currency.Stamina]) player.Bag.Add(item, Plenty);
        player.Bag.Add(Tables.Rows("items").Where(row => row.Int("type") is Material or Shards).Select(row => new Gain(row.Id, Many)));
        var piece = Tables.Rows("items").Last(row => row.Int("type") == Armour).Id;
        player.Bag.Add(piece, 1);
        Realm.Feature<Mail>().Send(player.Id, Letter, [new Gain(piece, 1)]);
    }

    internal void SetLevel(Player player, int level) =>
        (player.Profile.Level, player.Profile.Experience) = (Math.Clamp(level, 1, Tables.Rows("player_levels").Max(row => row.Id)), 0);

    /// <summary>Counts all levels of the same road before this one as won.</summary>
    internal void WinUpTo(Player player, int levelId, bool inclusive)
    {
        var chapters = Realm.Feature<Chapters>();
        var last = Tables.Rows("chapters").FirstOrDefault(chapter => chapter.Ints("levelId").Contains(levelId))
            ?? throw new Refusal("no chapter has that level");
        var road = Tables.Rows("chapters").Where(chapter => chapter.Int("mode") == last.Int("mode")).ToList();
        var levels = road.SelectMany(chapter => chapter.Ints("levelId")).ToList();
        foreach (var level in levels.Take(levels.IndexOf(levelId) + (inclusive ? 1 : 0)))
        {
            // A quiz that was answered before the level has left a record without a win.
            if (!player.State<CampaignState>().Levels.TryAdd(level, new LevelRecord { Won = true }))
                player.State<CampaignState>().Levels[level].Won = true;
        }
        foreach (var chapter in road.Where(chapter => chapters.IsBegun(player, chapter.Id))) chapters.Push(player, chapter.Id);
    }

    private int LastLevelOf(int chapter) =>
        Realm.Feature<Chapters>().LevelsOf(chapter) is [.., var last] ? last : throw new Refusal("there is no such chapter");

    private static int Number(string text) =>
        int.TryParse(text, out var number) && number >= 0 ? number : throw new Refusal("not a number");
}
