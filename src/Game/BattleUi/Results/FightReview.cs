namespace Lantern.Game.BattleUi;

/// <summary>What a lost fight says about the drumming.</summary>
/// <param name="Seconds">How long it took.</param>
/// <param name="Commands">How many commands were completed.</param>
/// <param name="Marches">How many of them were marches; the others likewise.</param>
/// <param name="Taps">How many taps a command took.</param>
public sealed record FightReview(float Seconds, int Commands, int Marches, int Breaks, int Dodges, int Taps = 1)
{
    private const int TooSlow = 170100, OnGuard = 170101, GreatBlow = 170102, Silent = 170103, March = 170104;

    // A command and its answer take two seconds, and longer on two drums. A great blow comes every eleven, and a broken guard is back after six.
    private const float QuickBar = 2, DrummedBar = 3.5f, BetweenGreatBlows = 11, BetweenBreaks = 15;
    private const float Diligent = 0.7f, Enough = 0.5f;
    private const int FewMarches = 5;

    private float Bar => Taps == PianoInputVo.DrumTaps ? DrummedBar : QuickBar;

    /// <summary>Null where the player has left the drums to themselves.</summary>
    public static FightReview? OfTheLast() =>
        GameData.pianoController?.mInputDataCount is { HasAutomatic: false } drums && FightManager.Current is { } fight
            ? new FightReview(fight.elapsedTime, drums.MCorrectCount, drums.MMoveCount, drums.MPofangCount, drums.MDodgeCount, PianoInputVo.keyCount)
            : null;

    /// <summary>Whether the fight has lacked what that advice names; null for texts that name nothing of the kind.</summary>
    public bool? Shows(int advice) => advice switch
    {
        TooSlow or Silent => Commands < Diligent * Seconds / Bar,
        OnGuard => Breaks < Enough * Seconds / BetweenBreaks,
        GreatBlow => Dodges < Enough * MathF.Floor(Seconds / BetweenGreatBlows),
        March => Marches < FewMarches,
        _ => null,
    };
}
