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
            case ["setMaxLevelID", var chapter, var level, ..]: WinAllBefore(request.Player, Number(chapter), Number(level)); break;
            default: throw new Refusal("unknown shell command");
        }
    }

    private void Give(Player player, int itemId, int count)
    {
        var item = Tables.Row("items", itemId) ?? throw new Refusal($"there is no item {itemId}");
        var isCurrency = itemId is Currency.Gold or Currency.Diamonds or Currency.ArenaCoins or Currency.Experience or Currency.Stamina;
        Refusal.Unless(isCurrency || count / Math.Max(item.Int("maxStackCount"), 1) <= MostStacks, "too many stacks");
        player.Bag.Add(itemId, count);
    }

    private void SetLevel(Player player, int level) =>
        (player.Profile.Level, player.Profile.Experience) = (Math.Clamp(level, 1, Tables.Rows("player_levels").Max(row => row.Id)), 0);

    private void WinAllBefore(Player player, int chapterId, int levelId)
    {
        var chapters = Realm.Feature<Chapters>();
        Refusal.Unless(chapters.LevelsOf(chapterId).Contains(levelId), "the chapter has no such level");
        var mode = Tables.Row("chapters", chapterId)!.Int("mode");
        foreach (var chapter in Tables.Rows("chapters").Where(chapter => chapter.Int("mode") == mode && chapter.Id <= chapterId))
        {
            foreach (var level in chapter.Ints("levelId").TakeWhile(level => level != levelId))
                player.State<CampaignState>().Levels.TryAdd(level, new LevelRecord { Won = true });
            chapters.Push(player, chapter.Id);
        }
    }

    private static int Number(string text) =>
        int.TryParse(text, out var number) && number >= 0 ? number : throw new Refusal("not a number");
}
