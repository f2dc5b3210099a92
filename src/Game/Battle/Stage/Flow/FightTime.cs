namespace Lantern.Game.Battle.Stage;

/// <summary>Stops a level's fight, and its music, for as long as anybody holds it. An owner releases it before it is gone.</summary>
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

    /// <summary>The scale of the game's clock while the fight runs. While it is held, the one with which it will go on.</summary>
    public static float Scale => Now.Scale > 0 ? Now.Scale : Integral.preTimeScale;

    /// <summary>
    /// How many times as fast as usual the fight runs. The beat keeps its tempo, so the army carries out each command as many times, and
    /// what asks for one lasts and waits as many times as long: the same drums win the same fight.
    /// </summary>
    public static float Speed => Math.Max(Scale, 1);

    /// <summary>The game seconds for which words must stay to be read for so many real ones, at whatever speed the fight runs.</summary>
    public static float ToRead(float seconds) => seconds * Speed;

    /// <summary>The seconds of the last frame for words that move: a faster fight does not make them faster.</summary>
    public static float ReadingStep => Now.GameStep / Speed;

    /// <summary>Whether what is noted in every frame still holds. At triple speed a slow frame is a long time.</summary>
    public static bool StillHolds(float notedAt) => Now.Game - notedAt < Math.Max(0.25f, 1.5f * Now.GameStep);

    /// <summary>Whether others than this owner hold the fight too; as a rule, that is the pause menu.</summary>
    public static bool IsHeldByOthers(object owner) => Holders.Any(other => other != owner);

    /// <summary>Whether the player can follow what this owner shows: nothing else holds the fight, and the player is there.</summary>
    public static bool IsFollowed(object owner) => !Engine.Stage.Current.IsUnattended && !IsHeldByOthers(owner);
}
