namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>Moves its object along the lane: once, again and again from the start, or to and fro.</summary>
public class MoveWeather : TreeTask
{
    public int Distance = 100;
    public float Duration = 1;
    public Repeat Style;

    /// <summary>Succeeds at once, while the move goes on.</summary>
    public bool needFastPass;

    private Vector3 BasePos;
    private float mInputTime;

    private float Rounds => (Now.Game - mInputTime) / (Duration > 0 ? Duration : 1);

    private bool HasArrived => Style == Repeat.Once && Rounds >= 1;

    public override void OnStart()
    {
        (BasePos, mInputTime) = (Node.Position, Now.Game);
        DelayFixed.getInstance.RunFunctionLoopUpdate(Step, Node);
    }

    public override Status OnTick()
    {
        Step();
        return needFastPass || HasArrived ? Status.Success : Status.Running;
    }

    public override void OnCompleted() => DelayFixed.getInstance.RemoveRunFunctionLoopUpdate(Step);

    private void Step()
    {
        var share = Style switch
        {
            Repeat.Once => Math.Min(Rounds, 1),
            Repeat.Loop => Rounds % 1,
            _ => 1 - Math.Abs(2 * (Rounds % 1) - 1),
        };
        Node.Position = BasePos + Vector3.UnitX * Distance * share;
        if (HasArrived) OnCompleted();
    }
}
