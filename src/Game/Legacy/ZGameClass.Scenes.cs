namespace Lantern.Game.Legacy;

// What the scenes of the stand-alone drum game hand to each other.
public static partial class ZGameClass
{
    /// <summary>Every change of scene passes through this empty one.</summary>
    private const string Transit = "ToNull";

    /// <summary>The price of a level's button while the level has this digit.</summary>
    public record UnlockLevelCondition(int level, int levelCount, int gold);

    public static readonly UnlockLevelCondition[] unlockLevelCondition =
        [.. from level in (int[])[8, 13, 18] from digit in Enumerable.Range(0, 3) select new UnlockLevelCondition(level, digit, 0)];

    /// <summary>The classes of the units taken into the next level, one entry for each unit.</summary>
    public static readonly List<int> haveSelectPlayerList = [];

    public static string toSceneName = "";

    /// <summary>1 while the running level has been played in fever since its first; 0 once that was lost, -1 before.</summary>
    public static int levelFerverUnlock = -1;

    /// <summary>The panels on which shop and menu open.</summary>
    public static int shopShowPanel, menuShowPanel;

    /// <summary>-1 when the shop was entered from the menu.</summary>
    public static int shopFormCount = -1;

    public static bool conflictresult;
    public static int tap;

    /// <summary>Switches music and effects on, at the very first run.</summary>
    public static void SetUpOnce()
    {
        if (!GetIsOnce()) return;
        SetBgState(1);
        SetFxState(1);
        SetIsOnce(1);
    }

    public static void LoadScene(string sceneName)
    {
        SetToSceneName(sceneName);
        Stage.Current.Open(Transit);
    }

    public static void SetToSceneName(string name) => toSceneName = name;
    public static string GetToSceneName() => toSceneName;

    /// <summary>What a piece of equipment adds to a unit.</summary>
    public record struct EauipentValue(float hp, float force, float agile, float defense);
}
