namespace Lantern.Game.World;

/// <summary>A jump to a level that the chapter map has yet to make.</summary>
public class TaskJump
{
    public bool isJump;
    public LevelDBNode? node;

    public void Resolve(int levelId)
    {
        node = ConfigManager.Instance.getLevelByDBNode(levelId);
        isJump = true;
    }
}
