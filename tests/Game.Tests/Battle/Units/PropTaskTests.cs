using Lantern.Game.Battle.Units.Tasks;

namespace Lantern.Game.Tests;

/// <summary>The actions and tasks of props, on small trees of their own.</summary>
public class PropTaskTests : GameTest
{
    private int _made;

    private Node Make(string body) => Content.Make(TestTemplates.Add($"Prop@{++_made}", $"<node>{body}</node>"))!;

    [Theory]
    [InlineData("""<SetCombo Value="3"/><SetCombo type="Sub" Value="5"/>""", "IsCombo", 0)]
    [InlineData("""<SetDeltaFoeDie Value="3"/><SetDeltaFoeDie type="Sub" Value="5"/>""", "DeltaFoeDie", -2)]
    [InlineData("""<wait waitTime="1.5"/><SetTimer type="Add" Value="2"/><SetTimer type="Add" Value="2"/>""", "IsTimer", 4)]
    [InlineData("""<SetThreadId Value="3"/>""", "ThreadId", null)]
    [InlineData("""<SetPowerPoint Value="3"/>""", "PowerPoint", null)]
    public void SettersKeepToTheirLimits(string tasks, string variable, int? expected)
    {
        var tree = Make($"<Tree><all>{tasks}</all></Tree>").Get<Tree>()!;
        Play(2);
        Assert.Equal(expected, tree.Var<int>(variable)?.Value);
    }

    [Theory, InlineData("shock", 1), InlineData("normal", 0)]
    public void ARoleOfTheRoomIsAskedForTheFaceThatAPlotGaveIt(string asked, int expected)
    {
        var tree = Make($"""
            <PlotRoleBase type="dog"/>
            <Tree><all><ChangeRoleState state="shock"/><CheckRoleState state="{asked}"/><SetTimer type="Add" Value="1"/></all></Tree>
            """).Get<Tree>()!;
        Play(0.2f);
        Assert.Equal(expected, tree.Var<int>("IsTimer")?.Value ?? 0);
    }

    [Fact]
    public void AFullScreenSkillMeetsWhatTheCameraSeesOnlyWhileItsVolumeIsOpen()
    {
        var skill = Make("""<FSkillBase mCool="9"/><Box/><Body Gravity="false"/>""").Get<FSkillBase>()!;
        skill.mCamera3D = Make("<Camera/>").Get<Camera>();
        var (seen, unseen) = (Make("""<Box Size="9 9 9"/>"""), Make("""<Box Size="9 9 9"/>"""));
        (seen.Position, unseen.Position) = (new Vector3(600, 300, 0), new Vector3(700, 0, 0));
        List<Node?> met = [];
        DispatchMethod.registerEvent(FSkillBase.COLLIDER_ENEMY, _ => met.Add(skill.mEnemy));

        skill.mPlay();
        Play(1.9f);
        Assert.True(met.Count == 0 && skill.mIsCooling);
        Play(1.3f);
        Assert.Equal([seen], met);
        Assert.False(skill.mIsPlay || skill.mIsCooling || skill.Node.Get<Box>()!.Enabled);
    }

    [Fact]
    public void TheBackLayersOfASceneScrollSlower()
    {
        var scene = Make("""
            <Camera/><SceneBg/>
            <node bind="_bgs"><node bind="_topBg"/><node bind="_middleBg"/><node bind="_backBg"/></node>
            """).Get<SceneBg>()!;
        scene.mMoveBg(100);
        Assert.Equal([-540, -590, -620], scene._bgs.Children.Select(layer => layer.WorldPosition.X));
    }

    [Fact]
    public void ANewThreadRestartsTheTreeFromInsideIt()
    {
        var tree = Make("""
            <Tree>
              <var name="ThreadId" type="int"/>
              <any>
                <all><IsThreadId Type="Equal" m_Value="7"/><SetTimer type="Add" Value="1"/></all>
                <all><SetThreadId Value="7"/><SetTimer Value="100"/></all>
              </any>
            </Tree>
            """).Get<Tree>()!;
        Play(1);
        Assert.Equal(1, tree.Var<int>("IsTimer")!.Value);
    }

    [Theory]
    [InlineData("Once", 2.5f, -200), InlineData("Loop", 2.5f, -50), InlineData("PingPong", 1.5f, -100)]
    public void WeatherMovesAlongTheLane(string style, float seconds, float x)
    {
        var prop = Make($"""<Tree><MoveWeather Distance="-200" Duration="2" Style="{style}"/></Tree>""");
        Play(seconds);
        Assert.Equal(x, prop.Position.X, tolerance: 5f);
    }

    [Fact]
    public void AnActionPlaysItsFramesAndItsMoveIsUndoneByTheNext()
    {
        var prop = Make("""
            <WeatherAniController/>
            <picture bind="m_sprite"/>
            <node bind="Controller" shown="false">
              <WeatherAnimator/>
              <node name="hop" bind="Anime">
                <WeatherAnimation SpriteArray="props/hut|props/gate" PlayTimes="2"/>
                <TweenMove to="400 0" length="4"/>
              </node>
              <node name="rest" bind="Anime"><WeatherAnimation SpriteArray="props/hut" isLoop="true"/></node>
            </node>
            """);
        var actions = prop.Get<WeatherAniController>()!;
        Assert.Equal(0, actions.PlayAction("fly"));
        Assert.Equal(0.32f, actions.PlayAction("hop"), tolerance: 0.001f);
        Play(1);
        Assert.Same(Content.Image("props", "gate"), actions.m_sprite!.Image);
        Assert.Equal(100, prop.Position.X, tolerance: 4f);
        Assert.Equal(WeatherAnimation.Endless, actions.PlayAction("rest"));
        Play(0.4f);
        Assert.Equal(0, prop.Position.X, tolerance: 0.01f);

        var tool = prop.Add<WeatherAniControllerTool>();
        (tool.type, tool.complex1, tool.Button) = (WeatherAniControllerToolType.Complex, [0, 1], [false, true]);
        Play(0.2f);
        Assert.Equal(0, actions.actionIndex);
        Play(0.2f);
        Assert.Equal(1, actions.actionIndex);
    }

    [Fact]
    public void AnEffectPlaysOneVariantAndGoesWithWhatItFollows()
    {
        var effect = Make("""
            <WeatherEffectItem/>
            <picture name="never"><WeatherEffectInfo weight="0" SpriteArray="props/hut"/></picture>
            <picture name="always"><WeatherEffectInfo SpriteArray="props/hut|props/gate"/></picture>
            """);
        var carrier = new Node("carrier") { Position = new Vector3(30, 0, 0) };
        effect.Get<WeatherEffectItem>()!.effectParent = new WeatherEffectParent { m_parent = carrier, offset = Vector3.UnitY };
        Play(0.1f);
        Assert.Equal([false, true], effect.Children.Select(variant => variant.Shown));
        Assert.Equal(new Vector3(30, 1, 0), effect.Position);
        Play(0.1f);
        Assert.False(effect.Children[1].Shown);
        carrier.Destroy();
        Play(0.1f);
        Assert.False(effect.Alive());
    }

    [Theory]
    [InlineData("""<wait waitTime="0.1"/><IsWeather/>""")]
    [InlineData("""<SetClock/><not><IsClock m_Value="1"/></not><wait waitTime="1.1"/><IsClock m_Value="1"/>""")]
    [InlineData("""<SetFoeDie Value="2"/><IsGetFoeDie Type="Equal" NeedDieNumber="2"/><not><IsChangeFoeDie/></not>""")]
    [InlineData("""<SetColliderProperty m_Value="BingDong"/><IsColliderProperty Type="Unequal"/><SetState/><not><IsState/></not>""")]
    [InlineData("""<IsFinishInput DelayResetTime="1"/><IsFinishInput/><wait waitTime="1.1"/><not><IsFinishInput/></not>""")]
    [InlineData("""<ShieldingEnableStone ShieldingStone="true" time="1"/><IsEnableStone/><DaZhaoWait waitTime="9"/>""")]
    [InlineData("""<Run TargetX="9" Speed="10" AnimatorTransform="$Body"/><Retreat Speed="20" AnimatorTransform="$Body"/>""")]
    [InlineData("""<BasePlayAnimatorOnce AnimatorTransform="$Body"/><MoveTo TargetPosition="$Body" Speed="9" TargetDeviation="1"/>""")]
    [InlineData("""<IsHasView type="Hasnot" ViewId="BattleResult"/><not><IsPveLevelId/></not><GearIsDeath/>""", false)]
    public void TasksRunThroughWithoutAUnit(string tasks, bool stays = true)
    {
        var prop = Make($"""
            <puppet name="body"><motion name="idle" length="1"/><motion name="run" length="1" loop="true"/></puppet>
            <Tree>
              <var name="IsWeather" type="bool"/><var name="IsEnableStone" type="bool"/>
              <var name="IsFinishInput" type="bool" value="true"/><var name="Body" type="node" value="body"/>
              <all>{tasks}<SetCombo Value="1"/></all>
            </Tree>
            """);
        Play(2);
        Assert.Equal(stays, prop.Alive());
        if (stays) Assert.NotNull(prop.Get<Tree>()!.Var<int>("IsCombo"));
    }

    [Fact]
    public void SightEndsAtWhatStandsInTheWay()
    {
        var viewer = new Node("viewer");
        Node Thing(float y) => Make($"""<node at="0 {y}"><Box size="20 20 20"/></node>""").Children[0];
        var (near, far) = (Thing(100), Thing(200));
        Play(0.1f);
        Assert.Same(near, CustomUtility.WithinSight2D(viewer, Vector3.Zero, 90, 300, -1));
        Assert.Null(CustomUtility.LineOfSight(viewer, Vector3.Zero, far));
        Assert.Null(CustomUtility.WithinSight(viewer, Vector3.Zero, 90, 50, near, out _));
    }

    [Fact]
    public void FlagsGoToTheNearestUnitsThatLackThem()
    {
        foreach (var x in new[] { 300, 100, 200, 900 })
        {
            var unit = Make("""<Role/><Tree name="robot"/>""");
            unit.Position = Vector3.UnitX * x;
            RoleProbe.Instance.mTeam2.Add(unit.Get<Role>()!);
        }
        Make("""
            <Tree><all>
              <FlagAction type="Enemy" Count="2" FlagID="7" isFlush="true"/>
              <FlagAction type="Enemy" condition="Without" ConditionFlagId="7" FlagID="8" OperationTimer="3"/>
              <wait/>
            </all></Tree>
            """);
        Play(1);
        Assert.Equal(["8", "7", "7", ""], RoleProbe.Instance.mTeam2.Select(unit => string.Concat(UnitFlags.Of(unit.Node.Get<Tree>()!))));
    }

    [Fact]
    public void ARoomSceneIsUsedUpOnlyByPlayingToItsEnd()
    {
        var scene = Make("""
            <Tree StartWhenEnabled="false"><all>
              <CheckTriggerTime TriggerKey="PlotEat"/><WaitOtherRole begRole="cat" endRole="dog"/><SetTimer type="Add" Value="1"/>
            </all></Tree>
            """).Get<Tree>()!;
        foreach (var cue in new[] { PlotRoleType.none, PlotRoleType.dog, PlotRoleType.dog })
        {
            scene.Start();
            Play(0.1f);
            DispatchMethod.dispatchEvent(UnitsEvents.BroadOtherRole, (PlotRoleType.cat, cue));
            Play(0.1f);
            scene.Stop();
        }
        Assert.Equal(1, scene.Var<int>("IsTimer")!.Value);
    }
}
