namespace Lantern.Game.Features.Social;

/// <summary>What the game may do unasked: shake, and remind of full peaches and of what is on.</summary>
public class PersonalOptions : PersonalBase
{
    private const int TestVibration = 100;

    [Bound] public Toggle Vibrate_Open = null!, Physical = null!, Activity = null!;
    [Bound] public Node btnLink = null!;

    private bool _isReady;

    public static bool IsVibrate => LocalDateManager.GetBool(LocalKey.Vibrate);
    public static bool IsPhysical => LocalDateManager.GetBool(LocalKey.Physical, true);
    public static bool IsActivity => LocalDateManager.GetBool(LocalKey.Activity, true);

    [Op]
    public void Bnt_Vibrate()
    {
        Keep(LocalKey.Vibrate, Vibrate_Open);
        if (_isReady) SDKManager.Vibrate(TestVibration);
    }

    [Op] public void Bnt_Physical() => Keep(LocalKey.Physical, Physical);
    [Op] public void Bnt_Activity() => Keep(LocalKey.Activity, Activity);
    [Op] public void Bnt_Link() => Device.OpenLink(AppConfig.Instance.publicPage);

    protected override void OnInit()
    {
        Vibrate_Open.Set(IsVibrate, tell: false);
        Physical.Set(IsPhysical, tell: false);
        Activity.Set(IsActivity, tell: false);
        btnLink.Shown = AppConfig.Instance.publicPage != "";
        _isReady = true;
    }

    private void Keep(string key, Toggle toggle)
    {
        if (_isReady) LocalDateManager.SetBool(key, toggle.Value);
    }
}
