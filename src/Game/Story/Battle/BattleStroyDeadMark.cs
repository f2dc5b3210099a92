namespace Lantern.Game.Story;

/// <summary>Tells the battle's story when a monster that a camp has made is gone.</summary>
public class BattleStroyDeadMark : Component
{
    /// <summary>The camp's level node.</summary>
    public string uuid = "0-0";

    protected override void OnGone() => BattleStoryManager.DeadCount(uuid);
}
