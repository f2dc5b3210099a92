namespace Lantern.Game.Modules;

/// <summary>Keys of the common settings; those marked "role" are kept for each role.</summary>
public static class LocalKey
{
    public const string Music = "LocalKeyMusic";                        // bool
    public const string Sound = "LocalKeySound";                        // bool
    public const string Action = "LocalAction";                         // bool
    public const string Dialog = "LocalDialog";                         // bool
    public const string Vibrate = "LocalKeyVibrate";                    // bool
    public const string Physical = "LocalKeyPhysical";                  // bool
    public const string Activity = "LocalKeyActivity";                  // bool
    public const string Novice = "LocalKeyNovice";                      // bool, role
    public const string Teach = "LocalKeyTeach";                        // bool, role
    public const string FirstChangeSpeed = "LocalKeyFirstChangeSpeed";  // bool, role
    public const string MusicVolume = "LocalMusicVolume";               // float
    public const string SoundVolume = "LocalSoundVolume";               // float
    public const string ActionVolume = "LocalActionVolume";             // float
    public const string DialogVolume = "LocalDialogVolume";             // float
    public const string MusicModel = "LocalKeyMusicModel";              // bool, role
    public const string ToolBar = "LocalKeyToolBar";                    // bool
    public const string Teaching = "LocalKeyTeaching";                  // bool, device and role
    public const string Delay = "LocalKeyDelay";                        // bool
    public const string DelayVolume = "LocalKeyDelayVolume";            // float
    public const string newmodeIdx = "LocalKeyNewModeIdx";              // int, role
    public const string JieZou = "LocalKeyJieZou";                      // bool
    public const string JieZouVolume = "LocalKeyJieZouVolume";          // float
    public const string TypeReading = "LocalKeyTypeReading";            // bool
    public const string DanMu = "LocalKeyDanMu";                        // bool
}
