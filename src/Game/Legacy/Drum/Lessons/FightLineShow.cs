namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// Makes the beat visible: a ball sets out on every beat, and rolls into the big one four beats later. The balls turn grey while the army
/// answers a command, and the big one shakes at a wrong tap.
/// </summary>
public class FightLineShow : Component
{
    private const float LineSeconds = 2, ShakeSeconds = 0.8f;

    /// <summary>How far a wrong tap throws the big ball to either side.</summary>
    private const float errorOffset = 10;

    /// <summary>The ball that is copied, and the light behind the big one after a right command.</summary>
    [Bound] public FightLineBallOpenMove _ball = null!;
    [Bound] public Picture keyRightEffect = null!;
    [Bound] public FightChangeState _bigBallShow = null!;

    /// <summary>Seconds from beat to beat.</summary>
    public float mTime = 0.5f;

    public float lineWidth = 350;

    public readonly List<FightLineBallOpenMove> list = [];
    private Vector3 _bigBallShowPos;
    private bool _open, grayNext;

    private FightLineBallOpenMove? _currentBall;

    private int count => (int)(LineSeconds / mTime);
    private float mBallWidth => _ball.Node.Get<Picture>()!.Width;
    private float mBigShowBallWidth => _bigBallShow.Node.Get<Picture>()!.Width * _bigBallShow.lists[0].scale.X;

    /// <summary>From ball to ball; the last one ends where it touches the big one.</summary>
    private float mDistance => (lineWidth - (mBigShowBallWidth - mBallWidth) / 2) / count;

    public void addBall()
    {
        for (var place = _open ? 0 : count - 1; place >= 0; place--) list.Add(MakeBall(place));
        if (_open)
        {
            if (grayNext) _currentBall?.Sleep();
            grayNext = false;
            shake();
        }
        _open = true;
    }

    public void addRight()
    {
        grayNext = true;
        clearError();
        list.ForEach(ball => ball.Sleep());
        (keyRightEffect.Node.Shown, keyRightEffect.Node.Alpha) = (true, 1);
        keyRightEffect.Node.FadeTo(0, mTime);
    }

    public void addError()
    {
        clearError();
        _bigBallShow.Node.Shake(new Vector3(errorOffset, 0, 0), ShakeSeconds);
    }

    /// <summary>The big ball pops.</summary>
    public void shake() => _bigBallShow.show();

    public void clearError()
    {
        _bigBallShow.Node.StopTweens();
        _bigBallShow.Node.Position = _bigBallShowPos;
    }

    public void clearList()
    {
        list.ForEach(ball => ball.Node.Destroy());
        list.Clear();
        _open = false;
    }

    protected override void OnMade() =>
        _bigBallShow.Node.Position = keyRightEffect.Node.Position = _bigBallShowPos = new Vector3(lineWidth, 0, 0);

    protected override void OnShown() => clearList();

    protected override void OnFrame()
    {
        foreach (var ball in list.FindAll(ball => ball.openMove))
        {
            ball.Node.Position += new Vector3(Now.GameStep * mDistance / mTime, 0, 0);
            if (ball.Node.Position.X < mDistance * count) continue;
            ball.Node.Destroy();
            list.Remove(ball);
        }
    }

    private FightLineBallOpenMove MakeBall(int place)
    {
        var ball = _ball.Node.Copy(_ball.Node.Parent);
        (ball.Position, ball.Shown) = (new Vector3(place * mDistance, 0, 0), true);
        return _currentBall = ball.Get<FightLineBallOpenMove>()!;
    }
}

/// <summary>One ball of the beat line. It rolls at once, or after a moment.</summary>
public class FightLineBallOpenMove : Component
{
    public bool openMove = true;
    public float delayTime = 0.3f;

    /// <summary>The ball has turned grey, and stays so until it leaves.</summary>
    public bool mDisGlow { get; private set; }

    public void Sleep()
    {
        mDisGlow = true;
        Node.Get<Picture>()!.Name = "ball2";
    }

    private float _openTime;

    protected override void OnShown() => _openTime = Now.Game + delayTime;

    protected override void OnFrame() => openMove |= Now.Game >= _openTime;
}

/// <summary>A pose by angles, place and size.</summary>
public class FightChangeStateElement
{
    public Vector3 rotation, localPostion, scale = Vector3.One;
}

/// <summary>Jumps into its second pose and eases back into the first, in those parts that are switched on.</summary>
public class FightChangeState : Component
{
    /// <summary>The share of the way back that is gone in a second.</summary>
    public float speed = 1;

    public bool openRotation, openScale, openPostion;
    public List<FightChangeStateElement> lists = [];

    public void show() => Approach(lists[1], 1);

    protected override void OnFrame() => Approach(lists[0], Math.Clamp(Now.GameStep * speed, 0, 1));

    private void Approach(FightChangeStateElement pose, float share)
    {
        if (openScale) Node.Scale = Vector3.Lerp(Node.Scale, pose.scale, share);
        if (openPostion) Node.Position = Vector3.Lerp(Node.Position, pose.localPostion, share);
        if (openRotation)
            Node.Turn = Quaternion.Slerp(Node.Turn, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, pose.rotation.Z * MathF.PI / 180), share);
    }
}
