namespace Lantern.Game.Legacy.Drum;

public enum GameHitType { tikozum, zum, jack, bon }

/// <summary>The mark of a drum tap: it stands where the finger was, or on the drum of a key, and then shrinks to nothing.</summary>
public class GameHitShow : Component
{
    private const float ShrinksIn = 0.1f;

    public GameHitType mGameHitType;
    public Vector3 mBeginScale = Vector3.One, mEndScale;
    public float mBenginApha = 1, mEndApha;

    /// <summary>Seconds that the mark stands.</summary>
    public float _delayTime = 0.15f;

    private float _hitTime = float.MinValue / 2;
    private Vector3 _drum;

    [Op]
    public void show()
    {
        _hitTime = Now.Game;
        Node.Position = Pointer.Down ? ScreenPlaces.getScreenToLocalPos(Pointer.Position.X, Pointer.Position.Y, Node) : _drum;
        Show(0);
    }

    protected override void OnMade() => _drum = Node.Position;
    protected override void OnFirst() => Show(1);

    protected override void OnFrame()
    {
        var since = Now.Game - _hitTime - _delayTime;
        if (since >= 0 && since < 2 * ShrinksIn) Show(Math.Min(1, since / ShrinksIn));
    }

    private void Show(float share)
    {
        Node.Scale = Vector3.Lerp(mBeginScale, mEndScale, share);
        Node.Alpha = float.Lerp(mBenginApha, mEndApha, share);
    }
}
