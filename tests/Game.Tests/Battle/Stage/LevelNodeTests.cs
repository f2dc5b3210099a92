namespace Lantern.Game.Tests;

/// <summary>Units that a level's template brings, on the stage of a running level.</summary>
public class LevelNodeTests : BattlePlayThrough
{
    private const string Foe = """nodeType="FOE" ID="10011" AttributeID="10011001" prefabName="Role_5012@01" """;

    public LevelNodeTests()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Builder.currentLevelPrefab = Content.Make(TestTemplates.Add("Waves@01", $"""
            <node>
              <node><LevelNode {Foe} monsterType="StoryMonster"/></node>
              <node at="1900 41"><LevelNode {Foe} TeamID="1"/></node>
              <node at="2100 41">
                <LevelNode {Foe} TeamID="2" monsterID="2002"><dependArgument dependWave="1" deathTime="1"/></LevelNode>
              </node>
              <LevelOpening/>
            </node>
            """));
        Play(0.2f);
    }

    private static PVEScreenModule Builder => PVEManager.Instance.pveScreenModule!;
    private static PVEObjectsManager Registry => PVEObjectsManager.Instance;

    [Fact]
    public void TheSecondWaveWakesASecondAfterTheFirstHasFallen()
    {
        Assert.Equal(["10011-0", "10011-1"], Builder.screenAllRoleDic.Keys);
        Assert.Equal([-1, -2], Builder.GetScreenAllRole().Select(role => role.Vo.id));
        var (first, second) = (Registry.GetEnemies(1)![0], Registry.GetEnemies(2)![0].myFoeControl);
        Assert.False(Registry.CheckDependToAwakeAction(second));

        Registry.RemoveFoe(1, first, first.LevelNode);
        Assert.Equal((2, 1), (Registry.currentWave, Registry.totalKillMonster));
        Play(0.9f);
        Assert.False(Registry.CheckDependToAwakeAction(second));
        Play(0.2f);
        Assert.True(Registry.CheckDependToAwakeAction(second));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFoeThatIsCalledOverJoinsTheArmyAndIsNoKill()
    {
        var foe = Registry.GetEnemies(2)![0].myFoeControl!;
        Builder.callMonster2Mine(foe, teamPos: 0, behavior: false);
        Play(1);
        Assert.IsType<SoldierEntity>(foe.role!.mEntity);
        Assert.Contains(foe.role, RoleProbe.Instance.mTeam1);
        Assert.DoesNotContain(foe.role, RoleProbe.Instance.mTeam2);
        Assert.Equal(0, Registry.totalKillMonster);
        Assert.Empty(Errors);
    }
}
