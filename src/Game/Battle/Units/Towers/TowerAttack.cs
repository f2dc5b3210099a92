namespace Lantern.Game.Battle.Units;

/// <summary>One of an arena tower's two attacks. Only the client that speaks for the tower reports its hits.</summary>
public abstract class TowerAttack : Component
{
    protected const int Judgement = 2, Command = 1;

    public int mSkillID;
    public long mTowerID, mTeamID;
    public bool mIsMyTower;
    public Node? mTowerTransform;

    /// <summary>Raised when the server has let the tower use this attack.</summary>
    public string ConfirmEvent => $"{mTowerID}_{mSkillID}";

    protected void ReportHit(Role target) =>
        SkillManager.getInstance.skillAttackOne(mTowerID, mSkillID, [target.Vo.id], Judgement, Command);
}

/// <summary>The burst of the shell: it hits every enemy within the skill's range of the tower.</summary>
public class ShellExplosionProc : TowerAttack
{
    protected override void OnShown()
    {
        if (!mIsMyTower || mTowerTransform == null || SkillSystem.getInstance.getSkillDBNodeBySkillId(mSkillID) is not { } row) return;
        var sides = RoleProbe.Instance;
        foreach (var enemy in sides.mGetTeams(sides.mGetEnemyLeader(mTeamID)).ToList())
        {
            if (!enemy.Alive() || enemy.IsPlayerUnit || enemy.isDead()) continue;
            if (Lane.Between(mTowerTransform, enemy.Node) > row.damageRange) continue;
            SkillManager.getInstance.skillCollision(mTowerID, mSkillID, [enemy.Vo.id], Judgement, Command, false, false, false);
            ReportHit(enemy);
        }
    }
}

/// <summary>The fire spray: it hits the enemies that it touches, but for their player.</summary>
public class FireAttackProc : TowerAttack
{
    protected override void OnMeet(Volume mine, Volume other)
    {
        if (!mIsMyTower || other.Node.Get<Role>() is not { mRoleVo: { isPlayer: false, isTower: false } vo } role) return;
        if (vo.team != mTeamID && !role.isDead()) ReportHit(role);
    }
}
