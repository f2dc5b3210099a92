namespace Lantern.Game.Tests;

/// <summary>A level map on which a test places units and writes the skill, buff and effect rows that they use.</summary>
public sealed class SkillStage
{
    public const float Life = 1000;

    private readonly Node _space = new("Stage");
    private readonly Scene _map;
    private int _units;

    public SkillStage()
    {
        GameData.mainScene = false;
        var services = new Node("Services");
        if (!LoopListener.getInstance.Alive()) services.Add<LoopListener>();
        services.Add<SoundPlay>();
        services.Add<SkillManager>();
        _map = SceneSystem.Read(Content.Text("scenes")!).First(scene => scene.getID() == SceneManager.LevelMap);
        services.Add<SceneManager>().setCurrentScene(_map);
        RoleProbe.Instance.setTeam2Code(1);
        var camera = new Node("Camera").Add<Camera>();
        camera.Size = 360;
        AppConfig.Instance.camera2D = AppConfig.Instance.camera3D = camera;
        ReplaceRows();
    }

    /// <summary>Makes the rows that a test writes take precedence over the designed ones.</summary>
    public static void ReplaceRows() => RunScript("""
        testRows = {}
        for kind, name in pairs { skill = "getActiveFightSkillInfo", buff = "getBufferDBNode", effect = "getBuffEffectInfo" } do
          local designed = _G[name]
          _G[name] = function(id) return testRows[kind .. id] or designed(id) end
        end
        """);

    public static void RunScript(string source) => ScriptSystem.GetInstance().Run(source, "test");

    /// <summary>A unit that always strikes for 100 and has no armour.</summary>
    public FoeControl Join(int side, int model = 2001, float x = 0)
    {
        var id = 100 + ++_units;
        Entity entity = side == 0 ? new SoldierEntity("", id) : new MonsterEntity("", id);
        entity._namePropMapping = new() { ["ROLE_DIR"] = 0, ["ROLE_STATION"] = 1, ["ROLE_ACTIVE_SKILL"] = 2 };
        entity._properties = new() { [0] = new() { ["value"] = side }, [1] = new() { ["value"] = _units }, [2] = new() { ["value"] = "" } };

        var role = entity.mRole = Content.Make($"Role_{model}@01", _space)!.Get<Role>()!;
        role.InitRole();
        role.mEntity = entity;
        role.mRoleVo = new RoleVo { id = id, team = side, dir = side, maxHp = Life, currentHp = Life, Attributes = new() { DefAttr = 50 } };
        role.Vo.pos = $"{x},-170,0";
        role.Node.Position = new Vector3(x, -170, 0);
        RoleProbe.Instance.mUpdateTeam(role);
        (_map.mys, _map.enemys) = (RoleProbe.Instance.mTeam1, RoleProbe.Instance.mTeam2);

        var unit = role.Node.Add<FoeControl>();
        (unit.role, unit.pveRoleType, unit.foeData) = (role, PVERoleType.Role, new FoeData());
        unit.foeData.SetAttributeFoe(new FoeAttribueDBNode { Hp = Life, AtMin = 100, AtMax = 101, DefAttr = 50, Level = 1 });
        role.MyScriptsCollection = new ScriptsCollection { myFoeControl = unit, myRole = role };
        return unit;
    }

    /// <summary>Gives the unit a skill that plays that template; the columns are written "Name:value Name:value".</summary>
    public MySkillBase Skill(FoeControl unit, int id, string template, string columns = "")
    {
        Row("skill", id, $"SkillPrefab:{template}@01 SkillType:1 AttackDamage:1 TargetLockedMode:1 TargetNum:1 DamageAreaMode:1 {columns}");
        unit.role!._loadServerSkill(id);
        unit.role._LoadSkill(id, false, false);
        var skill = unit.role.getMySkillBase(id)!;
        skill.Node.Put(_space);
        skill.getTargetByEnemyInFight = uid => _space.Below<Role>().Find(role => role.Vo.id == uid);
        return skill;
    }

    /// <summary>A template of the test's own with these parts and trees.</summary>
    public static string Form(int id, string body) =>
        TestTemplates.Add($"Test{id}@01", $"""<node><MySkillBase mRoleMotion="attack"/><ChosenSkillListener/>{body}</node>""")[..^3];

    /// <summary>A buff of one effect that lasts three seconds, unless the columns say otherwise.</summary>
    public static BufferData Buff(int id, int kind, string parameters, string columns = "")
    {
        Row("effect", id, $"Type:{kind} ParaList:{parameters}");
        Row("buff", id, $"Type:1 Time:3000 EndFlag:1 Effect:{id} {columns}");
        return new BufferData(id, 1, 0);
    }

    public static void Row(string table, int id, string columns) =>
        RunScript($"testRows['{table}{id}'] = '{columns.Trim().Replace(" ", "---")}---'");

    public static FoeAttribueDBNode RowOf(FoeControl unit) => unit.foeData!.attribute_FoeData.foeAttribute;

    public static float Lost(FoeControl unit) => MathF.Round(Life - RowOf(unit).Hp, 2);
}
