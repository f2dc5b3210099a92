namespace Lantern.Game.Rhythm;

/// <summary>The player's volume settings, each from 0 to 1.</summary>
public static class Volumes
{
    public static float Music => LocalDateManager.GetFloat("LocalMusicVolume", 1);
    public static float Beat => LocalDateManager.GetFloat("LocalKeyJieZouVolume", 1);
    public static float Sound => LocalDateManager.GetFloat("LocalSoundVolume", 1);
    public static float Action => LocalDateManager.GetFloat("LocalActionVolume", 1);
    public static float Dialog => LocalDateManager.GetFloat("LocalDialogVolume", 1);
}
