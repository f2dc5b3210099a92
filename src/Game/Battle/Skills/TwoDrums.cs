namespace Lantern.Game.Battle.Skills;

/// <summary>
/// On two drums a command takes seven beats, not four. To make up for that, commanded blows are stronger and commanded buffs last longer,
/// and while the player drums, foes strike more weakly and less often with great blows. So all ways to play win the same levels: if a pad
/// is struck four times for a command, the same holds, and if it is struck twice, a third of it.
/// </summary>
internal static class TwoDrums
{
    private const float OwnBlow = 2.25f, OwnGift = 2, FoesBlow = 0.6f, GreatBlowsApart = 1.75f;

    /// <summary>Two commands and a little more: without a command for that long, the player has stopped drumming.</summary>
    private const float SoundForSeconds = 8, FirstBars = 4, Undrummed = 2;

    /// <summary>After an ultimate's command, the drums only take the next one when its taps are over.</summary>
    private const float UltimateSeconds = 5;

    /// <summary>The seconds after a command between which a warning sign leaves the time to answer it with the next command.</summary>
    private const float SignsFrom = 0.8f, SignsUntil = 1.3f;

    /// <summary>The next command begins two seconds after the last tap of the one before: a later sign is not seen in time.</summary>
    private const float LastSign = 1.5f;

    /// <summary>
    /// The seconds after a command within which a question is read before the next one, and after the end of a bar that was missed.
    /// </summary>
    private const float ReadableUntil = 1, MissedAfter = 0.5f;

    /// <summary>The game seconds of a command and its answer. A faster fight does not hurry the drums.</summary>
    public static float Bar => PianoInputController.InGameTime(BarSeconds);

    public static float TimeBetweenGreatBlows => TimeToAnswer * GreatBlowGaps.Share * (Sound ? float.Lerp(1, GreatBlowsApart, Effort) : 1);

    /// <summary>
    /// How many times as long a sign stays in a faster fight, and the next one waits: the player can answer it, and has to answer as few as
    /// ever. While the drums rest, or play by themselves, nobody answers, and watching must not be easier in a faster fight.
    /// </summary>
    public static float TimeToAnswer => IsDrummed ? FightTime.Speed : 1;

    /// <summary>
    /// How many times as long a card takes until its next cast. Against captains and bosses ours wait for the drums: a rare partner would
    /// beat the first of them alone.
    /// </summary>
    public static float TimeBetweenCasts(MySkillBase? skill) => skill is { CanBeDodged: true } ? TimeBetweenGreatBlows
        : skill?.mRole is { IsOwnSide: true } && HasStopped && FightManager.Current?.Target != null ? Undrummed : 1;

    /// <summary>
    /// Whether a sign that shows now can be answered in time. In the middle of a command the player would first have to finish its four
    /// taps and then drum four more, and during an ultimate no other command is possible.
    /// </summary>
    public static bool LeaveTimeForASign => LeaveTime(SignsUntil);

    /// <summary>The same for a sign that was to come a little after its blow's beginning.</summary>
    public static bool LeaveTimeForThisSign => LeaveTime(LastSign);

    /// <summary>
    /// Whether a request that shows now is read before the next command, which would be a wrong answer: while the army carries out the last
    /// one, or when the player has missed a bar.
    /// </summary>
    public static bool LeaveTimeToRead => !IsUltimate && GameData.pianoController is not { NeedsMoreTaps: true }
        && (SinceCommand < ReadableUntil || SinceCommand > BarSeconds + MissedAfter);

    /// <summary>From the ultimate's command on, though its window opens a little later, until the player commands again.</summary>
    public static bool IsUltimate => GameData.pianoController is { mBDaZhaoInputState: true }
        || (GameData.pianoController is { theSameAction: CommondActionType.DaZhao } && SinceCommand < ReadableUntil);

    private static bool LeaveTime(float until) => !IsUltimate && (!Sound || (SinceCommand > SignsFrom && SinceCommand < until));

    private static float BarSeconds => float.Lerp(2, 3.5f, Effort);

    // From 0 for a single tap to 1 for four.
    private static float Effort => PianoInputVo.OneButton ? (PianoInputVo.keyCount - 1) / (PianoInputVo.DrumTaps - 1f) : 1;

    private static bool Sound => Effort > 0
        && SinceCommand < SoundForSeconds + (GameData.pianoController?.Latest == CommondActionType.DaZhao ? UltimateSeconds : 0);

    // Nobody has stopped before the first bars are over.
    private static bool HasStopped =>
        SinceCommand >= SoundForSeconds && GameData.pianoController is { mInputDataCount.DrummedSeconds: >= FirstBars };

    private static bool IsDrummed => GameData.pianoController is { mIsAutoFight: false } && !HasStopped;

    // In seconds of the music.
    private static float SinceCommand => GameData.pianoController is { } drums
        ? (Now.Game - drums.theSameActionTime) / PianoInputController.InGameTime(1) : float.PositiveInfinity;

    public static float WeightOfBlow(FoeControl attacker, MySkillBase? skill) =>
        !Sound ? 1 : float.Lerp(1, attacker.role is not { IsOwnSide: true } ? FoesBlow : IsCalledFor(skill) ? OwnBlow : 1, Effort);

    public static float LengthOfGift(MySkillBase? skill) =>
        Sound && skill?.mRole is { IsOwnSide: true } && IsCalledFor(skill) ? float.Lerp(1, OwnGift, Effort) : 1;

    // Cards cast by themselves and have a cooldown.
    public static bool IsCalledFor(MySkillBase? skill) => skill?.mSkillDBNode is
    {
        skillCD: 0,
        SkillType: (int)SkillEnum.SkillType.ActiveSkills or (int)SkillEnum.SkillType.PofanSkill or (int)SkillEnum.SkillType.DefendSkill
            or (int)SkillEnum.SkillType.ChangeSkill,
    };
}
