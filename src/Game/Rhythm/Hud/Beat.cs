namespace Lantern.Game.Rhythm;

/// <summary>The music's beat as the HUD shows it.</summary>
public static class Beat
{
    // Seconds that the mixer and the frames add to the device's delay.
    private const float SecondsToMix = 0.03f;

    // A beat is offered only if a tap a little before it would already be taken.
    private const float Margin = 0.22f;

    /// <summary>Beats since the music's first, with the fraction.</summary>
    public static float Count => (KesuSound.getInstance?.getPlayBGTime(isFlush: false) ?? 0) / PianoInputController.intervalTime;

    /// <summary>0 on the beat, nearly 1 just before the next.</summary>
    public static float Phase => Count - MathF.Floor(Count);

    /// <summary>The seconds by which a sound must be asked for ahead of its beat. Without a device it needs none.</summary>
    public static float SoundLead => Speaker.Delay > 0 ? Speaker.Delay + SecondsToMix + Math.Max(KesuSound.Latency, 0) : 0;

    /// <summary>Whether a tap can reach the army at all: the battle runs, and nothing lies over it.</summary>
    public static bool IsPlaying =>
        Now.Scale > 0 && GameData.pianoController is { mBGameOver: false }
        && (Combat.IsRelayed
            ? FightManager.Current is { endTimer: > 0 }
            : FightManager.Current is { isFighting: true, isExtraPause: false } && !StoryVo.Instance.IsAboutToOpen);

    /// <summary>Whether the moment so many beats from now is the player's; otherwise the army is still answering.</summary>
    public static bool IsPlayers(float beatsAhead) =>
        PianoInputController.MusicClock() + beatsAhead * PianoInputController.intervalTime - Margin >= BattleUIModel.InputOpensAt;
}
