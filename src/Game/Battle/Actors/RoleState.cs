namespace Lantern.Game.Battle.Actors;

/// <summary>What an actor is doing. The numbers travel in action reports.</summary>
public enum RoleState
{
    none = -1,
    Jump = 0,
    Move = 1,
    Idle = 2,
    Death = 3,
    Attack = 4,
    Victory = 5,
    Skill = 6,
    Dizzy = 7,
    LeftBtn = 8,
    RightBtn = 9,
    AttackBack = 10,
    WrongBtn = 11,
    GodRun = 12,
    AlterIdle = 13,
    Dodge = 14,
    SkillRun = 15,
    waitIdle = 16,
    Fanji = 17,
    PoFang = 18,
    Cheer = 19,
    frozen = 20,
    Dazhao = 21,
    Action = 22,
    Fever = 23,
    launchAttack = 24,

    // Hit notifications for the trigger trees; never an actor's state.
    CriSkill = 25,
    Attacked = 26,
    Parry = 27,
    HasAttack = 28,
    HasAttackNotContainDodge = 29,
    AttackedNotContainDodge = 30,
}

/// <summary>The groups into which states fall.</summary>
public static class RoleStates
{
    public static bool IsAtRest(this RoleState state) => state is RoleState.Idle or RoleState.AlterIdle;

    /// <summary>The states in which the entity follows a path.</summary>
    public static bool IsWalking(this RoleState state) =>
        state is RoleState.Move or RoleState.AttackBack or RoleState.GodRun or RoleState.Dodge or RoleState.SkillRun;
}
