namespace Lantern.Game.Tests;

public class PauseScene : ArmyScene
{
    [Fact]
    public void SettingsAreStoredAtOnce()
    {
        Play(0.1f);
        Tap(Find("music").Find("mute")!);
        Tap("twoDrums");
        Find("twoDrums").Above<BattleUIPause>()!._open1.Value = true;     // the switch is hidden where the device cannot vibrate
        Assert.True(LocalDateManager.GetBool(LocalKey.Vibrate));
        Assert.Equal((0, false), (Volumes.Music, LocalDateManager.GetBool(LocalKey.Music, true)));
        Assert.Equal((false, 4), (PianoInputVo.OneButton, PianoInputVo.keyCount));

        Tap(Find("music").Find("mute")!);
        Tap("oneButton");
        Assert.Equal((1, true, true, 1), (Volumes.Music, KesuSound.IsMusic, PianoInputVo.OneButton, PianoInputVo.keyCount));
    }

    [Fact]
    public void AnEffectOfTheBattleStaysUnderTheMenu()
    {
        var sparks = new Node("Effect").Add<Particles>();
        sparks.Node.Add<ChooseOptionOfFightEffectUp>();
        Play(0.1f);
        Assert.Equal(UIManager.Instance.getlastRenderQueue(UIBaseType.BattlePause, false) - 20, sparks.Queue);
    }

    protected override void OpenScreen()
    {
        UIManager.Instance.UIRoot!.Add<PVEManager>();
        Show(UIConfig.BattlePause);
    }
}

public class CalibrationScene : ArmyScene
{
    private const float Frame = 1 / 60f;

    private static float Latency => LocalDateManager.GetFloat(LocalKey.DelayVolume, 0.5f) - 0.5f;

    [Theory]
    [InlineData(0.09f)]
    [InlineData(-0.04f)]
    [InlineData(0.24f)]
    public void EightTapsMeasureTheLatency(float late)
    {
        Tap("restartButton");
        Drum(8, tap => late + (tap % 2 == 0 ? -0.02f : 0.02f));
        Assert.Equal(0, Latency);

        Tap("keepButton");
        Assert.Equal(-late, Latency, 0.003f);
        Assert.Equal(AdjustResult.Milliseconds(-Latency) + " ms", TextOf("_sliderDelay2"));
    }

    [Fact]
    public void WhoWouldRatherNotMeasurePlaysWithoutALatency()
    {
        Tap("restartButton");
        Drum(8, _ => 0.2f);
        Tap("keepButton");
        Assert.NotEqual(0, Latency);
        Tap("btnCalibrate");
        Tap("defaultButton");
        Assert.Equal(0, Latency);
    }

    [Theory]
    [InlineData(0.11f, 0)]
    [InlineData(0, 0.024f)]
    public void TapsThatSwayOrDriftCannotBeKept(float sway, float drift)
    {
        Tap("restartButton");
        Drum(8, tap => drift * tap + (tap % 2 == 0 ? -sway : sway));
        Assert.False(Visible("keepButton"));
    }

    protected override void OpenScreen()
    {
        Show(UIConfig.BattlePause);
        Tap("btnCalibrate");
        Drum(5, tap => 0.06f + 0.007f * tap);
    }

    private void Drum(int taps, Func<int, float> late)
    {
        var metronome = Find("calibration").Get<Speaker>()!;
        for (var tap = 0; tap < taps; tap++)
        {
            var due = KesuSound.LeadIn + 0.5f * (tap + 1) + late(tap);
            for (var frame = 0; frame < 120 && metronome.Position + Frame <= due; frame++) Stage.Frame();
            Stage.Press("Space", at: due - metronome.Position);
            Stage.Frame();
        }
    }
}
