namespace Lantern.Game.Debug;

// One order each for the second side of a fight, given on the component's first frame.

/// <summary>Its drummer casts the ultimate.</summary>
public class TestRobotDazhao : Component
{
    protected override void OnFirst()
    {
        if (RoleProbe.Instance.mTeam2.Find(role => role.mEntity is PlayerEntity) is not { } drummer) return;
        drummer.mCommondType = MySkillBase.AttackCommand;
        SkillManager.getInstance.playSkillSieve(drummer.mEntity!, 0);
    }
}

/// <summary>All dodge.</summary>
public class TestRobotDodge : Component
{
    protected override void OnFirst() => RoleProbe.Instance.mTeam2.ToList().ForEach(role => role.mRoleBaseAI?.mDodge());
}

/// <summary>All march.</summary>
public class TestRobotMove : Component
{
    protected override void OnFirst() => RoleProbe.Instance.mTeam2.ToList().ForEach(role => role.mRoleBaseAI?.mMove(0, true));
}

/// <summary>The own side gains energy for its ultimate.</summary>
public class TeseAddPvpEnergy : Component
{
    protected override void OnFirst()
    {
        RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, 1, 1, 3);
        VictoryModuleVo.Instance.Cheak041();
    }
}
