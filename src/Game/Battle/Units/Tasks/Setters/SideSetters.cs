namespace Lantern.Game.Battle.Units.Tasks;

public enum AttackStateType { CanAttack, NotCanAttack }

/// <summary>Makes a unit of no side a target, or scenery again.</summary>
public class SetAttackState : MyAction
{
    public AttackStateType type;
    public bool AddBlood = true;

    public override void OnStart()
    {
        if (role == null) return;
        if (type == AttackStateType.NotCanAttack) Node.Need<AddEnemy>().Leave();
        else if (!RoleProbe.Instance.mTeam2.Contains(role)) Node.Need<AddEnemy>().Join(AddBlood);
    }
}

/// <summary>Lets the unit fight for the player, so that foes may attack it, or sends it back.</summary>
public class SetAttackStateByEnemy : MyAction
{
    private const int FoeSide = 1;

    public AttackStateType type;
    public bool AddBlood = true;

    /// <summary>Keeps trying until the unit has come over from the enemy's side.</summary>
    public bool isUpdate;

    public override Status OnTick()
    {
        if (role == null) return Status.Success;
        var (side, joins) = (Node.Need<AddTeam1>(), type == AttackStateType.CanAttack);
        if (joins) role.Vo.team = RoleProbe.Instance.team1Code;
        else if (side.IsChangeTeam) role.Vo.team = FoeSide;
        if (joins) side.Join(AddBlood);
        else side.Leave();
        Tree.NeedVar(TreeVariables.IsCanAttack, false).Value = joins;
        return isUpdate && joins && !side.IsChangeTeam ? Status.Running : Status.Success;
    }
}
