namespace Lantern.Game.World;

/// <summary>A jump to a level that the chapter map has yet to make.</summary>
public class TaskJump
{
    /// <summary>Why the army's party cannot come along, as the id of a text, or 0 if it can. Set by the discovery.</summary>
    [Lasts(One.Run, "said once, at the start")] public static Func<int> WhyAway = () => 0;

    public bool isJump;
    public LevelDBNode? node;

    public static bool IsPartyAway => WhyAway() != 0;

    /// <summary>Whether the player may travel to a level. While a party is away he may not, and a toast says why.</summary>
    public static bool MayTravel()
    {
        if (!IsPartyAway) return true;
        Tips.CreateTipsText(ConfigManager.Instance.GetText(WhyAway()));
        return false;
    }

    public void Resolve(int levelId)
    {
        node = ConfigManager.Instance.getLevelByDBNode(levelId);
        isJump = true;
    }
}
