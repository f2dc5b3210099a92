namespace Lantern.Game.Battle.Skills;

/// <summary>
/// On two drums a command takes seven beats in place of four. So what they call for strikes harder and lasts longer there, and as long as they
/// sound the foes strike more softly and think longer about a great blow: both ways to play win the same levels.
/// </summary>
internal static class TwoDrums
{
    private const float OwnBlow = 2.25f, OwnGift = 2, FoesBlow = 0.6f, GreatBlowsApart = 1.75f;

    /// <summary>Two commands, and a little more: whoever lets that pass has stopped drumming.</summary>
    private const float SoundForSeconds = 8;

    /// <summary>The seconds after a command, while the army answers it, in which a sign comes early enough for the next one.</summary>
    private const float SignsFrom = 0.8f, SignsUntil = 1.3f;

    /// <summary>The seconds of a command and its answer.</summary>
    public static float Bar => PianoInputVo.OneButton ? 2 : 3.5f;

    public static float TimeBetweenGreatBlows => Sound ? GreatBlowsApart : 1;

    /// <summary>How many times as long a card takes until its next cast.</summary>
    public static float TimeBetweenCasts(MySkillBase? skill) => skill is { CanBeDodged: true } ? TimeBetweenGreatBlows : 1;

    /// <summary>
    /// A sign that shows now can be answered in time. Whoever sees it amid four taps would first have to end those, and then drum four more;
    /// and nobody can while he drums an ultimate.
    /// </summary>
    public static bool LeaveTimeForASign =>
        GameData.pianoController is not { mBDaZhaoInputState: true } && (!Sound || SinceCommand is > SignsFrom and < SignsUntil);

    private static bool Sound => !PianoInputVo.OneButton && SinceCommand < SoundForSeconds;

    private static float SinceCommand => GameData.pianoController is { } drums ? Now.Game - drums.theSameActionTime : float.PositiveInfinity;

    public static float WeightOfBlow(FoeControl attacker, MySkillBase? skill) =>
        !Sound ? 1 : attacker.role is not { IsOwnSide: true } ? FoesBlow : IsCalledFor(skill) ? OwnBlow : 1;

    public static float LengthOfGift(MySkillBase? skill) => Sound && skill?.mRole is { IsOwnSide: true } && IsCalledFor(skill) ? OwnGift : 1;

    // Cards come by themselves, and rest in between.
    private static bool IsCalledFor(MySkillBase? skill) => skill?.mSkillDBNode is
    {
        skillCD: 0,
        SkillType: (int)SkillEnum.SkillType.ActiveSkills or (int)SkillEnum.SkillType.PofanSkill or (int)SkillEnum.SkillType.DefendSkill
            or (int)SkillEnum.SkillType.ChangeSkill,
    };
}
