namespace Lantern.Game.Tests;

/// <summary>What a level can give the chief whom the server has sent, and the foes of a road.</summary>
public class ChiefTests : PropLevelTest
{
    private static Role Chief => Fight.enemys.First(foe => foe.Vo.dbId == Row().triggerMonsterId);

    private static void AddChief(string settings, string tree) => TestTemplates.Add("chief-testLevel@01", $"""
        <node>
          <LevelNode monsterType="StoryMonster"><endGameByLowHP {settings}/></LevelNode>
          <ChiefNode tree="{TestTemplates.Add("ChiefTest@Tree", $"<Tree>{tree}</Tree>")}"/>
        </node>
        """);

    [Fact]
    public void AChiefFollowsItsTreeAndGivesUpBelowAShareOfItsLife()
    {
        EnterWith("chief-test", setUp: () =>
        {
            AddChief("""monsterType="LowBlood" hpPercent="0.15" """,
                """<repeat><all><IsHp Type="LessEqual" m_Value="50"/>"""
                + """<BuffAction BuffID="200101" type="Myself" OperationTimer="1"/><wait waitTime="99"/></all></repeat>""");
            Row().modeList[(int)PveWinType.KillBoss] = 0;
        });
        Assert.Equal($"{Row().triggerMonsterId}-0", Chief.foeControl!.Foe_Data_LevelNode_UUID);
        Assert.False(Holds(Chief, 200101));
        WoundTo(0.5f);
        Play(0.5f);
        Assert.True(Holds(Chief, 200101));
        Assert.Null(Verdict);
        WoundTo(0.1f);
        Until(() => Verdict == true, seconds: 1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheChiefsFallWinsTheFightAndHisHelpersLeaveWithHim()
    {
        EnterWith("", 1003);
        var chief = Fight.Target!;
        var others = Fight.enemys.FindAll(foe => foe != chief);
        Kill(others[0]);
        Play(0.5f);
        Assert.Null(Verdict);
        Kill(chief);
        Until(() => Verdict == true, seconds: 1);
        Shoot("chief-falls", after: 0.5f);
        Assert.All(others, foe => Assert.Equal(PVERoleState.Death, foe.foeControl!.foeState));
        Assert.DoesNotContain(Stage.Root.Below<FightCardView>(), card => card.overHead && card.Node.Alpha > 0);
        var life = LifeOf(Drummer).foeAttribute.Hp;
        Play(3);
        Assert.Equal(life, LifeOf(Drummer).foeAttribute.Hp);
        Assert.Empty(Errors);

        static void Kill(Role foe) => LifeOf(foe).ChangeLife(-LifeOf(foe).maxLife);
    }

    [Fact]
    public void NoBlowTakesAllOfABossBeforeHisTime()
    {
        EnterWith("chief", 2008);
        var boss = Fight.enemys.MaxBy(foe => LifeOf(foe).maxLife)!;
        var (chief, life) = (boss.foeControl!, LifeOf(boss));
        Play(2);
        Assert.InRange(chief.Endured(100 * life.maxLife), 1, life.maxLife / 2);
        while (Fight.elapsedTime < 33)
        {
            HealAll();
            Play(1);
        }
        Assert.Equal(100 * life.maxLife, chief.Endured(100 * life.maxLife));
    }

    [Fact]
    public void ARemarkAnswersWhenTheChiefIsHurt()
    {
        const string Line = "half way there";
        EnterWith("chief-test", setUp: () =>
        {
            AddChief("", "<Idle/>");
            SkillStage.RunScript($$"""
                table.insert(require("world.remarks"),
                  { level = {{CaptainLevel}}, on = "FoeSelfHp:50", by = "itself", bubble = 999, text = { "{{Line}}", "{{Line}}" } })
                """);
        });
        WoundTo(0.6f);
        Play(0.2f);
        Assert.False(IsSaid());
        WoundTo(0.4f);
        Play(0.2f);
        Assert.True(IsSaid());

        static bool IsSaid() => Engine.Stage.Current.Root.Below<Label>().Exists(label => label.Text.Contains(Line));
    }

    private static void WoundTo(float share)
    {
        var life = LifeOf(Chief);
        life.ChangeLife(life.maxLife * share - life.foeAttribute.Hp);
        Chief.updateBloodSlider(life.foeAttribute.Hp, life.maxLife);
    }
}
