namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// The beat as something to see: a ball sets out on every beat, and rolls into the big one four beats later. The balls sleep while the
/// army answers a command, and the big one shakes at a wrong tap.
/// </summary>
public class FightLineShow : Pool
{
    private const int Beats = 4;
    private const float BeatSeconds = 0.5f, ShakeReach = 10, ShakeSeconds = 0.5f;

    /// <summary>The ball that is copied, the big one, and the light behind it after a right command.</summary>
    [Bound] public Picture _ball = null!, keyRightEffect = null!;
    [Bound] public ZChangeState _bigBallShow = null!;

    public float lineWidth = 350;

    private readonly List<Picture> list = [];
    private bool _open, grayNext;

    private float mDistance => lineWidth / Beats;

    public void addBall()
    {
        for (var place = _open ? 0 : Beats - 1; place >= 0; place--) list.Add(MakeBall(place));
        if (_open)
        {
            if (grayNext) list[^1].Name = "ball2";
            grayNext = false;
            _bigBallShow.Show();
        }
        _open = true;
    }

    public void addRight()
    {
        grayNext = true;
        list.ForEach(ball => ball.Name = "ball2");
        (keyRightEffect.Node.Shown, keyRightEffect.Node.Alpha) = (true, 1);
        keyRightEffect.Node.FadeTo(0, BeatSeconds);
    }

    public void addError() => _bigBallShow.Node.Shake(new Vector3(ShakeReach, 0, 0), ShakeSeconds);

    protected override void OnMade()
    {
        Listen(DrumEvents.FIGHT_LINE_MODEL_ADD_BALL, _ => addBall());
        Listen(RhythmEvents.PIANO_INPUT_MOVE, _ => addRight());
        Listen(RhythmEvents.PIANO_INPUT_ATTACK, _ => addRight());
        Listen(RhythmEvents.PIANO_INPUT_KEY_ERROR, _ => addError());
        Listen(RhythmEvents.PIANO_INPUT_SKILL_KEY, right =>
        {
            if (right is true) addRight();
        });
        _bigBallShow.Node.Position = keyRightEffect.Node.Position = new Vector3(lineWidth, 0, 0);
    }

    protected override void OnFrame()
    {
        foreach (var ball in list) ball.Node.Position += new Vector3(Now.GameStep * mDistance / BeatSeconds, 0, 0);
        foreach (var ball in list.FindAll(ball => ball.Node.Position.X >= lineWidth)) ball.Node.Destroy();
        list.RemoveAll(ball => ball.Node.Position.X >= lineWidth);
    }

    private Picture MakeBall(int place)
    {
        var ball = _ball.Node.Copy(_ball.Node.Parent);
        (ball.Position, ball.Shown) = (new Vector3(place * mDistance, 0, 0), true);
        return ball.Get<Picture>()!;
    }
}
