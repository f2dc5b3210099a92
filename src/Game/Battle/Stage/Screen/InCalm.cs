namespace Lantern.Game.Battle.Stage;

/// <summary>Fades its node while the signs of a great blow hang over the army, and for good with the verdict.</summary>
public class InCalm : Component
{
    private const float Seconds = 0.3f;

    protected override void OnFrame()
    {
        var step = Now.RealStep / Seconds;
        var isCalm = !EffectMoveToRole.IsAwaited && !PVEManager.Instance.isPveGameOver;
        Node.Alpha = Math.Clamp(Node.Alpha + (isCalm ? step : -step), 0, 1);
    }
}
