namespace Lantern.Game.Features.Social;

/// <summary>The short way to what is set most: music and sounds, and whether the game may shake and remind.</summary>
public class PersonalOptions : PersonalBase
{
    private const int TestVibration = 100;

    [Bound] public Toggle Music_Open = null!, Sound_Open = null!, Vibrate_Open = null!, Physical = null!, Activity = null!;
    [Bound] public Node btnLink = null!;

    private bool _isReady;

    public static bool IsVibrate => LocalDateManager.GetBool(LocalKey.Vibrate);
    public static bool IsPhysical => LocalDateManager.GetBool(LocalKey.Physical, true);
    public static bool IsActivity => LocalDateManager.GetBool(LocalKey.Activity, true);

    [Op] public void Bnt_Music() => Hear(LocalKey.MusicVolume, LocalKey.Music, Music_Open);
    [Op] public void Bnt_Sound() => Hear(LocalKey.SoundVolume, LocalKey.Sound, Sound_Open);

    [Op]
    public void Bnt_Vibrate()
    {
        ChangePic(LocalKey.Vibrate, Vibrate_Open);
        if (_isReady) SDKManager.Vibrate(TestVibration);
    }

    [Op] public void Bnt_Physical() => ChangePic(LocalKey.Physical, Physical);
    [Op] public void Bnt_Activity() => ChangePic(LocalKey.Activity, Activity);
    [Op] public void Bnt_Link() => Device.OpenLink(AppConfig.Instance.publicPage);

    protected override void OnInit()
    {
        Music_Open.Set(Volumes.Music > 0, tell: false);
        Sound_Open.Set(Volumes.Sound > 0, tell: false);
        Vibrate_Open.Set(IsVibrate, tell: false);
        Physical.Set(IsPhysical, tell: false);
        Activity.Set(IsActivity, tell: false);
        btnLink.Shown = AppConfig.Instance.publicPage != "";
        _isReady = true;
    }

    // Silent or at the top; the settings have all that lies between.
    private void Hear(string volume, string flag, Toggle toggle)
    {
        if (_isReady) Volumes.Set(volume, flag, toggle.Value ? 1 : 0);
    }

    private void ChangePic(string key, Toggle toggle)
    {
        if (_isReady) LocalDateManager.SetBool(key, toggle.Value);
    }
}
