namespace Lantern.Game.Tests;

public class SmallWidgetTests : GameTest
{
    private const string Sparks = """<particles name="sparks" art="colouring/brush" rate="20" loop="true"/>""";

    [Fact]
    public void TheBrushSoundsTurnsGoldAndGoes()
    {
        StartInterface();
        _ = GameMusicSpace.Instance;
        var brush = Show("MouseLongPress@01").Get<MouseLongPress>()!;
        Play(0.9f);
        Assert.Same(Content.Image("colouring", "brush_gold"), brush.thisSprite.Image);
        Play(0.3f);
        Assert.Matches("^sound_colour[12],sound_colour3$", string.Join(',', Sounds));
        Assert.False(brush.Alive());
    }

    [Fact]
    public void ABodyFallsOnlyWhileALevelRuns()
    {
        var body = Widget("""<node><Walker radius="1" height="2"/><ObjectMove isCheckState="true"/></node>""");
        Play(1);
        Assert.Equal(0, body.WorldPosition.Y);
        ZGameClass.SetGameState(ZGameClass.Playing);
        Play(1);
        Assert.Equal(-5, body.WorldPosition.Y, 0.2f);
    }

    [Fact]
    public void AHeroIsDescribedWhileItsControlIsHeld()
    {
        ReadEntity._herotip = "Strong";
        Widget("""
            <node><node name="hero" at="9 0"><HeroTip/></node><use template="ToolTips@01" name="HeroToolTip" shown="false"/></node>
            """);
        Find("hero").Send("OnPress", true);
        Assert.Equal(("Strong", new Vector3(-321, 30, 0)), (TextOf("HeroToolTip"), Find("HeroToolTip").Position));
        Find("hero").Send("OnPress", false);
        Assert.False(Visible("HeroToolTip"));
    }

    [Fact]
    public void AnActorIsTurnedToTheOtherSide()
    {
        StartInterface();
        var player = new TestWorld().Login((PropIDType.ROLE_DIR, 0));
        TestWorld.GiveActor(player).Node.Add<ChangeRoleDir>();
        Play(0.1f);
        Assert.Equal(1, player.GetAttrValue(PropIDType.ROLE_DIR));
    }

    [Fact]
    public void APageKeepsBetweenTheMargins()
    {
        var page = Widget("""<picture size="10 10"><Ui.myUIbackground/><Ui.mySetUISafeArea/></picture>""");
        (AppConfig.Instance.topSafeSize, AppConfig.Instance.bottomSafeSize) = (60, 30);
        Play(0.1f);
        var corners = page.Get<Picture>()!.Corners.Select(corner => MathF.Round(page.Parent!.FromWorld(corner).Y));
        Assert.Equal([-330, 300, 300, -330], corners);
    }

    [Fact]
    public void ThePoolsBarFollowsItsListAndDragsIt()
    {
        TestTemplates.Add("NumberRow@01", "<node><NumberRow/></node>");
        var pool = Widget("""
            <node bind="m_loopPool">
              <LoopPool ItemName="NumberRow@01"/><LoopPoolBar/>
              <panel at="-300 0" clip="400 600"><grid at="0 250" cell="400 100"/></panel>
              <picture bind="m_bg" size="20 300" pivot="Top"/>
              <picture bind="m_move" size="20 20" pivot="Top"/>
              <picture bind="UIDrag" size="40 40" touch="40 40" depth="9"><MyUIDragDropBar/></picture>
            </node>
            """).Get<LoopPool>()!;
        var bar = pool.m_bar = pool.Node.Get<LoopPoolBar>()!;
        bar.UIDrag!.target = bar.m_move.Node;
        pool.SetList(Enumerable.Range(0, 24).ToList());
        pool.ReSet();
        Play(0.1f);
        Assert.Equal(75, bar.m_move.Height);
        Stage.Drag(bar.UIDrag.Node, new Vector2(0, -300));
        Play(0.5f);
        Assert.Equal((pool.m_indexMax, -225), (pool.m_index, bar.m_move.Node.Position.Y));
    }

    [Fact]
    public void EffectsFollowTheirWidgetTheirSpeedAndRealTime()
    {
        Widget($"""
            <panel>
              <picture name="icon" art="colouring/brush"/>
              <node name="effect"><ParticleSystemPlayer/><ParticleSystemSpeed/><FIgonoreTimeScale/>{Sparks}</node>
            </panel>
            """);
        var (icon, sparks) = (Find("icon").Get<Picture>()!, Find("sparks").Get<Particles>()!);
        Find("effect").Get<ParticleSystemPlayer>()!.Init(icon, 100);
        Play(0.1f);
        Assert.Equal((icon.Queue + 100, 0.3f, true), (sparks.Queue, sparks.Speed, sparks.Real));
    }

    [Fact]
    public void EffectsKeepTheirPanelsTurnAndAreScaledOnce()
    {
        var panel = Widget($"""<panel depth="50"><UIRenderQueue baseScale="2"/>{Sparks}</panel>""").Get<Panel>()!;
        Show(TestTemplates.Add("Lower@01", """<panel depth="1"><picture art="colouring/brush"/></panel>"""));
        Play(0.1f);
        var sparks = Find("sparks").Get<Particles>()!;
        Assert.Equal((panel.FirstQueue, 2), (sparks.Queue, sparks.Size));
    }

    [Fact]
    public void ASceneryQuadHasThePicturesProportions()
    {
        var quad = Widget("""<node><ZSprite uiAtlas="colouring" sprites="brush|brush_gold" haveSelectIndext="1" scaleSize="5"/></node>""");
        Assert.Equal(new Vector3(0.5f, 0.5f, 0), quad.Get<ZSprite>()!.scaleVertices[1]);
        Assert.Same(Content.Image("colouring", "brush_gold"), quad.Get<Shape>()!.Image);
    }

    [Fact]
    public void CountDownsShowTheirFiguresAndEnd()
    {
        var revival = Widget("""<picture bind="m_cutdownSp"><WaittingAlive/></picture>""").Get<Picture>()!;
        var start = Widget("""<picture bind="mNumDes"><UICountDownProc/></picture>""").Get<UICountDownProc>()!;
        var ends = 0;
        start.countDownDelegate = () => ends++;
        Play(3.5f);
        Assert.Equal(("6", "0", 0), (revival.Name, start.mNumDes.Name, ends));
        Play(9);
        Assert.Equal(("0", false, 1), (revival.Name, start.Alive(), ends));
    }

    [Fact]
    public void RowsSlideInAndTellWhenTheyStand()
    {
        var grid = Widget("""<grid cell="100 50" perLine="1"><picture size="9 9" times="3"/></grid>""").Get<Grid>()!;
        var done = false;
        grid.SetAlpha0();
        grid.PlayTween(() => done = true);
        Assert.All(grid.Node.Children, row => Assert.Equal(-150, row.Position.X));
        Play(0.4f);
        Assert.All(grid.Node.Children, row => Assert.Equal((0, 1), (row.Position.X, row.Get<Picture>()!.Alpha)));
        Assert.True(done);
    }

    [Fact]
    public void MoversEndWhereTheyShould()
    {
        Widget("""
            <node>
              <node name="icon"><IconLookAt/></node><node name="goal" at="300 90"/>
              <node name="map" at="-2972 0"><TouchToolChap/><node bind="tr1"/></node>
              <node turn="0 0 70"><node name="upright"><KeepRotation/></node></node>
              <node name="vane"><TweenRotationWeather to="0 0 40" length="0.5"/></node>
              <picture name="river"><UVMoveLRUDScript type="Right" speed="0.5"/></picture>
              <picture name="cloud"><TweenAlphaWeather to="0.25" length="0.5"/></picture>
            </node>
            """);
        Find("icon").Get<IconLookAt>()!.Moving(Find("goal"));
        Play(3);
        Assert.Equal((Find("goal").Position, 630), (Find("icon").Position, MathF.Round(Find("tr1").Position.X)));
        Assert.Equal((0, 40), (MathF.Round(Find("upright").WorldAngles.Z), MathF.Round(Find("vane").Angles.Z)));
        Assert.Equal(-1, Find("river").Get<Picture>()!.Look.Shift.X, 0.02f);
        Assert.Equal(0.25f, Find("cloud").Get<Picture>()!.Color.A);
    }

    [Fact]
    public void ButtonsRestAfterATapAlsoInAPausedGame()
    {
        var button = Widget("""<node touch="80 80"><UIButton2/></node>""");
        var taps = 0;
        button.Get<UIButton2>()!.Clicks.Add(_ => taps++);
        Now.Scale = 0;
        for (var tap = 0; tap < 3; tap++)
        {
            Tap(button);
            Play(0.3f);
        }
        Assert.Equal(2, taps);
    }

    [Theory]
    [InlineData(false, 1), InlineData(true, 0)]
    public void AnEventButtonWaitsForANewPlayersTour(bool published, int raised)
    {
        AppConfig.Instance.isPublish = published;
        var heard = TestWorld.Listen("Rung");
        var button = Widget("""<node touch="80 80"><ButtonOnClick m_CreateType="MessageName" Item="Rung" m_CoolDown="1"/></node>""");
        Tap(button);
        Tap(button);
        Assert.Equal(raised, heard.Count);
    }

    [Fact]
    public void LabelsAndGridsAdaptToEnglish()
    {
        (Content.English, AppConfig.Instance.m_language) = (true, AppConfig.LanguageType.English);
        ZGameClass.gameLanguage = GameLanguage.En;
        var grid = Widget("""
            <grid>
              <LanguageGrid CellWidth="10|20" CellHeight="30|40" ColumnLimit="1|3"/>
              <label bind="showText" font="25"><LangungeText text="Drum|鼓|鼓"/><LangugeScale/></label>
              <label name="long" font="20" text="A lantern lights the whole of the stage"><UILableWidthSet/></label>
            </grid>
            """).Get<Grid>()!;
        Assert.Equal((3, new Vector2(20, 40)), (grid.PerLine, grid.Cell));
        Assert.Equal(("Drum", 20), (TextOf("showText"), Find("showText").Get<Label>()!.Size));
        Assert.EndsWith("...", TextOf("long"));
        Tap("long");
        Assert.EndsWith("stage", TextOf("ToolTips@01(Clone)"));
    }

    [Fact]
    public void TheOlderRequestsForARoleHaveSixValues()
    {
        var form = Widget("""<node><CreatRoleUI _name="Ahu" _userId="4"/><LoginView _accountId="drummer"/></node>""");
        form.Send("OnCreate");
        DispatchMethod.dispatchEvent(LoginEvents.C_CreatePlayer, 9);
        Assert.Equal(["Ahu 1 4 JiaShi 7 1", "drummer 1 9 JiaShi 7 1"],
            Sent("CD_CreatePlayer").Select(request => string.Join(' ', request.Values)));
    }

    private Node Widget(string xml) => Show(TestTemplates.Add($"Widget{Stage.Root.Below<Component>().Count}@01", xml));
}
