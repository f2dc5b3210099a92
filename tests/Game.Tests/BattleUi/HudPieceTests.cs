namespace Lantern.Game.Tests;

/// <summary>Pieces that a HUD may carry, put into a running level.</summary>
public class HudPieceTests : PropLevelTest
{
    public HudPieceTests() => EnterWith("", setUp: UseTwoDrums);

    private static Node Hud => UIManager.Instance.GetView(UIBaseType.ScreenModule)!.Node;

    private static Node Put(string body) => Content.Make(TestTemplates.Add("Piece@01", $"<node>{body}</node>"), Hud)!;

    [Fact]
    public void BuildersHaveABenchThatPlayersDoNot()
    {
        Assert.False(Visible("btnBench"));
        var isPublish = AppConfig.Instance.isPublish;
        AppConfig.Instance.isPublish = false;
        Content.Make("BattleBench@01", Hud);
        Play(0.1f);
        AppConfig.Instance.isPublish = isPublish;
        Tap("btnBench");
        Play(0.1f);

        var heard = TestWorld.Listen(RhythmEvents.PIANO_INPUT_ATTACK);
        Stage.Tap(Hud.Below<UIPress>()[0].Node);
        Until(() => heard.Count > 0);

        Hud.Below<BattleTestUI>()[0].m_buff.Text = "200104";
        Tap("btnBuffFoes");
        Play(0.1f);
        Assert.All(Fight.enemys, foe => Assert.NotEmpty(foe.foeControl!.foeData!.bufferList));

        foreach (var button in new[] { "btnChanges", "btnNumber", "btnDegree" }) Tap(button);
        Play(0.1f);
        Assert.Equal(["攻击+25", "防御-25"], Hud.Below<PiaoZi>().Select(text => text.typeLabel.Text + text.number.Text));
        Assert.Equal("25", TextOf("child/Num"));
        Tap("btnDegree");
        var degree = Assert.Single(Hud.Below<MonsterTips>(hidden: true));
        Assert.True(degree.Node.Shown);
        RoleDamege.getInstance.changeHP(degree.monsterInfo!.targe!.foeControl!, 1e6f, null);
        Play(0.1f);
        Assert.False(degree.Node.Shown);
        Stage.Tap(Hud.Below<BattleTestUI>()[0].m_resultBtn);
        Until(() => Verdict != null);
    }

    [Fact]
    public void ATapAreaGoesWithItsObjectAndRestsWhileAWeatherAnswers()
    {
        var (area, taps) = (WeatherOnClickUI.Create(), 0);
        var cloud = new Node("cloud") { Position = Drummer.Node.WorldPosition + new Vector3(300, 250, 0) };
        (area.AAA, area.DelegateOnClick) = (cloud, () => taps++);
        Play(0.1f);
        Assert.Equal(cloud.Position, area.Node.WorldPosition);
        Stage.Tap(area.Node);
        DispatchMethod.dispatchEvent(UnitsEvents.WeatherOnCilckDisable);
        Stage.Tap(area.Node);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void PanelsOfAnEffectLieBetweenTheHudAndThePauseMenu()
    {
        var effect = new Node("effect", UIManager.Instance.UIRoot).Add<Panel>();
        effect.Node.Add<ChooseOptionOfFightEffectUp3>();
        Play(0.1f);
        Assert.True(effect.Depth > Hud.Get<Panel>()!.Depth);
        Stage.Press("P");
        Play(0.5f);
        var menu = UIManager.Instance.GetView(UIBaseType.BattlePause)!.Node;
        Assert.InRange(effect.Depth, Hud.Get<Panel>()!.Depth + 1, menu.Get<Panel>()!.Depth - 1);
    }

    [Fact]
    public void AMarkFollowsItsUnitOnceItIsToldTo()
    {
        var (mark, follower) = (new Node("mark", Hud), Drummer.Node.Add<FollowTarget2DTo3D>());
        follower.mFollowTarget = mark;
        Play(0.1f);
        Assert.Equal(Vector3.Zero, mark.Position);
        follower.mFollow();
        Play(0.1f);
        var head = Drummer.HeadIn(Hud);
        Assert.InRange(Vector2.Distance(mark.Position.AsVector2(), new Vector2(head.X, head.Y - Drummer.Height + 25)), 0, 2);
    }

    [Theory]
    [InlineData(0, false), InlineData(1, true)]
    public void ATokenTakesItsFoeAwayOnlyWhileTheLevelAllowsIt(int removals, bool falls)
    {
        LevelSelectModelVo.Instance.GetChapterInfoById(1, create: true)!.GetStarByLevelId(CaptainLevel, create: true)!.editCount = removals;
        var pieces = Put("""
            <node name="token" touch="80 80"><MyUIDragDropItem isDragDelete="true" ClampPosition2="300 0 0"/></node>
            <node name="bin" at="200 0"/>
            """);
        var (token, foe) = (pieces.Children[0], Fight.enemys[^1]);
        token.Get<MyUIDragDropItem>()!.target = foe.Node;
        Play(0.1f);
        Drag(token, pieces.Children[1]);
        Play(0.7f);
        Assert.Equal((falls, falls), (foe.foeControl!.isDead(), !token.Alive()));
        if (!falls) Assert.Equal(Vector3.Zero, token.Position);
    }

    [Fact]
    public void ASummoningSkillListsItsUnitsFactors()
    {
        var skill = SkillSystem.getInstance.getSkillDBNodeBySkillId(200101)!;
        Assert.False(BattleViewUtility.CreatSummonPropertyItems(skill.Id, Hud));
        skill.summonsID = "2001|1";
        ConfigManager.Instance.GetRoleAttributesDBNode(2001001)!.HpFactor = 1.5f;
        Assert.True(BattleViewUtility.CreatSummonPropertyItems(skill.Id, Hud));
        Assert.Equal(["0", "1.50", "0", "10秒", "5.00%"], Hud.Below<AttributeItem>().Select(row => row.numLabel.Text));
    }
}
