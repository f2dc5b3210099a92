namespace Lantern.Game.Rhythm;

/// <summary>While a film is on, the game's music is silent; for some films a fight stands still, too.</summary>
public static class FilmHush
{
    private static readonly List<object> Screens = [];

    public static bool IsOn => Screens.Count > 0;

    /// <param name="screen">The screen that shows the film. Several may; the music returns when the last one ends.</param>
    /// <param name="stopsFight">Whether the fight stands still, too. A relayed fight goes on on the server in any case.</param>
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
