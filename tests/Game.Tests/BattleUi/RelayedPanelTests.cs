namespace Lantern.Game.Tests;

/// <summary>The panels of a guild war: the vote on giving up, the wait for one's turn and the countdown to the return.</summary>
public class GuildWarPanelsScene : TestScene
{
    private static readonly Surrender Undecided = new("队长想认输", "", ["SurrenderRedGreen"], isState: true, isAllState: false);

    private TestWorld _world = null!;

    protected override void Open()
    {
        _world = new TestWorld();
        _world.Login((PropIDType.PLAYER_IS_GUILD_WAR_FIGHTING, 0));
        GameData.CurrentScene = FightType.Guild;
        foreach (var panel in new[] { "BattlePvpBackground@01", "UI_BattlePreRelive@01", "BattleKeyInput@01", "BattleSurrender@01" })
            Show(panel);
        DispatchMethod.dispatchEvent(BattleSurrender.UI_Update, Undecided);
    }

    [Fact]
    public void TheVoteShowsWhoHasAnsweredAndTakesThePlayersAnswer()
    {
        var votes = new List<object?>();
        DispatchMethod.registerEvent(BattleUiEvents.CS_Request_GuildWar_Surrender, votes.Add);
        var panel = Find("window").Above<BattleSurrender>()!;
        Play(15);
        Assert.Equal(0.5f, panel.m_progress.Value, 0.01f);
        Tap("btnRefuse");
        DispatchMethod.dispatchEvent(BattleSurrender.ArgreeSurrender);
        Assert.Equal([0, 1], votes);

        DispatchMethod.dispatchEvent(BattleSurrender.UI_Update,
            Undecided with { m_ItemNameList = ["SurrenderRedGreen", "SurrenderRed"], isState = false });
        Assert.Equal(["SurrenderRedGreen", "SurrenderRed", "SurrenderRedGray"], panel.m_list.Select(mark => mark.Name));
        Assert.False(Visible("btnAgree"));
        DispatchMethod.dispatchEvent(BattleSurrender.Hide);
        Assert.False(Visible("window"));
    }

    [Fact]
    public void TheDrumsComeWithThePlayersTurn()
    {
        Play(0.5f);
        var (waitingAt, heard) = (Find("m_Watting").Position.Y, TestWorld.Listen(StoryEvents.SHOW_CONTRROL_BTN));
        _world.Update(TestWorld.PlayerId, (PropIDType.PLAYER_IS_GUILD_WAR_FIGHTING, 1));
        Play(0.5f);
        Assert.Single(heard);
        Assert.True(waitingAt > -360 && Find("m_Watting").Position.Y < -360);
    }

    [Theory]
    [InlineData(FightType.Guild, 14, BattleUiEvents.CS_GuildWar_Relive)]
    [InlineData(FightType.Expedition, 0, CompetitionEvents.CS_Request_Relive)]
    public void TheReturnIsAskedForOnceWhenTheCountdownHasRunOut(FightType kind, int wait, string request)
    {
        GameData.CurrentScene = kind;
        var heard = TestWorld.Listen(request);
        DispatchMethod.dispatchEvent(UI_BattleReliveProc.BroadcastMatch, new List<object> { wait, 1, 1 });
        Play(Math.Max(wait, 1) - 0.2f);
        Tap("ReliveBtn");
        Assert.Empty(heard);

        Play(0.4f);
        Assert.Equal("0", TextOf("Num"));
        Tap("ReliveBtn");
        Stage.Press("F");
        Play(0.1f);
        Assert.Single(heard);
    }
}

/// <summary>The armies of an expedition's fight as portraits.</summary>
public class ExpeditionPanelScene : TestScene
{
    private List<string> _asked = [];

    protected override void Open()
    {
        var world = new TestWorld();
        world.Login();
        GameData.CurrentScene = FightType.Expedition;
        RoleProbe.Instance.setTeam2Code(1);
        foreach (var (unit, side, x) in new[] { (2001, 0, 900), (3011, 0, 700), (2002, 1, 1100), (2005, 1, 1300), (3012, 1, 1500) })
        {
            var entity = world.Enter(unit, unit < 3000 ? UnitKind.Soldier : UnitKind.Hero, ("UNIT_DBID", unit));
            var role = TestWorld.GiveActor(entity, model: unit);
            role.mRoleVo = new RoleVo { team = side, dir = side, pos = $"{x},41,0", currentHp = 1 };
            RoleProbe.Instance.mUpdateTeam(role);
        }
        _asked = TestWorld.Listen(CompetitionEvents.CS_Request_GetHasTime);
        new Node("stage", Stage.Root).Add<UnitChoice>();
        Show(BattlePvpBackgroundRegister.Template);
        Show("BattleUIExpedition@01");
    }

    [Fact]
    public void ThePortraitsFollowTheFormationAndTellOfATap()
    {
        Assert.Single(_asked);
        Assert.Equal(["3011", "2001"], Row("m_OneselfQueueInfo").Select(item => item.Face.Name));
        var tapped = TestWorld.Listen(BattleUiEvents.PropertyPanelEntity);
        Tap(Row("m_OneselfQueueInfo")[0].Node);
        Assert.Single(tapped);

        RoleProbe.Instance.mUpdateTeam(RoleProbe.Instance.mTeam2[0], false);
        RoleProbe.Instance.Change_Queue();
        Play(0.1f);
        Assert.Equal(["2005", "3012"], Row("m_EnemyQueueInfo").Select(item => item.Face.Name));

        static List<ChatHeroItem> Row(string name) => Find(name).Below<ChatHeroItem>();
    }
}

public class RingScene : TestScene
{
    protected override void Open()
    {
        GameData.CurrentScene = FightType.Guild;
        Show(BattlePvpBackgroundRegister.Template);
    }

    [Fact]
    public void NightFallsOverTheRing()
    {
        var background = Stage.Root.Below<BattlePvpBackgroundRegister>().Single();
        var night = background.Node.Get<BattlePvpBackgroundDispath>()!;
        Play(night.DelayTime - 0.1f);
        Assert.Same(background.m_Scene_Guild, background.m_meshRenderer.Image);
        Play(0.2f);
        Assert.Same(night.m_texture_Guild, background.m_meshRenderer.Image);
    }
}
