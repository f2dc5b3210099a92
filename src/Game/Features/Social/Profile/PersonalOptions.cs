namespace Lantern.Game.Features.Social;

/// <summary>The most used settings: music, sounds, vibration and reminders.</summary>
public class PersonalOptions : UIBasePanel
{
    private const int TestVibration = 100, VersionText = 11521101;

    [Bound] public Toggle Music = null!, Sound = null!, Vibrate = null!, Physical = null!, Activity = null!;

    /// <summary>The icons for music and sounds that are on, and for those that are off.</summary>
    [Bound] public Node Music_Open = null!, Music_Close = null!, Sound_Open = null!, Sound_Close = null!;
    [Bound] public Node btnLink = null!, vibration = null!;
    [Bound] public Label VersionNum = null!;

    private bool _isReady;

    public static bool IsVibrate => LocalDateManager.GetBool(LocalKey.Vibrate);
    public static bool IsPhysical => LocalDateManager.GetBool(LocalKey.Physical, true);
    public static bool IsActivity => LocalDateManager.GetBool(LocalKey.Activity, true);

    [Op] public void Bnt_Music() => Hear(LocalKey.MusicVolume, LocalKey.Music, Music);
    [Op] public void Bnt_Sound() => Hear(LocalKey.SoundVolume, LocalKey.Sound, Sound);

    [Op]
    public void Bnt_Vibrate()
    {
        ChangePic(LocalKey.Vibrate, Vibrate);
        if (_isReady) SDKManager.Vibrate(TestVibration);
    }

    [Op] public void Bnt_Physical() => ChangePic(LocalKey.Physical, Physical);
    [Op] public void Bnt_Activity() => ChangePic(LocalKey.Activity, Activity);
    [Op] public void Bnt_Link() => Device.OpenLink(AppConfig.Instance.publicPage);

    protected override void OnInit()
    {
        Music.Set(Volumes.Music > 0, tell: false);
        Sound.Set(Volumes.Sound > 0, tell: false);
        Vibrate.Set(IsVibrate, tell: false);
        Physical.Set(IsPhysical, tell: false);
        Activity.Set(IsActivity, tell: false);
        VersionNum.Text = this.GetText(VersionText, 0, AppConfig.Instance.Version);
        btnLink.Shown = AppConfig.Instance.publicPage != "";
        vibration.Shown = Device.CanVibrate;
        ShowSigns();
        _isReady = true;
    }

    private void ShowSigns()
    {
        (Music_Open.Shown, Music_Close.Shown) = (Music.Value, !Music.Value);
        (Sound_Open.Shown, Sound_Close.Shown) = (Sound.Value, !Sound.Value);
    }

    private void Hear(string volume, string flag, Toggle toggle)
    {
        if (!_isReady) return;
        Volumes.Switch(volume, flag, toggle.Value);
        ShowSigns();
    }

    private void ChangePic(string key, Toggle toggle)
    {
        if (_isReady) LocalDateManager.SetBool(key, toggle.Value);
    }
}
