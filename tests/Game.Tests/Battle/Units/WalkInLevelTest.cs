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

    protected static void WoundTo(FoeControl unit, float share)
    {
        var life = LifeOf(unit);
        life.ChangeLife(life.maxLife * share - life.foeAttribute.Hp);
        unit.role!.updateBloodSlider(life.foeAttribute.Hp, life.maxLife);
    }

    protected static List<T> OnStage<T>() where T : class => Engine.Stage.Current.Root.Below<T>();

    protected void Enter(int levelId, int playerLevel = 1)
    {
        NewRoleInTheWorld();
        OpenLevel(levelId);
        OnServer(player => player.Profile.Level = playerLevel);
        EnterLevel(levelId);
        Until(() => Foes.Count > 0);
    }
}
