namespace Lantern.Game.Ui;

/// <summary>The hint about idle rewards. It closes by itself or with a tap.</summary>
public class TipsHangUp : Component
{
    public const string ITEM_PATH = "TipsHangUp@0";

    private const float ReadSeconds = 7;

    [Op] public void OnClick() => Node.Destroy();

    protected override void OnFirst() => Later(OnClick, ReadSeconds);
}
