namespace Lantern.Game.Legacy.Drum;

/// <summary>Something that moves along the stage of a lesson: for a while, or until it has come to its target.</summary>
public class GUIBaseAI : Component
{
    private const float MoveStartsAfter = 0.4f;

    /// <summary>Units in a second, and how near to a target is near enough.</summary>
    public float mStep = 3, mDistance = 1;

    /// <summary>How long a march lasts, a stumble, a leap or a blow, and the longest way to a target, in seconds.</summary>
    public float mMoveTime = 2, mErrorTime = 1, mJumpTime = 1, mTargetMoveTime = 100;

    public PlayerState mCurrentState { get; private set; }

    protected Node? mTarget;
    private float toNormalTime;

    /// <summary>Marches on the next beat.</summary>
    public void mMove()
    {
        Cancel(MoveNow);
        Later(MoveNow, MoveStartsAfter);
    }

    public void mMoveToRight() => Begin(PlayerState.MoveToRight, mTargetMoveTime);
    public void mToTargetMove(Node target) => Begin(PlayerState.ToTargetMove, mTargetMoveTime, target);
    public void mError() => Begin(PlayerState.Error, mErrorTime);
    public void mJump() => Begin(PlayerState.Fly, mJumpTime);
    public void mAttack() => Begin(PlayerState.Attack, mJumpTime);
    public void mDefend() => Begin(PlayerState.Defend, mMoveTime);
    public void mNormal() => playState(PlayerState.Normal);

    /// <summary>Does what another unit is doing, and ends at the same time.</summary>
    public void setPlayerState(GUIBaseAI other)
    {
        if (other.mCurrentState is not (PlayerState.Normal or PlayerState.Move or PlayerState.Fly)) return;
        toNormalTime = other.toNormalTime;
        playState(other.mCurrentState);
    }

    protected virtual void playState(PlayerState state) => mCurrentState = state;

    protected void Begin(PlayerState state, float seconds, Node? target = null)
    {
        (mTarget, toNormalTime) = (target ?? mTarget, Now.Game + seconds);
        playState(state);
    }

    protected override void OnFrame()
    {
        checkState();
        switch (mCurrentState)
        {
            case PlayerState.Normal: mNormalAction(); break;
            case PlayerState.Move or PlayerState.MoveToRight: mMoveAction(1); break;
            case PlayerState.ToTargetMove: mToTargetMoveAction(); break;
            case PlayerState.FindTarget: mFindTargetAction(); break;
        }
    }

    protected virtual void mNormalAction() { }
    protected virtual void mFindTargetAction() => mToTargetMoveAction();

    protected virtual void mMoveAction(float way) => Node.WorldPosition += new Vector3(way * mStep * Now.GameStep, 0, 0);

    protected virtual void mToTargetMoveAction()
    {
        var way = mTarget.Alive() ? mTarget.WorldPosition.X - Node.WorldPosition.X : 0;
        if (MathF.Abs(way) > mDistance) mMoveAction(MathF.Sign(way));
        else mNormal();
    }

    private void checkState()
    {
        if (mCurrentState != PlayerState.Normal && Now.Game >= toNormalTime) mNormal();
    }

    private void MoveNow() => Begin(PlayerState.Move, mMoveTime);
}

/// <summary>The camera of a lesson, which goes along with the army.</summary>
public class GUICameraAI : GUIBaseAI;

/// <summary>A layer of the land behind a lesson. It stays where it is, and its picture rolls by.</summary>
public class GUIBgAI : GUIBaseAI
{
    /// <summary>Widths and heights of the picture for each unit that the army marches.</summary>
    public Vector2 mSpeed = new(0.01f, 0);

    protected override void mMoveAction(float way) => Node.Get<Drawn>()!.Look.Shift += mSpeed * way * mStep * Now.GameStep;
}

/// <summary>A soldier of a lesson.</summary>
public class GUIPlayerAI : GUIBaseAI
{
    /// <summary>The guide has fetched him already.</summary>
    public bool mOwner;

    protected Puppet Figure => Node.Below<Puppet>()[0];

    protected override void playState(PlayerState state)
    {
        base.playState(state);
        Face(1);
        ZGameClass.Play(Figure, true, state switch
        {
            PlayerState.Move or PlayerState.MoveToRight or PlayerState.ToTargetMove or PlayerState.FindTarget => "NormalMove",
            PlayerState.Attack => "Attack",
            PlayerState.Defend => "Pediment",
            PlayerState.Fly => "JumpMove",
            PlayerState.Error => "Error",
            _ => "Normal",
        });
    }

    protected override void mMoveAction(float way)
    {
        base.mMoveAction(way);
        Face(way);
    }

    protected void Face(float way) => Node.Scale = Node.Scale with { X = MathF.Abs(Node.Scale.X) * way };

    // A soldier that was fetched joins the army when he reaches its flag.
    protected override void mToTargetMoveAction()
    {
        base.mToTargetMoveAction();
        if (mOwner && mCurrentState == PlayerState.Normal) GUIScreenController.getInstance?.findPlayer(this);
    }
}

/// <summary>The guide of a lesson: trots beside the flag, and runs ahead to fetch somebody.</summary>
public class GUIElvesAI : GUIPlayerAI
{
    private const float Company = 2.6f;

    private Action? mCallEnd;

    private static Node mPlayer => GUIScreenController.getInstance!.mPlayer;

    /// <summary>Runs to somebody while the army follows, and sends him to the flag.</summary>
    public void mFindTarget(Node target, Action found)
    {
        mCallEnd = found;
        GUIScreenController.getInstance!.mMoveToRight();
        Begin(PlayerState.FindTarget, mTargetMoveTime, target);
    }

    protected override void mNormalAction()
    {
        var way = mPlayer.WorldPosition.X + Company - Node.WorldPosition.X;
        var isApart = MathF.Abs(way) > mDistance;
        if (isApart) mMoveAction(MathF.Sign(way));
        else Face(1);
        // The guide is quicker than the flag and would stop at every other step, so he keeps his walking motion while it marches.
        var isOnHisWay = isApart || mPlayer.Get<GUIPlayerAI>()!.mCurrentState == PlayerState.Move;
        ZGameClass.Play(Figure, false, isOnHisWay ? "NormalMove" : "Normal");
    }

    protected override void mFindTargetAction()
    {
        base.mFindTargetAction();
        if (mCurrentState != PlayerState.Normal || mTarget?.Get<GUIPlayerAI>() is not { mOwner: false } player) return;
        player.mOwner = true;
        GUIScreenController.getInstance!.mNormal();
        player.mToTargetMove(mPlayer);
        var found = mCallEnd;
        mCallEnd = null;
        found?.Invoke();
    }
}
