namespace Lantern.Game.BattleUi;

/// <summary>What a lost fight says about the drumming and the army.</summary>
/// <param name="Seconds">How long it took.</param>
/// <param name="Commands">How many commands were completed.</param>
/// <param name="Attacks">How many of them were attacks; the others likewise.</param>
/// <param name="Ultimates">How many ultimates were drummed. Each takes two bars more than a command.</param>
/// <param name="Taps">How many taps a command took.</param>
/// <param name="IsAutomatic">The automatic fight has drummed a part of it, which brings no fever.</param>
/// <param name="BadTaps">How many taps were off the beat.</param>
/// <param name="ArmyShare">The average level of the army without the drummer, divided by the level of the foes.</param>
/// <param name="Speed">How many seconds of the fight pass in one second of the beat: 2 at double speed.</param>
/// <param name="StaleAttacks">How many attacks were at least the third in a row: foes see those coming.</param>
/// <param name="InFront">The share of the drummer's damage from blows at the front unit, if somebody else could have stood there.</param>
/// <param name="AtTheBack">The same for blows at the last unit.</param>
/// <param name="Unhurt">The share of its life that the army has kept.</param>
/// <param name="Helpers">How many units of the army shield or heal instead of striking.</param>
/// <param name="CanTrain">The player has soldiers to train, and with them equipment.</param>
/// <param name="StoodAlone">Time ran out, and for a good part of it the army stood about on an empty road.</param>
/// <param name="HasFreePlace">Somebody on the bench could have come along.</param>
/// <param name="StrayTaps">How many taps on the beat belonged to no command.</param>
/// <param name="HasUltimate">The ultimate was ready at the end.</param>
/// <param name="NeverAnswered">A foe or a riddle has long asked for a command, or for a rest, in vain.</param>
public sealed record FightReview(
    float Seconds, int Commands, int Attacks, int Marches, int Breaks, int Dodges, int Defends,
    int Ultimates = 0, int Taps = 1, bool IsAutomatic = false,
    int BadTaps = 0, float ArmyShare = 1, float Speed = 1, int StaleAttacks = 0,
    float InFront = 0, float AtTheBack = 0, float Unhurt = 0, int Helpers = 0,
    bool CanTrain = true, bool StoodAlone = false, bool HasFreePlace = false, int StrayTaps = 0, bool HasUltimate = false,
    bool NeverAnswered = false)
{
    private const int TooSlow = 170100, OnGuard = 170101, GreatBlow = 170102, Silent = 170103, March = 170104;
    private const int FewAttacks = 170105, OnlyAttacks = 170106, FewDefends = 170107, Automatic = 170108, WeakArmy = 170109;
    private const int TimeRanOut = 170110, DrummerFell = 170111, OffBeat = 170113;
    private const int Shields = 2, Heals = 4;           // vocations
    private const int StandsInFront = 170115, StandsLast = 170116, TooFewStrike = 170117, FreePlace = 170119, NoCommand = 170121;
    private const int Faster = 170122, TimeRanOutOnTheBeat = 170123, UnusedUltimate = 170124;
    private const int WhatBeatsWhat = 10101, BlowsAnswered = 10010;

    // In seconds: a command with its answer takes 2, and longer on two drums; a great blow comes every 11; a broken guard is back after 6,
    // and one break every 15 is expected.
    private const float QuickBar = 2, DrummedBar = 3.5f, BetweenGreatBlows = 11, BetweenBreaks = 15;
    private const float Diligent = 0.7f, Enough = 0.5f, Frantic = 2;
    private const int UltimateBars = 2;
    private const float Hurried = 1.25f;        // a good part of the fight at double speed
    private const float LeastAttacks = 0.35f, MostAttacks = 0.85f, MostStale = 0.3f, LeastDefends = 0.1f;
    private const int FewMarches = 4;           // the shortest road takes so many
    private const float WeakShare = 0.6f;

    // Advice on the line-up needs an army of a fair level and some drumming; advice on who stands where also a fight that was lost early.
    private const float Begun = 10, Young = 45, MostWounds = 0.5f, HardlyHurt = 0.8f, Heard = 0.25f, LongAlone = 0.25f;

    /// <summary>Whether the level has been lost and the stage still shows it.</summary>
    public static bool IsLost => PVEManager.Instance.isPveGameOver && !PVEObjectsManager.Instance.isPassThisPVE;

    /// <summary>The text that says how it was lost.</summary>
    public static int WhyLost => CombatStatisticsVo.Instance.IsTimeOut ? TimeRanOut : DrummerFell;

    /// <summary>
    /// The share of their life that the foes have kept, or the one whose fall would have won; 1 where more of them were still to come.
    /// </summary>
    public static float FoesLife
    {
        get
        {
            if (FightManager.Current is not { CurLevelDBNode: { walkIn: "" } level } fight
                || !level.modeList.ContainsKey((int)PveWinType.FoeDied)) return 1;
            if (fight.foesLifeAtTimeOut is { } kept) return kept;
            var foes = fight.Target is { } target ? [target] : fight.enemys;
            var lives = foes.Select(foe => foe.Unit()?.foeData?.attribute_FoeData).OfType<FoeAttributeData>().ToList();
            var most = lives.Sum(life => life.maxLife);
            return most > 0 ? lives.Sum(life => life.foeAttribute.Hp) / most : 1;
        }
    }

    private float Bar => Taps == PianoInputVo.DrumTaps ? DrummedBar : QuickBar;
    private float Bars => Seconds / Speed / Bar - UltimateBars * Ultimates;

    /// <summary>The text that says how it was lost, and if the time was to blame, that the drums weren't.</summary>
    public int HowLost => WhyLost == TimeRanOut && KeepsTheBeat && !IsFrantic && !IsAutomatic ? TimeRanOutOnTheBeat : WhyLost;

    private bool KeepsTheBeat => Commands >= Diligent * Bars;

    /// <summary>The player taps without pause.</summary>
    private bool IsFrantic => BadTaps > Frantic * Bars;

    private bool IsStale => StaleAttacks > MostStale * Commands;

    /// <summary>How long so many quick bars would take at single speed: fewer bars leave room for fewer commands of each kind.</summary>
    private float QuickSeconds => Seconds / Speed * QuickBar / Bar;

    public static FightReview? OfTheLast()
    {
        if (GameData.pianoController?.mInputDataCount is not { } drums || FightManager.Current is not { } fight) return null;
        var others = fight.mys.FindAll(own => own.mEntity is SoldierEntity);
        return new FightReview(
            fight.elapsedTime, drums.MCorrectCount, drums.MAttackCount, drums.MMoveCount, drums.MPofangCount, drums.MDodgeCount,
            drums.MDefenseCount, drums.mDazhaoUseCount, PianoInputVo.keyCount, drums.HasAutomatic, drums.MBadCount, ShareOfTheArmy(fight),
            drums.DrummedSeconds > 0 ? fight.elapsedTime / drums.DrummedSeconds : 1, drums.StaleAttackCount,
            WoundsOf(SkillEnum.TargetLockedMode.FrontRow), WoundsOf(SkillEnum.TargetLockedMode.BackRow), fight.ArmysLife,
            fight.mys.Count(own => own.monsterDBNode?.vocationType is Shields or Heals),
            !LockFunction.Instance.IsLock(ModuleType.MercenaryModule),
            WhyLost == TimeRanOut && fight.secondsAlone > LongAlone * fight.elapsedTime,
            fight.CurLevelDBNode is { squadId: 0 } level && BattleConfig.HasFreePlace(level), StrayTapsOf(drums),
            BattleUISkillCombo.IsUltimateReady, Asks.IsIgnored);

        // A drummer without soldiers has nobody to change places with.
        float WoundsOf(SkillEnum.TargetLockedMode aim) =>
            others.Count > 0 && fight.drummersWounds.Values.Sum() is > 0 and var all
                ? fight.drummersWounds.GetValueOrDefault(aim) / all : 0;
    }

    /// <summary>Says what has decided a fight against another army.</summary>
    public static void Explain(Label label, bool isWon, List<QueueInfo> own, List<QueueInfo> rivals)
    {
        var advice = isWon ? 0 : AdviceAgainst(own, rivals);
        if (advice > 0) DrumAdvice.Show(label, advice);
        if (RobotCall.Blows is { All: > 0 } blows && advice is 0 or WhatBeatsWhat)
            label.Text = $"{label.GetText(BlowsAnswered, 0, blows.Answered, blows.All)} {label.Text}".TrimEnd();
    }

    /// <summary>
    /// The text that would help after a lost fight against another army: the first piece of advice that the fight confirms, else the rule
    /// by which commands beat each other.
    /// </summary>
    private static int AdviceAgainst(List<QueueInfo> own, List<QueueInfo> rivals)
    {
        if (GameData.pianoController?.mInputDataCount is not { DrummedSeconds: > Begun } drums) return WhatBeatsWhat;
        var share = own.Count > 0 && rivals.Count > 0
            ? own.Average(unit => unit.level) / Math.Max(rivals.Average(unit => unit.level), 1) : 1;
        var review = new FightReview(
            drums.DrummedSeconds, drums.MCorrectCount, drums.MAttackCount, drums.MMoveCount, drums.MPofangCount, drums.MDodgeCount,
            drums.MDefenseCount, drums.mDazhaoUseCount, PianoInputVo.keyCount, drums.HasAutomatic, drums.MBadCount, (float)share,
            CanTrain: !LockFunction.Instance.IsLock(ModuleType.MercenaryModule), HasFreePlace: BattleConfig.HasFreePlace(null),
            StrayTaps: StrayTapsOf(drums));
        int[] advice = [Automatic, OffBeat, NoCommand, Silent, FreePlace, WeakArmy];
        return advice.FirstOrDefault(text => review.Shows(text) == true, WhatBeatsWhat);
    }

    /// <summary>Whether a piece of advice is about keeping the beat, and not about what to drum or who strikes.</summary>
    public static bool IsOnTheBeat(int advice) => advice is TooSlow or Silent or Automatic or Faster or OffBeat or NoCommand;

    /// <summary>Whether the fight confirms a piece of advice; null if it says nothing about it.</summary>
    public bool? Shows(int advice) => advice switch
    {
        // On an empty road only a march would have helped.
        UnusedUltimate or Faster or FreePlace or TooFewStrike or TooSlow or WeakArmy when StoodAlone => false,

        // Whoever has hardly drummed needs other advice first.
        UnusedUltimate => HasUltimate && Ultimates == 0 && !IsAutomatic && !IsFrantic && Commands >= Heard * Bars,
        Automatic => IsAutomatic,
        Faster => Speed > Hurried && Commands > 0,
        OffBeat or NoCommand or (>= TooSlow and <= WeakArmy) when IsAutomatic => false,
        StandsInFront or StandsLast or TooFewStrike when Commands < Heard * Bars || ArmyShare < WeakShare || IsFrantic => false,

        // Whoever keeps the beat needs the command that he leaves out, and no other line-up: one that saves him, or a Break.
        StandsInFront or StandsLast when KeepsTheBeat && Dodges + Defends < LeastDefends * Commands => false,
        TooFewStrike when KeepsTheBeat && Shows(OnGuard) == true => false,

        // One more friend doesn't win for somebody who never strikes, or only hammers at the drums.
        FreePlace => HasFreePlace && !IsFrantic && Attacks + Breaks > 0 && Commands >= Heard * Bars,
        StandsInFront => Seconds < Young && InFront > MostWounds,
        StandsLast => Seconds < Young && AtTheBack > MostWounds,
        // The helpers are not to blame for commands that hurt nobody.
        TooFewStrike => Unhurt > HardlyHurt && Helpers > 0 && !IsStale && Shows(FewAttacks) == false,

        // In most bars without a command there was a tap off the beat.
        OffBeat => IsFrantic || !KeepsTheBeat && BadTaps > Enough * (Bars - Commands),
        NoCommand => Taps == PianoInputVo.DrumTaps && !KeepsTheBeat && StrayTaps > Enough * Taps * (Bars - Commands),
        TooSlow => !KeepsTheBeat,
        Silent => Commands < Enough * Bars,
        FewAttacks => Attacks + Breaks < LeastAttacks * (Commands - Marches),
        OnlyAttacks => Attacks > MostAttacks * Commands || IsStale,
        FewDefends => Defends < LeastDefends * Commands,
        OnGuard => Breaks < Enough * QuickSeconds / BetweenBreaks,
        GreatBlow => Dodges < Enough * MathF.Floor(QuickSeconds / BetweenGreatBlows),
        March => StoodAlone || Marches < FewMarches,
        WeakArmy when !CanTrain => false,
        WeakArmy => ArmyShare < WeakShare ? true : null,
        _ => null,
    };

    private static int StrayTapsOf(InputDataCount drums) =>
        drums.MInputCount - drums.MBadCount - PianoInputVo.keyCount * drums.MCorrectCount;

    private static float ShareOfTheArmy(Fight fight)
    {
        var levels = fight.mys.Where(own => !own.IsPlayerUnit)
            .Select(own => own.mEntity?.getLevel() ?? 0).Where(level => level > 0).ToList();
        return levels.Count > 0 && fight.CurLevelDBNode is { level: > 0 } stage ? (float)levels.Average() / LevelTexts.FoeLevel(stage) : 1;
    }
}
