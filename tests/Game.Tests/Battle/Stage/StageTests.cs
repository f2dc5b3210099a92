namespace Lantern.Game.Tests;

/// <summary>What a level may ask of its stage: a tip before the fight, units made at drawn places, a camera that picks its foe.</summary>
public class StageTests : BattlePlayThrough
{
    private const string Foe = """nodeType="FOE" ID="10011" AttributeID="10011001" prefabName="Role_5012@01" """;

    public StageTests() => NewRoleInTheWorld();

    private static PVEScreenModule Builder => PVEManager.Instance.pveScreenModule!;

    [Fact]
    public void TheChapterTipHoldsTheFightUntilItIsTapped()
    {
        ScreenModule.isOpenLevelInfo = true;
        EnterLevel(1001);
        var life = FoeLife;
        Play(8);
        Assert.Equal(life, FoeLife);
        Stage.Tap(Find("goOn"));
        Play(8);
        Assert.True(FoeLife < life);
        Assert.Equal(Fight.CurLevelDBNode!.limitTime - 8, Fight.leftTimer, tolerance: 1.1f);
    }

    [Fact]
    public void CandidatesAreUsedUpAndRuleOutTheirGroup()
    {
        Build($"""
            <node at="1900 41">
              <LevelNode {Foe} TeamID="1"/>
              <node name="once">
                <LevelNode {Foe} TeamID="1"/>
                <LevelNodeInfo levelNode="once" Group="1" Position="2000 41 0" RomoveType="Self"/>
              </node>
              <node name="twice">
                <LevelNode {Foe} TeamID="1"/>
                <LevelNodeInfo levelNode="twice" Group="2" Position="2100 41 0" FinishTrigger="Add" RomoveType="TriggerMoreEqual"
                  RemoveTriggerMsgValue="2" RemoveGroupList="2"/>
              </node>
            </node>
            """);
        var draws = string.Concat("11222".Select(group => $"""<CreateLevelNodeInfo type="Group" GroupList="{group}"/>"""));
        Builder.GetScreenAllRole()[0].Node.Add<Tree>().Source = TestTemplates.Add("Draws@01", $"<Tree><all>{draws}</all></Tree>");
        Play(0.3f);
        Assert.Equal([1900, 2000, 2100, 2100], Builder.GetScreenAllRole().Select(role => role.X));
        Assert.Empty(PVEScreenModule.Static_GetScreenAllLevelNodeInfo());
    }

    [Fact]
    public void TheCameraPrefersTheBossAndBringsItIntoItsBand()
    {
        Build($"""
            <node at="1700 41"><LevelNode {Foe} TeamID="1" monsterType="EliteMonster"/></node>
            <node at="2300 41"><LevelNode {Foe} TeamID="1" monsterType="Boss"/></node>
            <CameraMoveAndScale/>
            """);
        var (camera, foes) = (CameraMoveAndScale.Instance!, Builder.GetScreenAllRole());
        Builder.maxSize = 1;
        Assert.Equal(CameraMoveAndScaleType.Riziz, camera.m_targetType);
        foes.ForEach(foe => CameraMoveAndScale.OnActivateFoe(foe.foeControl!));
        Play(3);
        Assert.Equal((foes[1].Node, CameraMoveAndScaleType.Boss), (camera.m_target, camera.m_targetType));
        Assert.InRange(foes[1].X - ScreenElements.getInstance!.getNowScreen2SceneLeftINRoleSpace.X, 1170, 1190);

        foes[1].Node.Position -= Vector3.UnitX * 100;
        Assert.False(camera.TargetAtEdge());
        Assert.Equal([50, 0, 0], new[] { 50, 300, -200 }.Select(step => camera.ChangePos(Vector3.UnitX * step).X));
        foes[1].Node.Position += Vector3.UnitX * 200;
        Assert.True(camera.TargetAtEdge());
    }

    private void Build(string nodes)
    {
        EnterLevel(1001);
        Builder.currentLevelPrefab = Content.Make(TestTemplates.Add("Nodes@01", $"<node>{nodes}<LevelOpening/></node>"));
        Play(0.2f);
    }
}
