namespace Lantern.Game.Tests;

/// <summary>The pieces on and around the units that a level's template brings on.</summary>
public class CampLevelPieceTests : WalkInLevelTest
{
    private static FoeControl TheCamp => OnStage<CampGear>()[0].foeControl!;

    [Fact]
    public void BarsRideOverTheFoesAndTheTopBarShowsTheCampItself()
    {
        Enter(Camp, playerLevel: 20);
        Play(6);
        var foe = Foes.First(unit => unit.role!.mBlood != null).role!;
        foe.Lunge = -80;
        Assert.InRange(Vector3.Distance(foe.mBlood!.Position, foe.HeadIn(foe.mBlood.Parent)), 0, 25);
        Assert.True(TheCamp.role!.mBlood!.Position.Y > foe.mBlood.Position.Y);
        Assert.Same(TheCamp.Node.Below<Part>().Find(part => part.Name.StartsWith("camp-"))!.Image, OnStage<ChiefFoeBar>()[0].head.Image);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheLastGoodsAreGatheredBeforeTheResult()
    {
        Enter(Camp, playerLevel: 40);
        Assert.True(FightOut(Pad.Break));
        Until(() => OnStage<ItemDrop>().Count > 0);
        UntilReported();
        Assert.DoesNotContain(OnStage<ItemDrop>(), drop => !drop.mIsStartCollect);
    }

    [Fact]
    public void ABarricadeCracksAtHalfItsLifeAndFallsAtNone()
    {
        Enter(Camp, playerLevel: 20);
        var place = Content.Make(TestTemplates.Add("barricadeLevel@01", """
            <node at="200 41"><LevelNode nodeType="GEAR" TeamID="1" monsterType="Monster" prefabName="Barricade@01" ID="9006"/></node>
            """))!;
        var barricade = LevelProp.Build(place.Get<LevelNode>()!)!;
        var looks = barricade.Node.Get<StopWallToRole>()!;
        foreach (var (share, cracked) in new[] { (0.6f, false), (0.4f, true) })
        {
            WoundTo(barricade, share);
            Frame();
            Assert.Equal((!cracked, cracked), (looks.Perfect!.Shown, looks.Destroyed!.Shown));
        }
        WoundTo(barricade, 0);
        Play(0.1f);
        Assert.Equal(PVERoleState.Death, barricade.foeState);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AWallPutsARetreatingBossBack()
    {
        Enter(Camp, playerLevel: 20);
        Play(0.5f);
        var (boss, before) = (TheCamp, TheCamp.X);
        boss.MoveSpeed = 300;
        var wall = Content.Make(TestTemplates.Add("Wall@01", """<node><Box size="40 400 400"/><StopWallToEnemy/></node>"""))!;
        wall.WorldPosition = boss.Node.WorldPosition;
        Play(0.2f);
        Assert.True(boss.X < before);
    }

    [Fact]
    public void AWallsTaskHasItsFirstAndLastWords()
    {
        Enter(Camp, playerLevel: 20);
        var (task, line) = (ConfigManager.Instance.GetTaskDBNode(100)!, ConfigManager.Instance.GetBubbleDBNode(1)!);
        (line.TeamType, line.TargetId) = (2, TheCamp.foeData!.basic_FoeData!.Id);
        (task.q_start_bubble, task.q_end_bubble) = ("1", "1");
        Content.Make("wallLevel@01", ScreenElements.getInstance!.mRoleSpace);
        Until(() => StoryDialogueBubble.Of(TheCamp.role) != null, seconds: 4);
        Until(() => StoryDialogueBubble.Of(TheCamp.role) == null, seconds: 8);
        Registry.FinishSomeLevelTask(task);
        Until(() => StoryDialogueBubble.Of(TheCamp.role) != null, seconds: 4);
    }
}
