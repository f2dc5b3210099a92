namespace Lantern.Game.World;

/// <summary>A jump to a level that the chapter map has yet to make.</summary>
public class TaskJump
{
    private const int AwayText = 66074;

    /// <summary>Whether the army's party is out on a discovery; that feature tells.</summary>
    [Lasts(One.Run, "said once, at the start")] public static Func<bool> IsPartyAway = () => false;

    public bool isJump;
    public LevelDBNode? node;

    /// <summary>Nobody travels to a level while a party is away; the player is told so.</summary>
    public static bool MayTravel()
    {
        if (!IsPartyAway()) return true;
        Tips.CreateTipsText(ConfigManager.Instance.GetText(AwayText));
        return false;
    }

    public void Resolve(int levelId)
    {
        node = ConfigManager.Instance.getLevelByDBNode(levelId);
        isJump = true;
    }
}
