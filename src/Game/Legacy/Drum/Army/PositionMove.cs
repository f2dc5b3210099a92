namespace Lantern.Game.Legacy.Drum;

/// <summary>What a unit of the old plays is doing.</summary>
public enum PlayerState
{
    Normal, Move, NomalMove, ToTargetMove, AttackMove, Attack, CritAttack, Pediment_Attack, Pediment_CritAttack,
    Left, Right, MoveToLeft, MoveToRight, Error, Fly, Defend, FindTarget,
}

/// <summary>The orders that a unit can be given.</summary>
public enum AnimationType { Normal, Tiko, Zum, Attack, CritAttack, Move, Error, Festivity }

public enum VelocityType { None, X, Y, Z, All }

public enum ForwardPosition { Left, Right }

public enum NpcType { Null, Shield, Knife, Arche }

/// <summary>
/// Moves and fights one unit: walks to its place in the formation, carries out the army's orders after a moment of its own, runs at
/// its enemy and strikes. The army marches along x.
/// </summary>
public partial class PositionMove : ZComponent
{
    protected const float Gravity = -10;
    private const float FlightSeconds = 0.6f, DrumStep = 1, SlowestAnswer = 0.3f, DefendSeconds = 2;
    private const float OnPlace = 0.2f, LongestLag = 1.5f, ShortestLag = 1, Room = 0.45f, CloseBehind = 0.55f, ReachPlay = 0.25f;

    public NpcType npcType;
    public ForwardPosition forwardPosition = ForwardPosition.Right;

    // Seconds: a blow, how long it hits and after which delay, a critical blow, a march, a run at the enemy, a stumble.
    public float AttackTime = 1, colliderTime = 0.3f, startcolliderTime, critAttackTime = 1.5f, MoveTime = 2,
        pedimentTime = 1, errorTime = 1;

    public float moveSpeed = 2, moveToPediment = 3;
    public float attackDistance = 1.2f, critAttackDistance = 1.2f;
    public string attackSound = "";

    /// <summary>At rest the unit walks to its target instead of keeping its distance.</summary>
    public bool isControlTargetMove;
    public bool canMove = true;

    /// <summary>For developers: the log tells of every change of its velocity.</summary>
    public bool isTry;

    public Puppet? ani;
    public PlayerControl? playerControl { get; private set; }
    public SceneStart? sceneStart { get; private set; }
    public MainCamera? mainCamera;
    public Walker controller = null!;

    public PlayerState playerState;
    public PlayersProperty? enermyObject;
    public readonly List<PlayersProperty> haveEnermy = [], attackAroundEnermy = [];
    public Vector3 targetPosition, moveVelocity;

    /// <summary>The dust of a blow.</summary>
    [Bound] public Particles? attackEmitter;

    /// <summary>The unit that this one follows at some distance while it rests.</summary>
    public Node? previousObject;

    /// <summary>The nearest other unit of the army.</summary>
    public PositionMove? nearObject;

    /// <summary>How far it came along x in the last frame.</summary>
    public float moveForwardPosition;

    public bool isFly;

    /// <summary>The damage of the last hit that this unit dealt.</summary>
    public float hurtHp = -1;

    protected float toNormalTime;

    private List<ColliderEnter> attackColldier = [];
    private Vector3 startPosition, previousPosition, tryScale;

    public bool IsOurs => Node.Tag == "Player";
    public int attackAroundEnermyCount => attackAroundEnermy.Count(enemy => !enemy.isDie);

    /// <summary>The flag walks, and the army with it.</summary>
    public bool GetIsMove => playerState == PlayerState.NomalMove && moveForwardPosition != 0;

    protected float Forward => forwardPosition == ForwardPosition.Right ? 1 : -1;

    /// <summary>It keeps behind another unit, or before an enemy, that has not fallen.</summary>
    private bool Follows => previousObject.Alive() && previousObject.Get<PlayersProperty>() is not { isDie: true };

    /// <summary>Gives an order, which the unit carries out a moment later. A unit that stumbles or has fallen ignores it.</summary>
    public virtual void SetPositionMove(AnimationType order) => Run(SetPositionMoveTime(order));

    public void SetVelocity(VelocityType type, Vector3 v)
    {
        moveVelocity = type switch
        {
            VelocityType.X => moveVelocity with { X = v.X },
            VelocityType.Y => moveVelocity with { Y = v.Y },
            VelocityType.Z => moveVelocity with { Z = v.Z },
            VelocityType.All => v,
            _ => moveVelocity,
        };
        if (isTry) MyDebug.Log($"{type}   {v}  {playerState}");
    }

    public void SetTargetPosition(Vector3 v) => targetPosition = v;
    public void SetPlayerControl(PlayerControl c) => playerControl = c;
    public void SetSceneStart(SceneStart s) => sceneStart = s;
    public void SetPreviousObject(Node? o) => previousObject = o;

    public void ChangeScale(float delta) => ani?.Node.Scale = tryScale *= 1 + delta;

    /// <summary>Of the living, the nearest along x.</summary>
    public PlayersProperty? GetNearEnemy(List<PlayersProperty> list) =>
        list.Where(enemy => enemy.Alive() && !enemy.isDie).MinBy(enemy => MathF.Abs(enemy.Node.WorldPosition.X - Node.WorldPosition.X));

    public void CheckEnemyObject() => enermyObject = GetNearEnemy(attackAroundEnermy) ?? enermyObject;

    public virtual void Tiko() => TakeDrumStep(PlayerState.Left, "Left");
    public virtual void Zum() => TakeDrumStep(PlayerState.Right, "Right");

    public virtual bool Attack()
    {
        TakeArmysTarget();
        playerState = PlayerState.Pediment_Attack;
        ToPedimentMove();
        return false;
    }

    public virtual void CritAttack()
    {
        Attack();
        playerState = PlayerState.Pediment_CritAttack;
    }

    public virtual void Move()
    {
        TakeArmysTarget();
        toNormalTime = Now.Game + MoveTime;
        var units = sceneStart?.havePlayrObject.Count ?? 0;
        var leaps = playerControl is { isFerver: true } && Chance.Int(0, Math.Max(1, units)) < units / 3;
        PlayAni(leaps ? "JumpMove" : enermyObject != null ? "AttackMove" : "NormalMove", again: true);
        playerState = PlayerState.ToTargetMove;
    }

    public virtual void Error()
    {
        playerState = PlayerState.Error;
        toNormalTime = Now.Game + errorTime;
        Stop();
        PlayAni("Error");
    }

    public void Festivity() => PlayAni("Festivity", again: true);

    /// <summary>Defends for a while, in which the unit takes only half of all damage.</summary>
    public virtual void defend()
    {
        playerState = PlayerState.Defend;
        PlayAni("Pediment", again: true);
        toNormalTime = playerProperty.mDefendEndTime = Now.Game + playerProperty.mDefendTime;
        playerProperty.mIsDefending = true;
        Stop();
    }

    /// <summary>Throws the unit back and up.</summary>
    public virtual void RetreatFly(float power)
    {
        var speed = moveSpeed * power;
        SetVelocity(VelocityType.All, new Vector3(-Forward * speed, speed, 0));
        (playerState, isFly, toNormalTime) = (PlayerState.Fly, true, Now.Game + FlightSeconds);
        if (IsOurs) sceneStart?.showSay.SetSayText(DrumText.Any(DrumText.ThrownText));
    }

    /// <summary>Tosses the unit into the air, where it can do nothing.</summary>
    public virtual void LightShow(float power)
    {
        SetVelocity(VelocityType.All, new Vector3(0, moveSpeed * power, 0));
        (playerState, isFly, toNormalTime) = (PlayerState.Fly, true, Now.Game + FlightSeconds);
    }

    /// <summary>Called at every change of the unit's life.</summary>
    public virtual void Harm(float amount) { }

    protected override void OnMade()
    {
        base.OnMade();
        controller = Node.Get<Walker>()!;
        ani ??= Node.Below<Puppet>(hidden: true).FirstOrDefault();
        attackColldier = Node.Below<ColliderEnter>(hidden: true).FindAll(relay => relay.Name == ColliderEnter.Blow);
        tryScale = ani?.Node.Scale ?? Vector3.One;
        mainCamera = DrumBox.Find<MainCamera>();
        startPosition = previousPosition = Node.WorldPosition;
        if (playerProperty.mDefendTime == 0) playerProperty.mDefendTime = DefendSeconds;
        if (Node.Below<DrumFigure>(hidden: true).FirstOrDefault() is { } figure) figure.Struck += StartCollideAttack;
    }

    protected override void OnFirst()
    {
        sceneStart ??= DrumBox.Find<SceneStart>();
        ToNormal();
    }

    protected override void OnFrame()
    {
        haveEnermy.RemoveAll(enemy => !enemy.Alive());
        attackAroundEnermy.RemoveAll(enemy => !enemy.Alive());
        UsGravity();
        CheckFlyState();
        if (playerProperty.mDefendEndTime > 0 && Now.Game > playerProperty.mDefendEndTime)
            (playerProperty.mIsDefending, playerProperty.mDefendEndTime) = (false, 0);
        if (playerProperty.isDie) Stop();
        else Act();
        moveForwardPosition = Node.WorldPosition.X - previousPosition.X;
        previousPosition = Node.WorldPosition;
    }

    protected override void OnLate()
    {
        if (playerState is PlayerState.ToTargetMove or PlayerState.Left or PlayerState.Right) TargetMove();
        KeepZ();
        if (playerProperty.isDie)
        {
            if (!controller.OnGround) Stop();
            else controller.Enabled = false;
        }
        if (!canMove) Stop();
    }

    /// <summary>Walks straight ahead.</summary>
    protected void ToMove() => Walk(Forward);

    protected void Stop() => SetVelocity(VelocityType.X, Vector3.Zero);
    protected void Walk(float way) => SetVelocity(VelocityType.X, new Vector3(way * moveSpeed, 0, 0));
    protected bool PlayAni(string name, bool again = false) => ZGameClass.Play(ani, again, name);

    protected void UsGravity()
    {
        if (!controller.OnGround) moveVelocity.Y += Now.GameStep * Gravity;
        controller.Move(moveVelocity * Now.GameStep);
    }

    protected void CheckFlyState()
    {
        if (!isFly || !controller.OnGround || moveVelocity.Y > 0) return;
        Stop();
        isFly = false;
    }

    /// <summary>Keeps the unit on its line of the road.</summary>
    protected void KeepZ() => Node.WorldPosition = Node.WorldPosition with { Z = startPosition.Z };

    /// <summary>Goes to its place in the formation.</summary>
    protected virtual void TargetMove()
    {
        var way = targetPosition.X - Node.WorldPosition.X;
        if (MathF.Abs(way) > OnPlace) Walk(MathF.Sign(way));
        else if (playerState != PlayerState.ToTargetMove || isControlTargetMove) Stop();
    }

    /// <summary>Returns to rest.</summary>
    protected virtual void ToNormal()
    {
        if (playerProperty.hp > 0)
        {
            TakeArmysTarget();
            var isAlert = IsOurs && enermyObject != null;
            var walks = isControlTargetMove && MathF.Abs(targetPosition.X - Node.WorldPosition.X) > OnPlace;
            PlayAni(isAlert ? "AttackMove" : walks ? "NormalMove" : "Normal");
        }
        if (playerState == PlayerState.Attack) SetColliderAttack(false);
        Stop();
        playerState = isControlTargetMove ? PlayerState.ToTargetMove : PlayerState.Normal;
    }

    private IEnumerator<Rest> SetPositionMoveTime(AnimationType order)
    {
        yield return Rest.Seconds(Chance.Float(0, SlowestAnswer));
        if (playerState == PlayerState.Error || playerProperty.isDie) yield break;
        switch (order)
        {
            case AnimationType.Tiko: Tiko(); break;
            case AnimationType.Zum: Zum(); break;
            case AnimationType.Attack: Attack(); break;
            case AnimationType.CritAttack: CritAttack(); break;
            case AnimationType.Move: Move(); break;
            case AnimationType.Error: Error(); break;
            case AnimationType.Festivity: Move(); Festivity(); break;
        }
    }

    // The whole army fights the enemy that the flag has chosen.
    private void TakeArmysTarget()
    {
        if (IsOurs && sceneStart != null) enermyObject = sceneStart.GetNearEnermy();
    }

    private void TakeDrumStep(PlayerState state, string motion)
    {
        if (!controller.OnGround) return;
        (toNormalTime, playerState) = (Now.Game + DrumStep, state);
        if (!isFly) Stop();
        if (!playerProperty.isDie) PlayAni(motion);
    }

    // Goes on with what it does: ends it in time, strikes when its enemy is in reach, keeps its distance at rest.
    private void Act()
    {
        CheckMove();
        CheckPediment();
        if (playerState == PlayerState.Normal) KeepFormation();
    }

    private void CheckMove()
    {
        if (Now.Game <= toNormalTime || playerState == PlayerState.Normal) return;
        if (playerState == PlayerState.Pediment_Attack) ToAttack();
        else if (playerState == PlayerState.Pediment_CritAttack) ToCritAttack();
        else ToNormal();
    }

    // At rest a unit stays between one and one and a half behind the one that it follows.
    private void KeepFormation()
    {
        if (!Follows)
        {
            AdjustmentPosition();
            return;
        }
        var toPreviousObjectDistance = previousObject!.WorldPosition.X - Node.WorldPosition.X;
        if (toPreviousObjectDistance is >= ShortestLag and <= LongestLag) Stop();
        else Walk(toPreviousObjectDistance > LongestLag ? 1 : -1);
    }

    // A unit that follows nobody steps away from its neighbour. Only shields make room for shields, and only bows for bows.
    private void AdjustmentPosition()
    {
        Stop();
        if (playerControl == null || playerProperty.playerType == PlayerType.Flag) return;
        // Those that follow keep their distance by themselves. If both sides gave way, they would walk off the stage.
        nearObject = playerControl.positionMove
            .Where(unit => unit != this && unit.Alive() && !unit.playerProperty.isDie && !unit.Follows)
            .MinBy(unit => MathF.Abs(unit.Node.WorldPosition.X - Node.WorldPosition.X));
        if (nearObject?.playerProperty.playerType is not { } type || type == PlayerType.Flag
            || (type is PlayerType.Shield or PlayerType.Arche && type != playerProperty.playerType)) return;
        var ahead = Node.WorldPosition.X - nearObject.Node.WorldPosition.X;
        if (MathF.Abs(ahead) < Room) Walk(ahead > 0 ? 1 : -1);
    }
}
