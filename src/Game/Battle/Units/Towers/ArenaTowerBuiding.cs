/*
 * Runs one arena tower. On the client that speaks for it, a looping routine picks an attack, waits
 * and sends a request, while the effects wait for the attack's confirm event. Setting
 * buildingEntity hands the team and tower id to both attacks, registers the events and starts the
 * loop. Being shown starts the loop too; being hidden or the reward event stops it together with
 * the effects.
 */
namespace Lantern.Game.Battle.Units;

/// <summary>A tower of the arena. The client that speaks for it asks for its attacks; all show those the server confirms.</summary>
public class ArenaTowerBuiding : Component
{
    private const float RestSeconds = 4, FireChargeSeconds = 4, ShellChargeSeconds = 6, BlastSeconds = 2;
    private const int SkillAction = 6;

    /// <summary>The fire spray and its charge; the shell's charge, the shell and its blast.</summary>
    [Bound] public Node mPenhupFx = null!, mXuliFx = null!, mTaDingXuli = null!, mTaDingPaoDan = null!, mTaDingPaoDanZhaKai = null!;

    [Bound] public MoveTween mTaDingPaoDanPos = null!;
    [Bound] public ShellExplosionProc mShellExplosion = null!;
    [Bound] public FireAttackProc mFireAttack = null!;

    private bool _myTower;

    public Entity? buildingEntity
    {
        get;
        set
        {
            field = value;
            if (value != null) initBuilding(value);
        }
    }

    public void startAttackAI(object? _ = null)
    {
        // Until an entity is set _myTower is false, so being shown first starts nothing and
        // initBuilding starts the loop later.
        if (_myTower) Run(AttackCycle());
    }

    public void stopAttackAI(object? _ = null)
    {
        // A routine stopped midway never reaches the line that hides its current effect, so all
        // five are hidden here.
        StopRoutines();
        foreach (var effect in new[] { mPenhupFx, mXuliFx, mTaDingXuli, mTaDingPaoDan, mTaDingPaoDanZhaKai }) effect.Shown = false;
    }

    public void startTaDingAttack(object? _) =>
        Show((mTaDingXuli, ShellChargeSeconds), (mTaDingPaoDan, mTaDingPaoDanPos.Length), (mTaDingPaoDanZhaKai, BlastSeconds));

    public void startPenghuoAttack(object? _) => Show((mXuliFx, FireChargeSeconds), (mPenhupFx, BlastSeconds));

    protected override void OnShown() => startAttackAI();

    protected override void OnHidden() => stopAttackAI();

    private void initBuilding(Entity entity)
    {
        var team = entity.GetLong("ROLE_IDENTITY");
        _myTower = team == RoleProbe.Instance.team1Code || entity.isRobot;
        foreach (var attack in new TowerAttack[] { mShellExplosion, mFireAttack })
        {
            (attack.mTeamID, attack.mTowerID) = (team, entity.m_unitID);
            (attack.mIsMyTower, attack.mTowerTransform) = (_myTower, Node.Parent);
        }
        // The event name is built from the tower and skill ids, so the tower id must be set before
        // this: tower 7 with skill 30 listens for "7_30".
        DispatchMethod.registerEvent(mShellExplosion.ConfirmEvent, startTaDingAttack);
        DispatchMethod.registerEvent(mFireAttack.ConfirmEvent, startPenghuoAttack);
        DispatchMethod.registerEvent(BattleUiEvents.SC_DoneReward, stopAttackAI);
        startAttackAI();
    }

    private IEnumerator<Rest> AttackCycle()
    {
        while (true)
        {
            yield return Rest.Seconds(RestSeconds);
            var sprays = Chance.Float(0, 2) < 1;
            // With the rest before it, a spray is asked for 4 + 4 = 8 seconds into the cycle, a
            // shell after 4 + 6 + 2 = 12 seconds plus its flight.
            yield return Rest.Seconds(sprays ? FireChargeSeconds : ShellChargeSeconds + mTaDingPaoDanPos.Length + BlastSeconds);
            Ask(sprays ? mFireAttack : mShellExplosion);
        }
    }

    private void Ask(TowerAttack attack)
    {
        if (buildingEntity?.mRole is not { } role) return;
        List<object> act = [attack.mTowerID, SkillAction, attack.mSkillID, 1];
        if (role.IsOwnSide || RoleProbe.Instance.isTeam2CodeRobot()) DispatchMethod.dispatchEvent(ActorsEvents.CC_ROLE_NORMAL_ACT, act);
        Combat.Request(ActorsEvents.CS_ROLE_NORMAL_ACT, act);
    }

    private void Show(params (Node Effect, float Seconds)[] steps)
    {
        // A confirm event may come while the node is inactive; its effects are then skipped, not
        // kept for later.
        if (Node.Active) Run(InTurn(steps));
    }

    private IEnumerator<Rest> InTurn((Node Effect, float Seconds)[] steps)
    {
        foreach (var (effect, seconds) in steps)
        {
            effect.Shown = true;
            effect.Get<Tween>()?.Restart();
            yield return Rest.Seconds(seconds);
            effect.Shown = false;
        }
    }
}
