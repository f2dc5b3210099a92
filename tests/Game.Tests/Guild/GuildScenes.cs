namespace Lantern.Game.Tests;

/// <summary>The banners of the guilds that a player without one may join.</summary>
public class GuildListScene : TestScene
{
    private static readonly string[] Names = ["Night Owls", "发条戏班 Clockwork", "The Very Long Lantern Street Night Company", "糖人戏班"];

    protected virtual int Count => 10;

    protected override void Open()
    {
        FamilyVo.Instance.Revert();
        PersonalShowVo.Instance.SetGuildId(0);
        Show(UIConfig.FamilyCreateView);
        var guilds = Enumerable.Range(1, Count).Select(id =>
            $"{{guildID={id},guildIcon={id * 3 % 25},guildName={Names[id % 4]},guildPresidentName=Maxim {id},guildLevel={id},"
            + $"guildNumber={id * 2},guildTotalBattl={id * id * 123456},isApply={id % 3 / 2}}}");
        FamilyVo.Instance.ReSolveGuildApplyList(new Reply(new List<object> { $"{{{string.Join(',', guilds)}}}" }));
        FamilyVo.Instance.isDoneGuildApplyList = true;
        DispatchMethod.dispatchEvent(FamilyApplyCreate.UI_UPDATE);
        Play(0.2f);
    }
}

public class LonelyGuildScene : GuildListScene
{
    protected override int Count => 1;

    [Fact]
    public void OneBannerHangsInTheMiddle() => Assert.Equal(0, Find("btnApply").WorldPosition.X, 5f);
}

/// <summary>The war's tab of a player who is in no team.</summary>
public class GuildWarScene : TestScene
{
    protected virtual int Seats => 0;

    protected override void Open()
    {
        var store = FamilyVo.Instance;
        store.Revert();
        PersonalShowVo.Instance.SetGuildId(1);
        store.m_familyInfo.Resolve(
            "{guildID=1,guildIcon=3,guildName=Night Owls,guildPresidentName=Lian,position=1,guildNumber=20,"
            + "guildNotice=\"Hi\",guildLevel=1}");
        store.ReSolveGuildWarInfo(
            Answer("{maxWinCount=12,guildContribution=10250,guildIcon=3,icon=2,vip=1,levelObg=34,rank=2,position=1}"));
        store.ReSolveGuildWinInfoList(Answer("{{name=发条戏班 Clockwork,win=12},{name=Night Owls,win=9}}"));
        var seats = Enumerable.Range(1, Seats).Select(seat => $"{{sId={(seat == 1 ? RoleManager.Instance.GetMyId32() : seat)},"
            + $"name=Owl {seat},icon={seat},levelObg={20 + seat},position={4 - seat},state={seat % 2},vip=0}}");
        store.ReSolveGuildWarListInfoList(new(new List<object> { 0, $"{{{string.Join(',', seats)}}}", 1 << 1 }));
        store.isTmam = Seats > 0;
        Show(UIConfig.FamilyCreateView).Below<FamilyGuild>()[0].CilckToggle6();
        Play(0.2f);

        static Reply Answer(string table) => new(new List<object> { 0, table });
    }
}

/// <summary>A team that still has a free seat.</summary>
public class GuildTeamScene : GuildWarScene
{
    protected override int Seats => 2;

    [Fact]
    public void WhoHasASeatStandsOnTheRing() =>
        Assert.Equal([1, 1, 0], new[] { "seat3", "seat2", "seat1" }.Select(seat => Find(seat).Below<Puppet>().Count()));

    [Fact]
    public void AFreeSeatSaysThatSomebodyIsInvited() => Assert.Equal("已邀请", Find("seat1").Get<FamilyWarListItem>()!.m_roleName.Text);
}

/// <summary>A full team looks for rivals.</summary>
public class GuildMatchScene : GuildWarScene
{
    protected override int Seats => 3;

    protected override void Open()
    {
        base.Open();
        DispatchMethod.dispatchEvent(GuildEvents.UI_startMatch);
        Play(2);
    }
}
