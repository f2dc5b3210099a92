namespace Lantern.Game.Modules;

/// <summary>
/// What opens when the player is back in the city. Whoever starts a fight says it once, or nobody, and then it is the city itself. It
/// opens once, and never for the next player.
/// </summary>
public static class Homecoming
{
    [Lasts(One.Login)] private static Action? _opening, _cover;

    /// <summary>The way leads further than to the city.</summary>
    public static bool IsSet => _opening != null;

    /// <summary>Something opens as soon as the stage is left, so no loading page is needed.</summary>
    public static bool IsCovered => _cover != null;

    /// <summary>Takes the place of what has been said before.</summary>
    public static void Then(Action? opening) => _opening = opening;

    /// <summary>Opens over what has been said before.</summary>
    public static void Also(Action opening) => _opening += opening;

    /// <summary>Opens while the city is still being made behind it.</summary>
    public static void Cover(Action? cover) => _cover = cover;

    /// <summary>The stage has been left.</summary>
    public static void Depart() => Take(ref _cover);

    /// <summary>The city has opened.</summary>
    public static void Arrive() => Take(ref _opening);

    // Forgotten before it runs: it may itself begin something.
    private static void Take(ref Action? due)
    {
        var now = due;
        due = null;
        if (now == null) return;
        Stage.Current.KeepPicture();
        now();
    }
}
