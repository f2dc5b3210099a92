namespace Lantern.Game.BattleUi;

/// <summary>Says in the strip over the stage what the drums lack while they bring little: beat, command, combo, blow or Break.</summary>
public class DrumsInVain : Component
{
    private const float EverySeconds = 0.5f, MostSilence = 14;
    private const int MostCommandsWithoutABlow = 6, MostCommandsWithoutABreak = 8;

    // A good tap makes up for two that were off.
    private const int TooManyMisses = 6, MostMisses = 14, GoodTap = 2;

    // Less than this is what rounding leaves of a buff that has ended.
    private const float LeastGuard = 0.01f;

    // On two drums: taps on the beat that make no command.
    private const int MostStrayTaps = 3 * PianoInputVo.DrumTaps;

    // On two drums: combos in a row that ended before the fever because the next command came too late.
    private const int MostLapses = 4;

    // With more seconds than that between two commands, the player rests on purpose.
    private const float LongestHesitation = 6;

    [Bound] public Node saysBeat = null!, saysPattern = null!, saysCombo = null!, saysAttack = null!, saysBreak = null!, saysFever = null!;

    private int _commands, _blows, _breaks, _taps, _badTaps, _misses, _strayTaps, _withoutABlow, _withoutABreak;
    private int _combosLapsed, _lapses;
    private float _nextLook, _heardAt;

    // Automatic drums bring no fever. Against a boss, half of the time shows whether they will do.
    private static bool LacksFever(Fight? fight) => BattleUIView.isAutoFight && fight?.Target is { } boss
        && fight.leftTimer < fight.CurLevelDBNode!.limitTime / 2 && boss.Life() is var (left, whole) && left > whole / 2;

    protected override void OnFrame()
    {
        if (Now.Real < _nextLook || GameData.pianoController is not { mInputDataCount: var drums } controller) return;
        // Null in a fight that the server decides.
        var fight = GameData.IsRelayed ? null : FightManager.Current;
        if (!GameData.IsRelayed && fight is not { isFighting: true }) return;
        _nextLook = Now.Real + EverySeconds;
        var blows = drums.MAttackCount + drums.MPofangCount + drums.mDazhaoUseCount;
        var (heard, strikes) = (drums.MCorrectCount - _commands, blows != _blows);
        var isMet = fight?.enemys.Exists(static foe => foe.foeControl is { IsInPlay: true }) ?? BattleUITeams.AreUp;
        if (heard > 0 || strikes || !BattleUIView.HasDrums) _heardAt = drums.DrummedSeconds;
        _misses = BattleUIView.HasDrums && (fight != null || isMet)
            ? Math.Clamp(_misses + drums.MBadCount - _badTaps - GoodTap * PianoInputVo.keyCount * heard, 0, MostMisses) : 0;
        var hasTwoDrums = BattleUIView.HasDrums && !PianoInputVo.OneButton;
        _strayTaps = heard > 0 || strikes || !hasTwoDrums ? 0
            : Math.Max(_strayTaps + drums.MInputCount - _taps - GoodTap * (drums.MBadCount - _badTaps), 0);
        _withoutABlow = strikes ? 0 : isMet ? _withoutABlow + heard : _withoutABlow;
        _withoutABreak = drums.MPofangCount != _breaks || !BattleUIView.HasDrums ? 0 : isMet ? _withoutABreak + heard : _withoutABreak;
        var rests = drums.DrummedSeconds > _heardAt + LongestHesitation;
        _lapses = !hasTwoDrums || rests || controller.isFever || drums.MBadCount != _badTaps ? 0
            : isMet ? _lapses + drums.LapsedComboCount - _combosLapsed : _lapses;
        (_commands, _blows, _breaks) = (drums.MCorrectCount, blows, drums.MPofangCount);
        (_taps, _badTaps, _combosLapsed) = (drums.MInputCount, drums.MBadCount, drums.LapsedComboCount);

        saysPattern.Shown = (fight != null || isMet) && _strayTaps >= MostStrayTaps;
        saysBeat.Shown = isMet && !saysPattern.Shown && (_misses >= TooManyMisses || drums.DrummedSeconds > _heardAt + MostSilence);
        var isHeard = isMet && !saysPattern.Shown && !saysBeat.Shown;
        saysCombo.Shown = isHeard && _lapses >= MostLapses && !controller.iscombo;
        var mustStrike = isHeard && fight?.CurLevelDBNode?.modeList.ContainsKey((int)PveWinType.WinTime) != true;
        saysAttack.Shown = mustStrike && _withoutABlow >= MostCommandsWithoutABlow;
        saysFever.Shown = LacksFever(fight);
        saysBreak.Shown = mustStrike && !saysAttack.Shown && _withoutABreak >= MostCommandsWithoutABreak
            && PianoInputUI.Instance.GetOrder(PianoInputVo.BreakDrums) && fight?.enemys.Exists(IsOnGuard) == true;
    }

    private static bool IsOnGuard(Role foe) =>
        foe.foeControl is { IsInPlay: true, foeData.attribute_FoeData.foeAttribute.DefAdd: > LeastGuard };
}
