using static Lantern.Game.Tests.SkillStage;

namespace Lantern.Game.Tests;

/// <summary>Parts that hit what their volume touches, under each mover.</summary>
public class VolumeTests : GameTest
{
    private const string Straight = """mGravity="0" """;

    private readonly SkillStage _stage;
    private readonly FoeControl _own;
    private readonly FoeControl[] _foes;

    public VolumeTests()
    {
        _stage = new SkillStage();
        (_foes, _own) = ([.. Enumerable.Range(1, 3).Select(i => _stage.Join(1, 5012, 150 * i))], _stage.Join(0, 2001, -200));
        _own.mDirection = 1;
        _own.InitRoleActionEvent();
        foreach (var foe in _foes) foe.pveRoleType = PVERoleType.Enemy;
    }

    /// <summary>The part's settings, its mover, the skill's lock mode, and how often each foe is hit by one cast.</summary>
    public static TheoryData<string, string, int, string> Movers => new()
    {
        { """mOffsetBegins="90 0 0" """, "<EffectMoveToTarget/>", 1, "100" },
        { "", $"""<EffectMoveToTarget {Straight} moveSpeed="10"/>""", 1, "100" },
        { "", $"<EffectMoveToTarget {Straight}/>", 3, "010" },
        { "", $"<EffectMoveToDistance {Straight}/>", 0, "110" },
        { """mBeginType="enemy" mOffsetBegins="0 -200 0" """, $"<EffectMoveToDistanceUpDown {Straight}/>", 1, "100" },
        { """mBeginType="enemy" mOffsetBegins="0 300 0" """, $"""<EffectMoveToFixedDistance {Straight} mOffeset="0 600 0"/>""", 1, "100" },
        { """isBoxCollider="true" mDamageTimes="0.1" actionTime="1" """, "", 1, "100" },
        { """isBoxCollider="true" mDamageTimes="0.1" actionTime="0.3" """, "", 1, "000" },
        { "", $"""<EffectScaleToTarget {Straight} isImmediately="false"/>""", 1, "100" },
        { "", $"<EffectScaleToTarget {Straight}/>", 1, "000" },
        { """mBeginType="enemy" """, "<ColliderDamage/>", 1, "100" },
    };

    private MySkillBase Skill(string part, string mover, int lockMode) => _stage.Skill(_own, 10, Form(10, $"""
        <node bind="mOnePart"><MySkillPart mPlayTime="1.5" {part}/>{mover}<Box size="40 40 40"/><Body/><node name="Flying"/></node>
        <node bind="mDamagePart"><MySkillPart/><node name="Burst"/></node>
        """), $"TargetLockedMode:{lockMode} EffectiveDistance:500");

    private static void Cast(MySkillBase skill) => skill.playEnterWithEnemyID(skill.getTargetsByEnemy()![0].Vo.id, 1);

    [Theory]
    [MemberData(nameof(Movers))]
    public void EachCastOfARoleHits(string part, string mover, int lockMode, string hits)
    {
        var skill = Skill(part, mover, lockMode);
        HitsTwice(() => Cast(skill), hits);
    }

    [Theory]
    [MemberData(nameof(Movers))]
    public void EachCastOfAStageUnitHits(string part, string mover, int lockMode, string hits)
    {
        var skill = Skill(part, mover, lockMode);
        HitsTwice(() => _own.addSkillPrefab(skill.skillData, skill.getTargetsByEnemy()!), hits);
    }

    [Theory]
    [MemberData(nameof(Movers))]
    public void ARelayedHitIsOnlyReported(string part, string mover, int lockMode, string hits)
    {
        GameData.fightType = FightType.PVP;
        Cast(Skill(part, mover, lockMode));
        Play(2);
        var reported = Sent("CS_Skill_Collision").ConvertAll(report => report.Values[2]);
        Assert.Equal(hits, string.Concat(_foes.Select(foe => reported.Count($"{foe.role!.Vo.id},".Equals))));
        Assert.All(_foes, foe => Assert.Equal(0, Lost(foe)));
    }

    [Theory]
    [InlineData(UnitTags.Foe, true), InlineData(UnitTags.Player, false)]
    public void ASkillBoxHitsOnlyTheOtherTag(string tag, bool hits)
    {
        (_own.Node.Tag, _foes[0].Node.Tag) = (UnitTags.Player, tag);
        var skill = Skill("""mBeginType="enemy" """, "<PVE_SkillBox/>", 1);
        _own.addSkillPrefab(skill.skillData, skill.getTargetsByEnemy()!);
        Play(0.5f);
        Assert.Equal(hits, Lost(_foes[0]) > 0);
    }

    [Fact]
    public void AShotBurstsOnTheFloor()
    {
        var floor = new Node("Floor") { Layer = Layers.Of("floor"), Position = new Vector3(0, -400, 0) };
        floor.Add<Box>().Size = new Vector3(2000, 20, 100);
        Cast(Skill("", $"""<EffectMoveToFixedDistance {Straight} mOffeset="0 -400 0" mHitLayers="floor"/>""", 1));
        Play(0.95f);
        Assert.Equal((false, true), (Visible("Flying"), Visible("Burst")));
        Assert.InRange(Find("Burst").WorldPosition.Y, -400, -350);
    }

    [Fact]
    public void ABurningShotTellsTheWeatherItTouches()
    {
        var weather = Content.Make(TestTemplates.Add("Cloud@01", """
            <node at="0 -100"><Tree name="Weather"/><EffectMoveColliderChangeProperty/><Box size="40 400 40"/></node>
            """))!;
        Cast(Skill("", $"""<EffectMoveToTarget {Straight} m_colliderProperty="RanShao"/>""", 1));
        Play(1.2f);
        Assert.Equal(WeatherCollider.RanShao, weather.Get<Tree>()!.Var<WeatherCollider>("ColliderProperty")!.Value);
        Assert.Equal(100, Lost(_foes[0]));
    }

    [Fact]
    public void AHitThrowsItsTargetUp()
    {
        var target = _foes[0].role!;
        (target.mass, _foes[0].pveRoleType) = (1, PVERoleType.Role);
        Cast(Skill("""isLaunchAttack="true" force="0 20000 0" """, $"<EffectMoveToTarget {Straight}/>", 1));
        Play(1);
        Assert.Equal(RoleState.launchAttack, target.mRoleState);
    }

    private void HitsTwice(Action cast, string hits)
    {
        for (var round = 0; round < 2; round++)
        {
            cast();
            Play(2);
            Assert.Equal($"{round}: {hits}", $"{round}: {string.Concat(_foes.Select(foe => Lost(foe) / 100))}");
            foreach (var foe in _foes) RowOf(foe).Hp = SkillStage.Life;
        }
        Assert.Empty(Errors);
    }
}
