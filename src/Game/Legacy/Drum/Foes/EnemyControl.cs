namespace Lantern.Game.Legacy.Drum;

/// <summary>Gives an enemy a rhythm of its own: it strikes at intervals while somebody is near, and may move when it is hit.</summary>
public class EnemyControl : ZComponent
{
    private const float MovesFor = 4.5f, LosesSightBeyond = 28;

    public float attackInterval = 2.5f;

    /// <summary>Moves along x for a while after each hit: away from the army, or towards it when below 0.</summary>
    public bool backAttack;

    public float moveSpeed = 0.5f;

    /// <summary>Never joins a marching group; never moves; stands on something and so never moves along x.</summary>
    public bool selfControl, isStatic, isBuilldingNpc;

    /// <summary>The look in use, and what each look adds in life and force.</summary>
    public int npcState;
    [Bound] public List<Node> showState = [];
    public List<ZGameClass.EauipentValue> eauipentValue = [];

    public PositionMove positionMove = null!;

    private float nextAttackTime, canBackAttackTime, _lookForce;

    /// <summary>It has been hit, and moves.</summary>
    public bool isMove => backAttack && Now.Game < canBackAttackTime;

    public virtual void CheckAttack()
    {
        if (Now.Game <= nextAttackTime || positionMove.attackAroundEnermyCount == 0) return;
        nextAttackTime = Now.Game + attackInterval;
        positionMove.CheckEnemyObject();
        positionMove.SetPositionMove(AnimationType.Attack);
    }

    public void ChangeState(int look)
    {
        for (var i = 0; i < showState.Count; i++) showState[i].Shown = i == look;
        if (eauipentValue.Count <= look) return;
        playerProperty.hp += eauipentValue[look].hp;
        playerProperty.power += eauipentValue[look].force - _lookForce;
        _lookForce = eauipentValue[look].force;
    }

    /// <summary>Back for another wave.</summary>
    public void RestartShow()
    {
        positionMove.controller.Enabled = true;
        playerProperty.RestartShow();
        ChangeState(npcState);
    }

    protected override void OnMade()
    {
        base.OnMade();
        positionMove = Node.Get<PositionMove>()!;
        playerProperty.HarmEvent += Hurt;
    }

    protected override void OnFirst() => ChangeState(npcState);

    protected override void OnFrame()
    {
        if (ZGameClass.GameState != ZGameClass.Playing || playerProperty.isDie) return;
        CheckAttack();
        if (isMove) BackAttackMove();
        if (backAttack && positionMove.playerState == PlayerState.Normal) ShowMove();
    }

    protected override void OnLate()
    {
        if (isStatic) positionMove.SetVelocity(VelocityType.All, Vector3.Zero);
        else if (isBuilldingNpc) positionMove.SetVelocity(VelocityType.X, Vector3.Zero);
    }

    private void Hurt(float _) => canBackAttackTime = Now.Game + MovesFor;

    private void BackAttackMove()
    {
        if (positionMove.sceneStart?.havePlayrObject is not [var flag, ..]) return;
        if (Vector3.Distance(flag.WorldPosition, Node.WorldPosition) > LosesSightBeyond) canBackAttackTime = 0;
        else positionMove.controller.Move(new Vector3(moveSpeed * Now.GameStep, 0, 0));
    }

    // An enemy that runs away turns its back.
    private void ShowMove()
    {
        if (positionMove.ani is not { } figure) return;
        ZGameClass.Play(figure, false, isMove ? "NormalMove" : "Normal");
        var scale = figure.Node.Scale;
        figure.Node.Scale = scale with { X = MathF.Abs(scale.X) * (isMove && moveSpeed > 0 ? -1 : 1) };
    }
}
