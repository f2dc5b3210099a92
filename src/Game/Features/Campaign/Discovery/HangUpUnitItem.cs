namespace Lantern.Game.Features.Campaign;

/// <summary>A unit's round portrait in the discovery, or an empty place of the party.</summary>
public class HangUpUnitItem : Component
{
    [Bound] public Picture m_frame = null!, m_head = null!, m_rim = null!;
    [Bound] public Node m_taken = null!, m_empty = null!;

    [Bound] public Label m_level = null!;

    /// <summary>None for an empty place.</summary>
    public BattleQueueBaseVO? Unit { get; private set; }

    public void Show(BattleQueueBaseVO? unit)
    {
        var frame = $"avatar_{Math.Clamp(unit?.quality ?? 1, 1, 5)}";
        (Unit, m_empty.Shown, m_level.Text) = (unit, unit == null, unit == null ? "" : $"{unit.level}");
        (m_frame.Name, m_rim.Name, m_head.Name) = (frame, frame + "_rim", $"{unit?.monsterDBNode?.iconID}");
    }
}
