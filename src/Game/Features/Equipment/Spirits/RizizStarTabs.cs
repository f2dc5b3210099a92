namespace Lantern.Game.Features.Equipment;

/// <summary>The tab of one quality that can be smelted. It carries a lock until the player's level opens it.</summary>
public class RizizStarTabs : Component
{
    private const int LevelsRow = 31;

    [Bound] public Node m_lockSp = null!;

    /// <summary>The quality of what is made.</summary>
    public int quality { get; private set; }

    public int unlockLevel { get; private set; }

    public bool IsOpen => RoleManager.Instance.GetLevel() >= unlockLevel;

    public void SetQuality(int curIndex, int quality)
    {
        (this.quality, unlockLevel) = (quality, RizizModelVo.LevelIn(LevelsRow, curIndex));
        m_lockSp.Shown = !IsOpen;
    }

    public void Choose() => Node.Get<Toggle>()!.Value = true;
}
