namespace Lantern.Game.Tests;

/// <summary>
/// A level map with an army of a leader and three soldiers, front first, and one foe. The test does what the stage would do.
/// </summary>
public abstract class ActorTest : GameTest
{
    private static readonly string[] Properties =
        ["ROLE_DIR", "ROLE_STATION", "ROLE_MOVE_SPEED", "ROLE_GODRUN_RATE", "ROLE_DODGEMOVE_RATE", "ROLE_ATTACKBACK_RATE"];

    private readonly Node _space;

    protected ActorTest()
    {
        _space = new Node("RoleSpace");
        var map = SceneSystem.Read(Content.Text("scenes")!).First(scene => scene.getID() == SceneManager.LevelMap);
        new Node("Maps").Add<SceneManager>().setCurrentScene(map);
        GameData.CurrentScene = FightType.PVE;
        GameData.fightType = FightType.PVE;
        Flags = new Node("Scene").Add<ScreenElements>();
        Probe.setTeam2Code(1);
        Leader = Join<LeaderAI>(new PlayerEntity("", 100), 1001, 600);
        Soldiers = [.. new[] { 900, 780, 480 }.Select((x, i) => Join<TeamSoldierAI>(new SoldierEntity("", 101 + i), 2001 + i, x))];
        Foe = Join<MirrorSoliderAI>(new MonsterEntity("", 200), 5012, 1200);
        Play(0.1f);
    }

    protected static RoleProbe Probe => RoleProbe.Instance;
    protected ScreenElements Flags { get; }
    protected Role Leader { get; }
    protected Role[] Soldiers { get; }
    protected Role Foe { get; }
    protected Role[] Army => [Leader, .. Soldiers];

    /// <summary>The payloads of an event from now on.</summary>
    protected static List<object?> Heard(string name)
    {
        var payloads = new List<object?>();
        DispatchMethod.registerEvent(name, (object? payload) => payloads.Add(payload));
        return payloads;
    }

    protected TeamAIFace ArmyFace() => new() { data = Leader.mRoleBaseAI };

    private Role Join<TAI>(Entity entity, int model, float x) where TAI : RoleBaseAI, new()
    {
        var side = entity is MonsterEntity ? 1 : 0;
        object[] values = [side, model % 10, 200, 1.5f, 3f, 2f];
        entity._namePropMapping = Properties.Index().ToDictionary(property => property.Item, property => property.Index);
        entity._properties = values.Index()
            .ToDictionary(value => value.Index, value => new Dictionary<string, object?> { ["value"] = value.Item });

        var role = entity.mRole = Content.Make($"Role_{model}@01", _space)!.Get<Role>()!;
        role.InitRole();
        role.mEntity = entity;
        role.mRoleVo = new RoleVo
        {
            id = entity.m_unitID, team = side, dir = side, pos = $"{x},41,0", maxHp = 100, currentHp = 100,
            isPlayer = entity is PlayerEntity,
        };
        role.Node.Position = entity.getPoint3DByZ(role.Vo.posVec);
        role.mRoleBaseAI = entity._roleBaseAI = role.Node.Add<TAI>();
        role.mRoleBaseAI._entity = entity;
        Probe.mUpdateTeam(role);
        return role;
    }
}
