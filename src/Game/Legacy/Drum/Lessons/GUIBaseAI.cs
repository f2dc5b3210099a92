namespace Lantern.Game.Legacy.Drum;

/// <summary>Something that moves along the stage of a lesson: for a while, or until it has come to its target.</summary>
public class GUIBaseAI : Component
{
    private const float MarchSeconds = 2, ActSeconds = 1;

    /// <summary>Units in a second, and how near to a target is near enough.</summary>
    public float mStep = 3, mDistance = 1;

    protected PlayerState mCurrentState;

    private Func<float> mTarget = null!;
    private Action? mCallEnd;
    private float toNormalTime;

    public virtual void playState(PlayerState state)
    {
        mCurrentState = state;
        toNormalTime = Now.Game + state switch
        {
            PlayerState.Normal or PlayerState.MoveToRight or PlayerState.ToTargetMove => float.MaxValue,
            PlayerState.Move => MarchSeconds,
            _ => ActSeconds,
        };
    }

    /// <param name="target">Where along the stage, at every moment.</param>
    public void mToTargetMove(Func<float> target, Action? end = null)
    {
        (mTarget, mCallEnd) = (target, end);
        playState(PlayerState.ToTargetMove);
    }

    protected override void OnFrame()
    {
        if (Now.Game >= toNormalTime) playState(PlayerState.Normal);
        if (mCurrentState is PlayerState.Move or PlayerState.MoveToRight) Step(1);
        if (mCurrentState != PlayerState.ToTargetMove) return;
        var way = mTarget() - Node.WorldPosition.X;
        if (MathF.Abs(way) > mDistance)
        {
            Step(MathF.Sign(way));
            return;
        }
        playState(PlayerState.Normal);
        mCallEnd?.Invoke();
    }

    private void Step(float way) => Node.WorldPosition += new Vector3(way * mStep * Now.GameStep, 0, 0);
}

/// <summary>A soldier of a lesson.</summary>
public class GUIPlayerAI : GUIBaseAI
{
    public override void playState(PlayerState state)
    {
        base.playState(state);
        ZGameClass.Play(Node.Below<Puppet>()[0], true, state switch
        {
            PlayerState.Move or PlayerState.MoveToRight or PlayerState.ToTargetMove => "NormalMove",
            PlayerState.Attack => "Attack",
            PlayerState.Defend => "Pediment",
            PlayerState.Fly => "JumpMove",
            PlayerState.Error => "Error",
            _ => "Normal",
        });
    }
}

/// <summary>The guide of a lesson: trots beside the flag, and runs ahead to fetch somebody.</summary>
public class GUIElvesAI : GUIPlayerAI
{
    private const float Company = 2.6f;

    [Bound] public Node leader = null!;

    private float Place => leader.WorldPosition.X + Company;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (mCurrentState == PlayerState.Normal && MathF.Abs(Place - Node.WorldPosition.X) > 2 * mDistance) mToTargetMove(() => Place);
    }
}
