namespace Lantern.Game.Tests;

/// <summary>A play-through of a level whose template brings on the foes.</summary>
public abstract class WalkInLevelTest : BattlePlayThrough
{
    protected const int Waves = 2001, Camp = 2007;

    protected static PVEObjectsManager Registry => PVEObjectsManager.Instance;

    /// <summary>The level's units that have not fallen, in the order of their making.</summary>
    protected static List<FoeControl> Foes => [.. Registry.GetAllEnemies().Select(foe => foe.myFoeControl!)];

    protected static float ArmyLife => Fight.mys.Sum(own => own.mEntity!.getClientHP());

    protected static FoeAttributeData LifeOf(FoeControl unit) => unit.foeData!.attribute_FoeData;

    public static void WoundTo(FoeControl unit, float share)
    {
        var life = LifeOf(unit);
        life.ChangeLife(life.maxLife * share - life.foeAttribute.Hp);
        unit.role!.updateBloodSlider(life.foeAttribute.Hp, life.maxLife);
    }

    protected static List<T> OnStage<T>() where T : class => Engine.Stage.Current.Root.Below<T>();

    /// <summary>Enters the level with this content on its road, and with further keys of its line in world/levels.lua.</summary>
    protected void EnterRoad(string road, string line = "", int levelId = Waves, int playerLevel = 14)
    {
        TestTemplates.Add("RoadTest@01", $"<node>{road}</node>");
        ChangeLine(levelId, $"walkIn = 'Test', {line}");
        Enter(levelId, playerLevel);
    }

    /// <summary>Changes a level's line in world/levels.lua, before any level has been read.</summary>
    public static void ChangeLine(int levelId, string keys) => SkillStage.RunScript($$"""
        for _, line in ipairs(require "world.levels") do
          if line.id == {{levelId}} then for key, value in pairs { {{keys}} } do line[key] = value end end
        end
        """);

    protected void Enter(int levelId, int playerLevel = 1)
    {
        NewRoleInTheWorld();
        OpenLevel(levelId);
        OnServer(player => player.Profile.Level = playerLevel);
        EnterLevel(levelId);
        Until(() => Foes.Count > 0);
    }

    /// <summary>Enters a level with a player who is strong enough to stay, past the conversation at its start.</summary>
    protected void EnterGrown(int levelId, bool skipsTalk = true)
    {
        NewRoleInTheWorld();
        OpenLevel(levelId);
        OnServer(player => player.Profile.Level = 80);
        EnterLevel(levelId);
        Play(0.5f);
        if (skipsTalk && UIManager.Instance.HasView(UIBaseType.DialogueView)) Stage.Press("Escape");
        Play(0.2f);
    }
}
