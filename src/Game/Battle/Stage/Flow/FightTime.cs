namespace Lantern.Game.Battle.Stage;

/// <summary>A level's fight stands still, and its music with it, while anybody holds it. Who holds it lets go at the latest when he goes.</summary>
public static class FightTime
{
    [Lasts(One.Fight)] private static readonly HashSet<object> Holders = [];

    public static void Hold(object owner)
    {
        if (FightManager.Current is { isFighting: true } && Holders.Add(owner) && Holders.Count == 1)
            DispatchMethod.dispatchEvent(StoryEvents.PAUSETIME, true);
    }

    public static void Release(object owner)
    {
        if (Holders.Remove(owner) && Holders.Count == 0) DispatchMethod.dispatchEvent(StoryEvents.PAUSETIME, false);
    }

    /// <summary>It would stand still without this owner, too: as a rule, the pause menu is open.</summary>
    public static bool IsHeldByOthers(object owner) => Holders.Any(other => other != owner);

    /// <summary>The player has the time to follow what this owner shows: nothing else holds the fight, and he is at the window.</summary>
    public static bool IsFollowed(object owner) => !Engine.Stage.Current.IsUnattended && !IsHeldByOthers(owner);
}
