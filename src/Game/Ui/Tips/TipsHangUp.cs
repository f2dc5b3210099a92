namespace Lantern.Game.Ui;

/// <summary>The hint at idle rewards; a tap takes it away.</summary>
public class TipsHangUp : Component
{
    public const string ITEM_PATH = "TipsHangUp@0";

    [Op] public void OnClick() => Node.Destroy();
}
