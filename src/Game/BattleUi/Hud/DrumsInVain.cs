namespace Lantern.Game.BattleUi;

/// <summary>Says in the strip over the stage what is missing while the drums bring little: the beat, or a blow.</summary>
public class DrumsInVain : Component
{
    private const float EverySeconds = 0.5f, MostSilence = 14;
    private const int MostCommandsWithoutABlow = 6;

    // A good tap makes up for two that were off.
    private const int TooManyMisses = 6, MostMisses = 14, GoodTap = 2;

    [Bound] public Node saysBeat = null!, saysAttack = null!;

    private int _commands, _blows, _badTaps, _misses, _withoutABlow;
    private float _nextLook, _heardAt;

    /// <summary>In a fight that the server decides, an army that has fallen gets up again.</summary>
    private static bool AreArmiesUp => BattleUITeams.GetTeamByRole(RoleProbe.Instance.mTeam1).Any()
        && BattleUITeams.GetTeamByRole(RoleProbe.Instance.mTeam2).Any();

    protected override void OnFrame()
    {
        if (Now.Real < _nextLook || GameData.pianoController?.mInputDataCount is not { } drums) return;
        // Null in a fight that the server decides.
        var fight = GameData.IsRelayed ? null : FightManager.Current;
        if (!GameData.IsRelayed && fight is not { isFighting: true }) return;
        _nextLook = Now.Real + EverySeconds;
        var blows = drums.MAttackCount + drums.MPofangCount + drums.mDazhaoUseCount;
        var (heard, strikes) = (drums.MCorrectCount - _commands, blows != _blows);
        var isMet = fight?.enemys.Exists(static foe => foe.foeControl is { IsInPlay: true }) ?? AreArmiesUp;
        if (heard > 0 || strikes || !BattleUIView.HasDrums) _heardAt = drums.DrummedSeconds;
        else if (fight == null && !isMet) _heardAt += EverySeconds;      // silence counts only while both armies stand
        _misses = BattleUIView.HasDrums && (fight != null || isMet)
            ? Math.Clamp(_misses + drums.MBadCount - _badTaps - GoodTap * PianoInputVo.keyCount * heard, 0, MostMisses) : 0;
        _withoutABlow = strikes ? 0 : isMet ? _withoutABlow + heard : _withoutABlow;
        (_commands, _blows, _badTaps) = (drums.MCorrectCount, blows, drums.MBadCount);

        saysBeat.Shown = isMet && (_misses >= TooManyMisses || drums.DrummedSeconds > _heardAt + MostSilence);
        saysAttack.Shown = isMet && !saysBeat.Shown && _withoutABlow >= MostCommandsWithoutABlow
            && fight?.CurLevelDBNode?.modeList.ContainsKey((int)PveWinType.WinTime) != true;
    }
}
