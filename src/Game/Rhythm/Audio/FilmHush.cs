namespace Lantern.Game.Rhythm;

/// <summary>While a film is on, the game's music is silent; for some films a fight stands still, too.</summary>
public static class FilmHush
{
    private static readonly List<object> Screens = [];

    public static bool IsOn => Screens.Count > 0;

    /// <param name="screen">Who asks; several may, and the last to end brings all back.</param>
    /// <param name="stopsFight">A relayed fight goes on on the server, whatever the player looks at.</param>
    public static void Begin(object screen, bool stopsFight = false)
    {
        if (stopsFight) FightTime.Hold(screen);
        if (Screens.Contains(screen)) return;
        Screens.Add(screen);
        if (Screens.Count > 1) return;
        GameData.isMusicVideo = true;
        GameMusicSpace.Static_SetPowerVolume(MusicSpaceType.Default, 0);
        KesuSound.getInstance?.setBGMVolume(0);
    }

    public static void End(object screen)
    {
        FightTime.Release(screen);
        if (!Screens.Remove(screen) || IsOn) return;
        GameData.isMusicVideo = false;
        KesuSound.getInstance?.RestoreVolume();
        GameMusicSpace.Static_SetVolume(MusicSpaceType.Default);
    }
}
