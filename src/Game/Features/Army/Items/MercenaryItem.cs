namespace Lantern.Game.Features.Army;

/// <summary>A soldier in the list of the soldiers' screen. The chosen one stands out.</summary>
public class MercenaryItem : BattleQueueNPCItem
{
    public const string ITEM_PATH = "MercenaryItem@01";

    private const float Seconds = 0.12f;

    private static readonly Vector3 Grown = new(1.04f, 1.04f, 1);

    private bool m_IsActive;

    public void SetSelectState(bool isActive)
    {
        if (m_IsActive == isActive) return;
        m_IsActive = isActive;
        m_IconSelect?.Shown = isActive;
        if (isActive) SetTweenScale();
        else SetTweenScaleReverse();
    }

    private void SetTweenScale() => Node.ScaleTo(Grown, Seconds);

    private void SetTweenScaleReverse() => Node.ScaleTo(Vector3.One, Seconds);
}
