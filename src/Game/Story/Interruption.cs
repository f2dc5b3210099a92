namespace Lantern.Game.Story;

/// <summary>Decides when a conversation or a lesson may stop a running fight. Whatever has to wait asks again in the next frames.</summary>
public static class Interruption
{
    /// <summary>So long the player drums between two of them, at any speed of the fight.</summary>
    private const float SecondsApart = 8;

    /// <summary>So long after its drum roll an ultimate's last blows have landed.</summary>
    private const float UltimateLands = 4;

    [Lasts(One.Fight)] private static float _freeAt = float.MinValue;

    /// <summary>
    /// Not during an ultimate, nor while a great blow is announced or somebody asks for a command, nor soon after another interruption.
    /// </summary>
    public static bool IsPossible => IsBeforeTheDrums || (IsApart && !TwoDrums.IsUltimate && !Prompter.IsAsking);

    private static bool IsBeforeTheDrums => FightManager.Current is not { isFighting: true } || StoryVo.IsBeforeTheFirstBeat;

    private static bool IsApart => Now.Game >= _freeAt;

    /// <summary>
    /// The same for one that must come in this fight, and therefore asks in every frame: a request that nobody answers gives way to it.
    /// </summary>
    public static bool MayBegin(object speaker) => IsBeforeTheDrums || (IsApart && Prompter.Ask(speaker));

    /// <summary>Holds the fight and the game's clock for this owner, who releases them with <see cref="FightTime.Release"/>.</summary>
    public static void Begin(object owner)
    {
        _freeAt = Now.Game + FightTime.ToRead(SecondsApart);
        FightTime.Hold(owner);
    }

    /// <summary>An ultimate's drum roll is over, and its blows fall.</summary>
    public static void OnUltimateDrummed() => _freeAt = Math.Max(_freeAt, Now.Game + FightTime.ToRead(UltimateLands));
}
