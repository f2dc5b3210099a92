namespace Lantern.Game.Features.Competition;

/// <summary>How boards and ladders show a player, be it a person or a robot.</summary>
public static class Contenders
{
    /// <summary>The picture of a portrait's number in "hero_smallicon_Common".</summary>
    public static string Portrait(int number) => PersonalInfo.Portraits.ElementAtOrDefault(number) ?? PersonalInfo.Portraits[0];

    public static string Name(string name) => ArenaModelVo.Instance.RivalName(name);

    public static string Level(object level) => $"Lv {level}";

    /// <summary>Shows a name on paper. The player's own has another colour than the rest.</summary>
    public static void ShowName(Label label, string name, object? roleId) =>
        (label.Text, label.Color) = (Name(name), RoleChecks.IsMyId(roleId) ? colour.IsMine : colour.IsOther);

    public static void ShowArmy(Grid row, IEnumerable<QueueInfo> units) =>
        Fill<ChatHeroItem, QueueInfo>(row, ChatHeroItem.Card, units.Where(unit => unit.Row != null), (card, unit) => card.Init(unit));

    /// <summary>Replaces the children of a grid with one copy of a template for each entry.</summary>
    public static void Fill<TItem, TEntry>(Grid grid, string template, IEnumerable<TEntry> entries, Action<TItem, TEntry> show)
        where TItem : Component
    {
        foreach (var old in grid.Node.Children) old.Destroy();
        foreach (var entry in entries) show(GoodsLook.Make<TItem>(template, grid.Node), entry);
        grid.LayOut();
    }
}
