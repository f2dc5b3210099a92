namespace Lantern.Game.BattleUi;

// The five volumes, each a slider with a button that mutes it, and the vibration.
public partial class BattleUIPause
{
    private const int TrialVibration = 100;

    [Bound] public Slider _sliderMusic = null!, _sliderJieZou = null!, _sliderSound = null!, _actionSound = null!, _sliderDialog = null!;

    /// <summary>The sign on each mute button.</summary>
    [Bound] public Picture _closeMusic = null!, __closeJieZou = null!, _closeSound = null!, __closeAction = null!, __closeDialog = null!;

    /// <summary>Vibration on and off.</summary>
    [Bound] public Toggle _open1 = null!, _close1 = null!;
    [Bound] public Node vibration = null!;

    [Op] public void SetMusic() => Store(_sliderMusic, _closeMusic, LocalKey.MusicVolume, LocalKey.Music);
    [Op] public void SetJieZou() => Store(_sliderJieZou, __closeJieZou, LocalKey.JieZouVolume, LocalKey.JieZou);
    [Op] public void SetSound() => Store(_sliderSound, _closeSound, LocalKey.SoundVolume, LocalKey.Sound);
    [Op] public void SetAction() => Store(_actionSound, __closeAction, LocalKey.ActionVolume, LocalKey.Action);
    [Op] public void SetDialog() => Store(_sliderDialog, __closeDialog, LocalKey.DialogVolume, LocalKey.Dialog);

    [Op] public void musciBtn1() => Mute(_sliderMusic);
    [Op] public void JieZouBtn() => Mute(_sliderJieZou);
    [Op] public void soundBtn1() => Mute(_sliderSound);
    [Op] public void ActionBtn() => Mute(_actionSound);
    [Op] public void DialogBtn() => Mute(_sliderDialog);

    [Op]
    public void Bnt_Open()
    {
        if (!_ready) return;
        LocalDateManager.SetBool(LocalKey.Vibrate, true);
        SDKManager.Vibrate(TrialVibration);
    }

    [Op]
    public void Bnt_Close()
    {
        if (_ready) LocalDateManager.SetBool(LocalKey.Vibrate, false);
    }

    private static void Store(Slider slider, Picture sign, string valueKey, string flagKey)
    {
        Volumes.Set(valueKey, flagKey, slider.Value);
        sign.Name = slider.Value != 0 ? "glyph_sound" : "glyph_mute";
    }

    private static void Mute(Slider slider) => slider.Value = slider.Value == 0 ? 1 : 0;

    private void SliderUI()
    {
        (_sliderMusic.Value, _sliderJieZou.Value, _sliderSound.Value) = (Volumes.Music, Volumes.Beat, Volumes.Sound);
        (_actionSound.Value, _sliderDialog.Value) = (Volumes.Action, Volumes.Dialog);
        _sliderDelay.Value = NoLatency + KesuSound.Latency;
        setDelay();

        // Only the classic music has a beat track of its own.
        _sliderJieZou.Node.Parent!.Shown = KesuSound.getInstance?.mBeatMusicSource.Clip != null;
        vibration.Shown = Device.CanVibrate;
        _sliderJieZou.Node.Above<Grid>()!.LayOut();
    }

    private void VibrateUI1() => (LocalDateManager.GetBool(LocalKey.Vibrate) ? _open1 : _close1).Value = true;
}
