namespace Lantern.Game.Core;

/// <summary>The groups of sounds. One call pauses, ends or speeds up all sounds of a group, whatever plays them.</summary>
public static class Sounds
{
    /// <summary>Drums, calls, weather and blows; all of it ends with the fight.</summary>
    public static SoundGroup Fight => SoundGroup.Of(nameof(Fight));

    /// <summary>The sounds of a fight that stop when its time does.</summary>
    public static SoundGroup Blows => SoundGroup.Of(nameof(Blows), Fight);

    /// <summary>The blows' sounds that also follow the speed of the fight.</summary>
    public static SoundGroup Skills => SoundGroup.Of(nameof(Skills), Blows);

    /// <summary>The voices of a fight's story: they speak on through a pause, and end with the fight.</summary>
    public static SoundGroup Story => SoundGroup.Of(nameof(Story));

    /// <summary>Screens, and what is tapped in city, home and study.</summary>
    public static SoundGroup Menu => SoundGroup.Of(nameof(Menu));

    /// <summary>The music with the beat.</summary>
    public static SoundGroup Music => SoundGroup.Of(nameof(Music));

    /// <summary>The music of login and city, which runs on unheard while a fight has its own.</summary>
    public static SoundGroup Theme => SoundGroup.Of(nameof(Theme));
}
