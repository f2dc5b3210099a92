namespace Lantern.Game.Legacy;

/// <summary>A tile of the stand-alone drum game's level list.</summary>
public class LevelScene
{
    private const float CupLift = 30;

    // By kind of level.
    private static readonly string[] OpenPictures = ["attack", "hunt", "offend", "run", "demon1"];
    private static readonly string[] CupSigns = ["attack1", "hunt1", "defend1", "run1", "demon2"];

    /// <summary>From 0.</summary>
    public int levelnumber { get; set; }

    /// <summary>The tile can be entered.</summary>
    public bool everlock { get; set; }

    /// <summary>Not 0 when the level was won with the cup.</summary>
    public int fever { get; set; }
    public int lockshow { get; set; }

    public float levelposition_x => LevelOptation.LevelPx[levelnumber];
    public float levelpositiony_y => LevelOptation.LevelPy[levelnumber] + (fever != 0 ? CupLift : 0);

    // The pictures of the tile, of its shadow and of its number, and how far below the middle the number stands.
    public string showpic => !everlock ? "lock1" : ShowsCup ? "cup" : OpenPictures[Kind];
    public string showblur => ShowsCup ? "blur2" : "blur1";
    public string levelnum => ShowsCup ? CupSigns[Kind] : "shuru";
    public bool shownum => !ShowsCup;
    public float numy => ShowsCup ? -50 : -35;

    private bool ShowsCup => everlock && fever != 0;
    private int Kind => (int)LevelOptation.LevelTypes[levelnumber];

    public static LevelScene AsSaved(int level) => new()
    {
        levelnumber = level,
        everlock = level <= ZGameClass.LastOpenLevel,
        fever = ZGameClass.getFerverLevelKeys2($"{level}"),
        lockshow = ZGameClass.getLockLevelKeys($"{level}"),
    };
}
