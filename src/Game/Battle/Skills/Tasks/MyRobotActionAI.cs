namespace Lantern.Game.Battle.Skills;

/// <summary>The robot opponent's drummer: when its keys make a command, the robot's ready units carry it out.</summary>
public class MyRobotActionAI : MyTeamActionAI
{
    private readonly List<string> mCommondTmp = [];

    public override void OnStart()
    {
        mCommondTmp.Clear();
        base.OnStart();
    }

    protected override void doAction(string key)
    {
        mCommondTmp.Add(key);
        if (!mCommondTmp.SequenceEqual(KeysOf(roleAction).Where(expected => expected.Length > 0))) return;
        var sides = RoleProbe.Instance;
        if (!sides.isReady(out var ready, sides.team2Code, true)) return;
        foreach (var unit in ready)
        {
            if (unit.mRoleBaseAI is not { } ai) continue;
            if (unit.mEntity is PlayerEntity leader) Lead(unit, leader);
            else if (roleAction is RoleState.Attack or RoleState.Skill) Strike(unit, ai, MySkillBase.AttackCommand);
            else if (roleAction == RoleState.PoFang) Strike(unit, ai, MySkillBase.BreakCommand);
            Follow(unit, ai);
        }
    }

    private static void Strike(Role unit, RoleBaseAI ai, int command)
    {
        unit.mCommondType = command;
        ai.mPlaySkill(true, command);
    }

    /// <summary>The commands that every unit follows.</summary>
    private void Follow(Role unit, RoleBaseAI ai)
    {
        switch (roleAction)
        {
            case RoleState.Move:
                unit.mCommondType = (int)CommondActionType.Move;
                ai.mMove(0, true);
                break;
            case RoleState.Fanji:
                ai.mPlayAction((int)RoleState.Fanji, true);
                break;
            case RoleState.Dodge:
                unit.mCommondType = (int)CommondActionType.Dodge;
                ai.mDodge();
                break;
        }
        // The server works out the effect of a dodge or a march, and it hears of a robot's only through this report.
        if (roleAction is RoleState.Move or RoleState.Dodge)
            ActionReport.Send(ActorsEvents.CS_ROLE_NORMAL_ACT, [unit.Vo.id, (int)roleAction]);
    }

    /// <summary>The commands that are the leader's alone.</summary>
    private void Lead(Role unit, PlayerEntity leader)
    {
        switch (roleAction)
        {
            case RoleState.Dazhao:
                unit.mCommondType = MySkillBase.AttackCommand;
                SkillManager.getInstance.playSkillSieve(leader, 0);
                break;
            case RoleState.Jump:
                if (RoleProbe.Instance.changePos(unit, out var first, true, false, true, 1)) RoleProbe.Instance.changeFirstRole(first);
                break;
            case RoleState.Action when sharedShakeObj.Value is { } tapped && tapped.Alive():
                unit.mCommondType = (int)CommondActionType.shake;
                if (tapped.Get<Role>() is not { mEntity: NpcEntity, mRoleState: not RoleState.Action } weather) break;
                weather.Vo.team = unit.Vo.team;
                weather.mRoleBaseAI?.mPlayAction((int)RoleState.Action, true);
                break;
        }
    }
}

/// <summary>Puts the robot's army into fever: it grows, and the script chooses its fever skills.</summary>
public class MyRobotInFever : MyAction
{
    protected virtual bool Fever => true;

    public override void OnStart()
    {
        if (GameData.isRobotFever == Fever) return;
        GameData.isRobotFever = Fever;
        if (!Combat.IsRelayed || role == null) return;
        foreach (var unit in RoleProbe.Instance.mGetTeams(role)?.FindAll(unit => !unit.Vo.isPlayer) ?? []) unit.FollowFever(Fever);
    }
}

/// <summary>Ends the robot army's fever.</summary>
public class MyRobotOutFever : MyRobotInFever
{
    protected override bool Fever => false;
}
