namespace Lantern.Game.Features.Army;

/// <summary>A soldier in the list of the soldiers' screen. The chosen one stands out.</summary>
public class MercenaryItem : BattleQueueNPCItem
{
    public const string ITEM_PATH = "MercenaryItem@01";

    private static readonly Vector3 Grown = new(1.08f, 1.08f, 1);

    public void SetSelectState(bool isActive)
    {
        m_IconSelect?.Shown = isActive;
        Node.Scale = isActive ? Grown : Vector3.One;
    }
}
