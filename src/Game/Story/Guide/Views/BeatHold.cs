namespace Lantern.Game.Story;

/// <summary>Lets the beat wait for a beginner: time and music stop just before it, until the right drum is struck.</summary>
public class BeatHold : Component
{
    private const float BelowNow = 52;

    // In beats: time stops so long before the one that waits. For a command's first tap, that is one of which the player sees the ring
    // close for at least half a beat. If a long frame steps over it by more than the last of these, the next one waits instead.
    private const float HoldsAhead = 0.15f, LeastWay = 0.5f, MostLate = 0.3f;

    /// <summary>Says "now!" while the beat waits.</summary>
    [Bound] public Node now = null!;

    private DrumPad? _pad;
    private bool _waits;
    private float _nextBeat;

    // The beat on which time stops, or has stopped, for the player.
    private float _awaited = float.NaN;

    /// <summary>Called at every tap, with whether it hit the awaited drum on the beat.</summary>
    public Action<bool>? Tapped { get; set; }

    public bool IsHolding => now.Shown;

    /// <summary>Makes this the drum that is awaited.</summary>
    /// <param name="waits">False only listens, and lets the beat run.</param>
    public void SetGuideButton(DrumPad pad, bool waits)
    {
        (_pad, _waits) = (pad, waits);
        if (!IsHolding) _awaited = float.NaN;
        // On two drums the lesson itself drops what is no part of its command.
        GameData.pianoController?.awaitedDrum = waits && PianoInputVo.OneButton ? pad.drum : null;
    }

    /// <summary>Strikes the real drum, which judges the tap as any other. If the beat has waited for it, it is on the beat.</summary>
    public void OnPressCopy(Node? _, bool down)
    {
        if (!down) return;
        // The music stops a little before the beat, or after it on a slow machine, and then still plays what the device has already mixed.
        if (IsHolding) Stage.Current.CountFrom((Beat.Count - _awaited) * PianoInputController.intervalTime);
        PlayAllRing();
        _pad?.OnPress(true);
    }

    protected override void OnShown()
    {
        Keys.Pressed.Add(OnKey);
        DispatchMethod.registerEvent(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, OnJudged);
    }

    protected override void OnHidden()
    {
        Keys.Pressed.Remove(OnKey);
        DispatchMethod.removeEvent(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, OnJudged);
        GameData.pianoController?.awaitedDrum = null;
        PlayAllRing();
    }

    protected override void OnFrame()
    {
        if (IsHolding && _pad != null && Now.Real >= _nextBeat && FightTime.IsFollowed(this))
        {
            GameMusicSpace.PlaySoftBeat(DrumKeys.SoundsTiko(_pad.drum));
            _nextBeat = Math.Max(_nextBeat + PianoInputController.intervalTime, Now.Real);
        }
        // The way to the beat takes up to a bar, which the lesson doesn't take from the player's time.
        if (_waits) FightManager.Current?.LeaveOut(Now.GameStep);
        if (!_waits || !Beat.IsPlaying || GameData.pianoController is not { closeInput: false, delayFuncs.Count: 0 } drums) return;
        var count = Beat.Count;
        if (drums.NextBeat is { } next) _awaited = next;
        else if (_awaited - count is not (> -MostLate and < 1 + LeastWay)) _awaited = MathF.Ceiling(count + LeastWay);
        if (_awaited - count > HoldsAhead || !Beat.IsPlayers(_awaited - count)) return;

        // If the player called the weather while the lesson was coming up, the task is done, and the weather's drum no longer reacts.
        // For the lesson with two drums, OrderTeachView sees to that.
        if (_pad?.IsReady == false) Tapped?.Invoke(true);
        else StopAllRing();
    }

    // While time runs, the drums handle their keys themselves.
    private void OnKey(string key)
    {
        if (!IsHolding || _pad == null) return;
        if (key == _pad.key) OnPressCopy(null, true);
        else if (UIManager.Instance.GetView(UIBaseType.ScreenModule)?.Node.Below<DrumPad>().Exists(pad => pad.key == key) == true)
            Refuse(isOnBeat: true);
    }

    private void OnJudged(object? result)
    {
        if (_pad == null) return;
        var isOnBeat = result is not (int)BattleCommondSingleResult.BAD;
        var isRight = isOnBeat && GameData.pianoController?._curentKey == DrumKeys.Tap(_pad.drum);
        Tapped?.Invoke(isRight);
        if (!isRight && _waits) Refuse(isOnBeat);
    }

    // Below the lesson's own words, which stand where toasts usually do.
    private void Refuse(bool isOnBeat)
    {
        var toast = Tips.CreateTipsText(isOnBeat
            ? DisplayLanguage.Pick($"拍子很准！这回按 {_pad!.key}。", $"Right on the beat! This time, press {_pad.key}.")
            : DisplayLanguage.Pick("请在光环缩到最小时点击", "Tap when the ring is at its smallest."));
        if (toast?.Find("lane") is { } lane) lane.Position = toast.FromWorld(now.WorldPosition) - BelowNow * Vector3.UnitY;
    }

    /// <summary>Time stands still, and with it the music and the rings that close on the drums.</summary>
    private void StopAllRing()
    {
        if (IsHolding) return;
        now.Shown = true;

        // While the music is stopped, soft strokes of the awaited drum go on in its beat.
        _nextBeat = Now.Real + (1 - Beat.Phase) * PianoInputController.intervalTime;
        Interruption.Begin(this);
    }

    private void PlayAllRing()
    {
        if (!IsHolding) return;
        (now.Shown, _awaited) = (false, float.NaN);
        FightTime.Release(this);
    }
}
