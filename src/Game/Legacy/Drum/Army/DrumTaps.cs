namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// The four drums of a play. Tiko and Zum command the army, Guard puts it behind its shields, and Bon begins the special move:
/// Bon, Bon, Tiko, Zum. While a lesson asks for a sequence, it judges the taps instead.
/// </summary>
public class DrumTaps : Component
{
    private static readonly Drum[] Move = [Drum.Bon, Drum.Bon, Drum.Tiko, Drum.Zum];

    // Seconds after which an unfinished special move is forgotten, and which a finished one takes. Meanwhile the army keeps its fever.
    private const float MoveForgottenAfter = 2, MoveLasts = 3;

    private readonly LessonTaps _lesson = new();
    private int _moveTaps;
    private float _movedAt;

    private enum Drum { Tiko, Zum, Guard, Bon }

    [Op] public void OnTiko() => Tap(Drum.Tiko);
    [Op] public void OnZum() => Tap(Drum.Zum);
    [Op] public void OnGuard() => Tap(Drum.Guard);
    [Op] public void OnBon() => Tap(Drum.Bon);

    protected override void OnShown()
    {
        Keys.Pressed.Add(OnKey);
        DispatchMethod.registerEvent(RhythmEvents.PIANO_DYNAMIC_COMMAND, _lesson.Ask);
    }

    protected override void OnHidden()
    {
        Keys.Pressed.Remove(OnKey);
        DispatchMethod.removeEvent(RhythmEvents.PIANO_DYNAMIC_COMMAND, _lesson.Ask);
    }

    private void OnKey(string key)
    {
        if (key.ToUpperInvariant() switch { "F" => Drum.Tiko, "J" => Drum.Zum, "K" => Drum.Guard, "U" => Drum.Bon, _ => (Drum?)null }
            is { } drum)
            Tap(drum);
    }

    private void Tap(Drum drum)
    {
        if (Now.Scale == 0) return;
        if (_lesson.IsOn)
        {
            Sound(drum, BattleCommondSingleResult.GOOD);
            _lesson.Take(KeyOf(drum));
        }
        else if (!TakeForMove(drum)) Command(drum);
    }

    private static string KeyOf(Drum drum) =>
        drum switch { Drum.Tiko => DrumKeys.Tiko, Drum.Zum => DrumKeys.Zum, Drum.Guard => DrumKeys.Defend, _ => DrumKeys.Skill };

    private static void Command(Drum drum)
    {
        if (drum == Drum.Guard)
        {
            Sound(drum, BattleCommondSingleResult.GOOD);
            DispatchMethod.dispatchEvent(RhythmEvents.PIANO_INPUT_DODGE);
            Mark(drum);
        }
        if (drum is not (Drum.Tiko or Drum.Zum) || DrumBox.Find<PlayerControl>() is not { } army) return;
        var isTiko = drum == Drum.Tiko;
        DispatchMethod.dispatchEvent(isTiko ? RhythmEvents.PIANO_INPUT_TIKO_KEY : RhythmEvents.PIANO_INPUT_ZUM_KEY);
        Sound(drum, army.hitDrumsType == PlayerControl.Wrong ? BattleCommondSingleResult.BAD
            : army.hitDrumsTime == 0 ? BattleCommondSingleResult.PERFECT : BattleCommondSingleResult.GOOD);
        if (army.hitDrumsType != PlayerControl.Wrong) Mark(drum);
        if (army.hitDrumsType switch
            {
                PlayerControl.March => RhythmEvents.PIANO_INPUT_MOVE,
                PlayerControl.Strike => RhythmEvents.PIANO_INPUT_ATTACK,
                PlayerControl.Wrong => RhythmEvents.PIANO_INPUT_KEY_ERROR,
                _ => null,
            } is { } result) DispatchMethod.dispatchEvent(result);
    }

    // True while the tap belongs to the special move. If that is asleep, Bon says so, and the taps cost neither combo nor fever.
    // Guard is heard at any time, and the move goes on after it.
    private bool TakeForMove(Drum drum)
    {
        if (drum == Drum.Guard || SkillPlayManager.getInstace()?._skill is not { isLock: false } move) return false;
        if (Now.Game - _movedAt > MoveForgottenAfter) _moveTaps = 0;
        if (_moveTaps == 0 && drum != Drum.Bon) return false;
        if (_moveTaps == 0 && !move.canPlay) DrumBox.Find<GUICamera>()?.TellAsleep();
        var right = drum == Move[_moveTaps];

        // A stray tap on the sleeping Bon must not cost the command that follows.
        if (!right && !move.canPlay)
        {
            _moveTaps = 0;
            return false;
        }
        (_moveTaps, _movedAt) = (right ? _moveTaps + 1 : 0, Now.Game);
        Sound(drum, right ? BattleCommondSingleResult.PERFECT : BattleCommondSingleResult.BAD);
        if (right) Mark(drum);
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_INPUT_SKILL_KEY, right);
        DispatchMethod.dispatchEvent(SkillPlayManager.SKILL_INPUT_EXIT, _moveTaps == Move.Length ? MoveLasts : MoveForgottenAfter);
        if (_moveTaps < Move.Length) return true;
        _moveTaps = 0;
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_INPUT_SKILL);
        return true;
    }

    // A right tap leaves its mark on the drum.
    private static void Mark(Drum drum) => DispatchMethod.dispatchEvent(drum switch
    {
        Drum.Tiko => RhythmEvents.PIANO_INPUT_TIKO_SOUND,
        Drum.Zum => RhythmEvents.PIANO_INPUT_ZUM_SOUND,
        Drum.Guard => DrumEvents.PIANO_INPUT_JACK_SOUND,
        _ => DrumEvents.PIANO_INPUT_BON_SOUND,
    }, 1);

    private static void Sound(Drum drum, BattleCommondSingleResult result) =>
        DispatchMethod.dispatchEvent(drum is Drum.Tiko or Drum.Bon ? RhythmEvents.LEFT_TIKO_SOUND : RhythmEvents.RIGHT_ZUM_SOUND,
            (int)result);
}
