namespace Lantern.Game.Features.Campaign;

/// <summary>A unit's round portrait in the discovery, or an empty place of the party.</summary>
public class HangUpUnitItem : Component
{
    [Bound] public Picture m_frame = null!, m_head = null!, m_rim = null!;
    [Bound] public Node m_taken = null!, m_empty = null!;

    public int UnitId { get; private set; }

    public void Show(int unitId)
    {
        var unit = unitId == 0 ? null : ConfigManager.Instance.GetMonsterDBNode(unitId);
        var frame = $"avatar_{Math.Clamp(unit?.quality ?? 1, 1, 5)}";
        (UnitId, m_empty.Shown) = (unitId, unit == null);
        (m_frame.Name, m_rim.Name, m_head.Name) = (frame, frame + "_rim", $"{unit?.iconID}");
    }
}
