namespace Lantern.Game.Features.Campaign;

/// <summary>A leader's head on the chapter's progress. It covers the level's star until the leader is beaten.</summary>
public abstract class LevelMark : UIBasePanel
{
    /// <param name="atOnce">Shows the new state without playing the change.</param>
    public abstract void SetData(LevelData level, bool atOnce);
}
