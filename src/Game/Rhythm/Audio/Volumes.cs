namespace Lantern.Game.Rhythm;

/// <summary>The player's volume settings, each from 0 to 1. The settings and the pause menu change the same ones.</summary>
public static class Volumes
{
    /// <summary>
    /// How loud music, drums, calls and blows play with the player's volumes at their top: together they would pass full scale.
    /// </summary>
    public const float Headroom = 0.8f;

    /// <summary>The same for the small sounds of screens, which lie over music.</summary>
    public const float SmallSound = 0.5f;

    public static float Music => LocalDateManager.GetFloat(LocalKey.MusicVolume, 1);
    public static float Beat => LocalDateManager.GetFloat(LocalKey.JieZouVolume, 1);
    public static float Sound => LocalDateManager.GetFloat(LocalKey.SoundVolume, 1);
    public static float Action => LocalDateManager.GetFloat(LocalKey.ActionVolume, 1);
    public static float Dialog => LocalDateManager.GetFloat(LocalKey.DialogVolume, 1);

    /// <summary>Silences a volume, or gives it back as it was.</summary>
    public static void Switch(string valueKey, string flagKey, bool on)
    {
        var before = valueKey + "Before";
        if (!on) LocalDateManager.SetFloat(before, LocalDateManager.GetFloat(valueKey, 1));
        Set(valueKey, flagKey, !on ? 0 : LocalDateManager.GetFloat(before, 1) is > 0 and var volume ? volume : 1);
    }

    /// <summary>Stores a volume with the flag that says it is not 0, and lets it be heard at once.</summary>
    public static void Set(string valueKey, string flagKey, float volume)
    {
        var audible = volume != 0;
        LocalDateManager.SetFloat(valueKey, volume);
        LocalDateManager.SetBool(flagKey, audible);
        if (flagKey == LocalKey.Music) KesuSound.IsMusic = audible;
        if (flagKey == LocalKey.Sound) KesuSound.IsSound = audible;
        AudioManager.Instance.ApplyVolumes();
        GameMusicSpace.Static_SetVolume(MusicSpaceType.weatherSoundClip);
        GameMusicSpace._Instance?.FollowVolume();
    }
}
