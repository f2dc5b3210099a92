namespace Lantern.Game.Ui;

/// <summary>Moves its node by the way from <see cref="from"/> to <see cref="to"/>, on top of whatever else moves it.</summary>
public class TweenMove : Tween
{
    public bool GoBack = true;                      // the way covered is undone when the next move replaces this one
    public Vector3 from, to;
    public float DelayFactor;                       // the progress already applied

    protected override void Apply(float progress)
    {
        Node.Position += (to - from) * (progress - DelayFactor);
        DelayFactor = progress;
    }
}

/// <summary>A second relative move that a node can carry beside its first.</summary>
public class TweenMove2 : TweenMove;
