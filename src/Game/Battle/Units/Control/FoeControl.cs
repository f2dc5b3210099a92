namespace Lantern.Game.Battle.Units;

public enum PVERoleType { None, Role, Enemy }

/// <summary>The side that a unit has been moved to.</summary>
public enum PVEChangeRoleType { None, ChangeRole, ChangeEnemy }

public enum PVERoleState { Alive, Action, Death }

public enum LookFaceType { Null, Left, Rigtht }

/// <summary>Drives one unit of a battle that the client simulates: its data, skills, tree, moves, attacks and death.</summary>
public partial class FoeControl : Component, IDisposable
{
    public FoeData? foeData;
    public Role? role;
    public ScriptsCollection? MyScriptsCollection;

    /// <summary>Every unit that the server sends is a <c>Role</c>, its monsters too; an <c>Enemy</c> comes from a level node.</summary>
    public PVERoleType pveRoleType = PVERoleType.Enemy;

    public PVEChangeRoleType pveChangeRoleType;
    public PVERoleState foeState;
    public GearType myGearType;
    public int mDirection = -1;

    /// <summary>The unit row of a player, hero or soldier.</summary>
    public MonsterDBNode? mdb;

    public bool canAttackAll, isDizzy, isFrozen;

    /// <summary>The unit is disguised as scenery, and nobody aims at it.</summary>
    public bool isScenery;

    /// <summary>The direction that the unit faces from the next frame on.</summary>
    public bool IsRight, isLeft;

    public Action? onDestoryCallback;

    public LevelNode? Foe_Data_LevelNode => foeData?.levelNode;

    public int Foe_Data_LevelNode_FOEID => Foe_Data_LevelNode?.ID ?? -1;

    public string Foe_Data_LevelNode_UUID => Foe_Data_LevelNode?.UUID ?? "";

    public Vector3 figthPos => role?.figthPos ?? default;

    /// <summary>Seconds from the unit's fall to its return.</summary>
    public float resTime => this.Row()?.ResTime ?? 0;

    /// <summary>The game time of the unit's return. Writing 0 clears it, any other value starts the wait.</summary>
    public float freshTime
    {
        get;
        set
        {
            if (value == 0) field = 0;
            else if (this.Row() != null) field = Now.Game + resTime;
        }
    }

    public int AlertRadius => foeData?.basic_FoeData?.TriggerAreaRadius ?? 0;

    /// <summary>The unit's place on the lane.</summary>
    public float X
    {
        get => Node.Position.X;
        private set => Node.Position = Node.Position with { X = value };
    }

    /// <summary>The rule by which the unit wakes is met, and the rule by which that ends is not.</summary>
    public bool IsAwake => Registry.CheckDependToAwakeAction(this) && !Registry.CheckDependToAwakeActionEnd(this);

    /// <summary>Whether a level's unit can be aimed at: it has been on the screen, and the task that it waits for has begun.</summary>
    public bool IsInPlay => !isDead() && !isScenery && (field |= X <= ScreenEdge && Registry.HasTaskBegun(Foe_Data_LevelNode));

    private static PVEObjectsManager Registry => PVEObjectsManager.Instance;

    private static bool IsGameOver => PVEManager.Instance.isPveGameOver;

    private int FoeId => foeData?.basic_FoeData?.Id ?? 0;

    private bool IsFoeNode => Foe_Data_LevelNode is { nodeType: NodeType.FOE };

    public bool Alert(Node target) => (target.Position - Node.Position).AsVector2().Length() <= AlertRadius;

    /// <summary>Remembers attack and defence as they are before a change of places.</summary>
    public void copyAttris()
    {
        if (this.Row() is { } row) (row.oldAt, row.oldDf) = (row.At, row.Df);
    }

    public void ChangeLookFace(LookFaceType type)
    {
        if (type != LookFaceType.Null) (IsRight, isLeft) = (type == LookFaceType.Rigtht, type == LookFaceType.Left);
    }

    /// <summary>Turns the flat puppet about its upright axis.</summary>
    public void Face(bool right) => Node.Angles = Node.Angles with { Y = right ? 0 : 180 };

    public void Dispose()
    {
        foeData?.Dispose();
        (foeData, MyScriptsCollection) = (null, null);
    }

    protected override void OnFrame()
    {
        loadAllVariables();
        LoadSkil();
        checkLaunchAttackMove();
        StopAnimationToIdle();
        if (stopBehaviorTree) return;
        if (!isPaused && !isPauseMove) StepMoves();
        if (!isLaunchAttack && (IsRight || isLeft)) Face(IsRight);
    }

    protected override void OnGone()
    {
        DestroySkills();
        foeData?.Dispose();
        onDestoryCallback?.Invoke();
    }
}
