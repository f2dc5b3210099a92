namespace Lantern.Game.Tests;

/// <summary>The guild window with a long list of members.</summary>
public abstract class GuildMembersScene : TestScene
{
    protected override void Open()
    {
        PersonalShowVo.Instance.SetGuildId(1);
        FamilyVo.Instance.m_familyInfo.Resolve(
            "{guildID=1,guildIcon=3,guildName=Night Owls,guildPresidentName=Lian,position=1,"
            + "guildNumber=20,guildNotice=\"Hi\",guildLevel=1}");
        Show(UIConfig.FamilyCreateView).Below<FamilyGuild>()[0].CilckToggle1();
        var members = Enumerable.Range(1, 20).Select(id =>
            $"{{sId={id},name=Owl {id},icon={id % 10},levelObg={20 + id},"
            + $"position={Math.Min(id, 5)},onlineStatus={(id == 7 ? 1 : 90000 + id)}}}");
        FamilyVo.Instance.ReSolveFamilyMemberInfoList(new Reply(new List<object> { 0, $"{{{string.Join(',', members)}}}", 20 }));
        DispatchMethod.dispatchEvent(FamilyMembersPage.UI_UPDATE);
        Play(0.2f);
    }
}

public class GuildScene : GuildMembersScene
{
    [Theory]
    [InlineData("sort0", "Owl 1")]
    [InlineData("sort1", "Owl 20")]
    [InlineData("sort4", "Owl 7")]
    public void AColumnSortsTheMembers(string column, string first)
    {
        Tap(column);
        Assert.Equal(first, Find("m_loopPool").Below<FamilyMemberItem>()[0].m_MemberName.Text);
    }
}

/// <summary>What a master can do with a member.</summary>
public class GuildMenuScene : GuildMembersScene
{
    protected override void Open()
    {
        base.Open();
        Find("FamilyCreateView@01(Clone)").Below<FamilyMemberItem>()[3].OnClick();
        Play(0.5f);
    }
}

/// <summary>The posts that can be offered to a member, with their price and thanks.</summary>
public class GuildOfferScene : GuildMenuScene
{
    protected override void Open()
    {
        base.Open();
        Find("FamilyMemberButton@01(Clone)").Below<FamilyMemberButtonItem>()[3].OnClick();
        Play(0.5f);
    }
}

/// <summary>The guild's own page, with two players who want to join.</summary>
public class GuildInfoScene : TestScene
{
    protected override void Open()
    {
        PersonalShowVo.Instance.SetGuildId(1);
        FamilyVo.Instance.m_familyInfo.Resolve(
            "{guildID=1,guildIcon=3,guildName=The Very Long Lantern Street Night Company,guildPresidentName=Brass Throat,position=1,"
            + "rank=12,guildMoney=1234567,guildContribution=98765432,playerGuildContribution=10250,guildNumber=20,"
            + "guildNotice=\"Play-off on Saturday. Bring your drums, and something to eat for the others.\",guildLevel=3}");
        Show(UIConfig.FamilyCreateView);
        FamilyVo.Instance.m_familyInfo.ResolveApplyList(["7", "21", "Two Late", "8", "34", "小鸣", "9", "20", "Mist", "10", "22", "Drip"]);
        GuildScreens.Raise(FamilyInfoPage.UI_UPDATE);
        Play(0.2f);
    }

    [Fact]
    public void TheLevelHasItsNumberAndItsName()
    {
        Content.English = true;
        GuildScreens.Raise(FamilyInfoPage.UI_UPDATE);
        Assert.Equal("Lv 3 · Teahouse", Find("FamilyCreateView@01(Clone)").Below<FamilyInfoPage>()[0].m_deslist[0].Text);
    }

    [Fact]
    public void TheLongestNoticeStaysAboveTheFigures()
    {
        var (notice, figure) = (Find("m_Notice").Get<Label>()!, Find("FamilySum@01").Get<Picture>()!);
        notice.Text = new string('鼓', 256);
        Assert.True(notice.Node.Position.Y - notice.TextHeight > figure.Node.Position.Y + figure.Height / 2);
    }

    [Fact]
    public void AtTheEndOfAPlayOffItAsksForTheNext()
    {
        var requests = 0;
        DispatchMethod.registerEvent(GuildEvents.CS_Requset_GuildData, _ => requests++);
        FamilyVo.Instance.m_familyInfo.Resolve("{guildID=1,beginWarTime=100,endWarTime=200}");
        foreach (var (time, expected) in new[] { (199, 0), (200, 0), (201, 1), (202, 1) })
        {
            SystemTime.time = time;
            FamilyVo.Instance.m_familyInfo.CountDownFun();
            Assert.Equal(expected, requests);
        }
    }
}

public class GuildLogScene : GuildMembersScene
{
    protected override void Open()
    {
        base.Open();
        Find("FamilyCreateView@01(Clone)").Below<FamilyGuild>()[0].CilckToggle2();
        string[] lines =
            ["dynamicType=2,data={Owl 3,50,25}", "dynamicType=4,data={1,Owl 1,5,Owl 9}", "dynamicType=8,data={Owl 4,2}",
                "dynamicType=11,data={Owl 2,0,0,3}"];
        var log = lines.Select((line, place) => $"{{id={place + 1},icon={place},dynamicTime={9000 * place},{line}}}");
        FamilyVo.Instance.ReSolveGuildDynamicInfoList(new Reply(new List<object> { 0, $"{{{string.Join(',', log)}}}", 0 }));
        DispatchMethod.dispatchEvent(FamilyDynamicPage.UI_UPDATE);
        Play(0.2f);
    }
}
