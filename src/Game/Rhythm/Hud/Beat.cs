namespace Lantern.Game.Rhythm;

/// <summary>The music's beat as the HUD shows it.</summary>
public static class Beat
{
    // A beat is offered only if a tap a little before it would already be taken.
    private const float Margin = 0.22f;

    /// <summary>Beats since the music's first, with the fraction.</summary>
    public static float Count => (KesuSound.getInstance?.getPlayBGTime(isFlush: false) ?? 0) / PianoInputController.intervalTime;

    /// <summary>0 on the beat, nearly 1 just before the next.</summary>
    public static float Phase => Count - MathF.Floor(Count);

    /// <summary>Whether a tap can reach the army at all: the battle runs, and nothing lies over it.</summary>
    public static bool IsPlaying =>
        Now.Scale > 0 && GameData.pianoController is { mBGameOver: false }
        && (Combat.IsRelayed
            ? FightManager.Current is { endTimer: > 0 }
            : FightManager.Current is { isFighting: true, isExtraPause: false });

    /// <summary>Whether the moment so many beats from now is the player's; otherwise the army is still answering.</summary>
    public static bool IsPlayers(float beatsAhead) =>
        Now.Game + PianoInputController.InGameTime(beatsAhead * PianoInputController.intervalTime - Margin) >= BattleUIModel.InputOpensAt;
}
