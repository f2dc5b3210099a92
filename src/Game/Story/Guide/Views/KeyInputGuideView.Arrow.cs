namespace Lantern.Game.Story;

// The finger that shows a direction: it moves back and forth between two points.
public partial class KeyInputGuideView
{
    private const int MovingArrow = 7, HighMovingArrow = 8, FreeDirection = -1;
    private const float HigherBy = 50, StepsPerSecond = 50, WayPerStep = 3;

    /// <summary>Up, down, left, right and the two diagonals.</summary>
    private static readonly Vector3[] Ways = [new(0, 1, 0), new(0, -1, 0), new(-1, 0, 0), new(1, 0, 0), new(1, 1, 0), new(-1, -1, 0)];

    [Bound] public Node m_advancedArrow = null!;

    /// <summary>How far the finger has moved, how far it moves at most, and how far in one step.</summary>
    private float ArrowValue, ArrowValueMax, ArrowValueSpeed;

    private Vector3 ArrowValueDirection;
    private bool _playAnimation;

    public void HideArrow() => m_advancedArrow.Shown = _playAnimation = false;

    // The numbers: x and y from the target or else from the middle, the direction, the size in percent, the distance and the speed.
    private void ShowArrow()
    {
        HideArrow();
        if (m_Config.arrowType is not (MovingArrow or HighMovingArrow)
            || m_Config.m_advancedArray is not [var x, var y, var way, var size, var far, var speed, ..]) return;
        (ArrowValue, ArrowValueMax, ArrowValueSpeed) = (0, far, speed);
        ArrowValueDirection = way == FreeDirection ? Vector3.Normalize(m_Config.advancedDir) : Ways[way];
        var start = m_OriginObj != null ? m_fingerSp.Position : Vector3.Zero;
        m_advancedArrow.Position = start + new Vector3(x, y + (m_Config.arrowType == HighMovingArrow ? HigherBy : 0), 0);
        m_advancedArrow.Scale = new Vector3(size / 100f, size / 100f, 1);
        m_advancedArrow.Shown = true;
        m_fingerSp.Shown = false;
        _playAnimation = far > 0;
    }

    private void MoveArrow()
    {
        if (!_playAnimation) return;
        var step = Math.Min(ArrowValueSpeed * StepsPerSecond * Now.RealStep, ArrowValueMax - ArrowValue);
        m_advancedArrow.Position += WayPerStep * step * ArrowValueDirection;
        ArrowValue += step;
        if (ArrowValue >= ArrowValueMax) (ArrowValue, ArrowValueDirection) = (0, -ArrowValueDirection);
    }
}
