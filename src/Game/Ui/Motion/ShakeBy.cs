namespace Lantern.Game.Ui;

/// <summary>Shakes its node: one swing against <see cref="by"/>, then several with it, each snapping back.</summary>
public class ShakeBy : Tween
{
    private const float SwingSeconds = 0.15f;

    public int mShakeNum = 5;                       // swings after the first
    public Vector3 by;

    private Vector3 _offset;

    [Op]
    public void play()
    {
        Length = SwingSeconds * (mShakeNum + 1);
        Restart();
    }

    protected override void OnMade() => Length = SwingSeconds * (mShakeNum + 1);

    protected override void Apply(float progress)
    {
        var swings = progress * (mShakeNum + 1);
        var offset = (swings < 1 ? -by : by) * (swings % 1);
        Node.Position += offset - _offset;
        _offset = offset;
    }
}
