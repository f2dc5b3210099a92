namespace Lantern.Game.Legacy.Drum;

// The run at an enemy, the blows, and what the unit's volumes report.
public partial class PositionMove
{
    private const int MostFever = 35;
    private const float FeverStep = 0.05f;

    /// <summary>Lets the unit's volumes hit for a moment, for the blow of a critical attack.</summary>
    public void StartCollideAttack()
    {
        SetColliderAttack(true);
        Cancel(AttackColliderTime);
        Later(AttackColliderTime, colliderTime);
    }

    public virtual void SetColliderAttack(bool on) => attackColldier.ForEach(blow => blow.SetShow(on));

    /// <summary>Hits a unit. The army's blows grow with its combo.</summary>
    public virtual void AttackEnemy(PlayersProperty target)
    {
        var fever = IsOurs ? Math.Clamp(playerControl?.ferverCount ?? 0, 0, MostFever) : 0;
        hurtHp = target.Harm((1 + FeverStep * fever) * playerProperty.GetAttackForce());
    }

    /// <summary>Shows the spark of a hit.</summary>
    public void ShowAttackEmit(Vector3 point) => sceneStart?.ShowSpark(point);

    /// <summary>Something has entered one of the unit's volumes. True when that was hit.</summary>
    public virtual bool Z7_TriggerEnter(Volume other, string volume)
    {
        if (other.Node.Above<PlayersProperty>() is not { } unit || unit.team == playerProperty.team) return false;
        switch (volume)
        {
            case ColliderEnter.Around when !haveEnermy.Contains(unit): haveEnermy.Add(unit); break;
            case ColliderEnter.Sight when !attackAroundEnermy.Contains(unit): attackAroundEnermy.Add(unit); break;
            case ColliderEnter.Blow when !unit.isDie:
                AttackEnemy(unit);
                ZSound.Effect(attackSound);
                return true;
        }
        return false;
    }

    public virtual void Z7_TriggerExit(Volume other, string volume)
    {
        if (other.Node.Above<PlayersProperty>() is not { } unit) return;
        if (volume == ColliderEnter.Around) haveEnermy.Remove(unit);
        else if (volume == ColliderEnter.Sight) attackAroundEnermy.Remove(unit);
    }

    protected virtual void ToAttack()
    {
        playerState = PlayerState.Attack;
        TakeArmysTarget();
        Stop();
        toNormalTime = Now.Game + AttackTime;
        PlayAni("Attack", again: true);
        ZGameClass.ChangeEmit(attackEmitter, true);
        if (startcolliderTime == 0) StartCollideAttack();
        else Later(StartCollideAttack, startcolliderTime);
    }

    /// <summary>The unit strikes without stopping its run; the motion decides when the blow lands.</summary>
    protected virtual void ToCritAttack()
    {
        (playerState, toNormalTime) = (PlayerState.CritAttack, Now.Game + critAttackTime);
        PlayAni("CritAttack", again: true);
    }

    protected override void OnMeet(Volume mine, Volume other)
    {
        if (mine != controller || playerProperty.isDie) return;
        if (enermyObject != null && other.Solid && other.Node.Above<PlayersProperty>() == enermyObject)
        {
            if (playerState == PlayerState.Pediment_CritAttack) ToCritAttack();
            else if (playerState == PlayerState.Pediment_Attack) ToAttack();
        }
        if (IsOurs && other.Node.Get<Gold>() is { } gold) gold.PickUp();
    }

    private void AttackColliderTime() => SetColliderAttack(false);

    // Without an enemy the unit strikes where it stands.
    private void ToPedimentMove()
    {
        if (enermyObject == null) return;
        toNormalTime = Now.Game + pedimentTime;
        RunAtEnemy();
        PlayAni("Pediment", again: true);
    }

    private void RunAtEnemy()
    {
        if (!isFly && !playerProperty.isDie) Walk(Forward * moveToPediment);
    }

    private void CheckPediment()
    {
        if (playerState is not (PlayerState.Pediment_Attack or PlayerState.Pediment_CritAttack)) return;
        TakeArmysTarget();
        var away = enermyObject.Alive() ? MathF.Abs(enermyObject.Node.WorldPosition.X - Node.WorldPosition.X) : 0;
        var reach = 1 + Chance.Float(0, ReachPlay);
        if (playerState == PlayerState.Pediment_CritAttack)
        {
            if (away < critAttackDistance * reach) ToCritAttack();
        }
        else if (away < attackDistance * reach) ToAttack();
        else PedimentSpace();
    }

    // A unit stops close behind the one before it.
    private void PedimentSpace()
    {
        if (previousObject.Alive() && Vector3.Distance(previousObject.WorldPosition, Node.WorldPosition) < CloseBehind) Stop();
        else RunAtEnemy();
    }
}
