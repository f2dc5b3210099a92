namespace Lantern.Game.Features.Guild;

/// <summary>What the guild's screens share.</summary>
public static class GuildScreens
{
    public static void Show(this LoopPool list, System.Collections.IList items)
    {
        list.SetList(items);
        list.ReSet();
    }

    /// <summary>Asks again for what a page shows. Often nothing has changed, so a tip shows that the tap was noticed.</summary>
    public static void Refresh(string request, object? payload = null)
    {
        Raise(request, payload);
        DisplayLanguage.Tip("再看看有没有新的。", "Looking for anything new.");
    }

    public static void Raise(string name, object? payload = null) => DispatchMethod.dispatchEvent(name, payload);

    /// <summary>So many of an item, in words.</summary>
    public static string Name(int item, int count) =>
        $"{typeof(GuildScreens).GetText(ConfigManager.Instance.GetItemDBNodeByID(item)?.nameID ?? 0)} × {count}";

    /// <summary>Opens the template that is named like the screen's class.</summary>
    public static void Open<T>(object? data = null) where T : UIBaseView => UIManager.Instance.OpenPanel(typeof(T).Name + "@01", data);
}
