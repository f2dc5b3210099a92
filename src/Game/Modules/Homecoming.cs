namespace Lantern.Game.Modules;

/// <summary>
/// What opens when the player is back in the city after a fight. The code that starts the fight sets it; otherwise just the city opens. It
/// opens once, and is dropped when the login ends.
/// </summary>
public static class Homecoming
{
    [Lasts(One.Login)] private static Action? _opening, _cover;

    /// <summary>Something will open when the player is back in the city.</summary>
    public static bool IsSet => _opening != null;

    /// <summary>Something opens as soon as the stage is left, so no loading page is needed.</summary>
    public static bool IsCovered => _cover != null;

    /// <summary>Sets what opens in the city, in place of what was set before.</summary>
    public static void Then(Action? opening) => _opening = opening;

    /// <summary>Adds something that opens after, and above, what was set before.</summary>
    public static void Also(Action opening) => _opening += opening;

    /// <summary>Sets what opens as soon as the stage is left, while the city is still being made behind it.</summary>
    public static void Cover(Action? cover) => _cover = cover;

    /// <summary>The stage has been left.</summary>
    public static void Depart() => Take(ref _cover);

    /// <summary>The city has opened.</summary>
    public static void Arrive() => Take(ref _opening);

    // Cleared before it runs, as it may set the next one.
    private static void Take(ref Action? due)
    {
        var now = due;
        due = null;
        if (now == null) return;
        Stage.Current.KeepPicture();
        now();
    }
}
