namespace Lantern.Game.BattleUi;

/// <summary>What a lost fight says about the drumming.</summary>
/// <param name="Seconds">How long it took.</param>
/// <param name="Commands">How many commands were completed.</param>
/// <param name="Marches">How many of them were marches; the others likewise.</param>
public sealed record FightReview(float Seconds, int Commands, int Marches, int Breaks, int Dodges)
{
    private const int TooSlow = 170100, OnGuard = 170101, GreatBlow = 170102, Silent = 170103, March = 170104;

    // A command and its answer take two seconds, a great blow comes every eleven, and a broken guard is back after six.
    private const float Bar = 2, BetweenGreatBlows = 11, BetweenBreaks = 15;
    private const float Diligent = 0.7f, Enough = 0.5f;
    private const int FewMarches = 8;

    public static FightReview? OfTheLast() => GameData.pianoController?.mInputDataCount is { } drums && FightManager.Current is { } fight
        ? new FightReview(fight.elapsedTime, drums.MCorrectCount, drums.MMoveCount, drums.MPofangCount, drums.MDodgeCount)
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
