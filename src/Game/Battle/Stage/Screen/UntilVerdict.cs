namespace Lantern.Game.Battle.Stage;

/// <summary>Fades its node once the level has its verdict. The HUD may be shown again for the cheering; this node stays away.</summary>
public class UntilVerdict : Component
{
    private const float Seconds = 0.3f;

    protected override void OnFrame()
    {
        if (!PVEManager.Instance.isPveGameOver) return;
        Node.Alpha = Math.Max(0, Node.Alpha - Now.RealStep / Seconds);
        Node.Shown = Node.Alpha > 0;
    }
}
