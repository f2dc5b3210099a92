namespace Lantern.Game.Tests;

/// <summary>A screen of the login, on a started game whose server is off.</summary>
public abstract class LoginSceneBase : TestScene
{
    protected sealed override void Open()
    {
        LoginPanel.isAgreePrivacy = true;
        AppConfig.Open().homeServer = new(System.Net.IPAddress.Loopback, 1);
        Play(0.2f);
        UIManager.Instance.ClosePanel("LoginAnnouncement@01");
        LoginServerManager.Instance.UpdateServerState(false, true, false, true, null);
        OpenOverLogin();
    }

    protected abstract void OpenOverLogin();
}

public class LoginPanelScene : LoginSceneBase
{
    protected override void OpenOverLogin() { }

    [Fact]
    public void WithoutAgreementStartOnlyShowsAHint()
    {
        Tap("togglePricacy");
        Tap("btnStartGame");
        Assert.True(Visible("nodeNotAgreePrivacyTips"));
        Assert.Equal(0, LoginPanel.loginCount);
        Play(2.1f);
        Assert.False(Visible("nodeNotAgreePrivacyTips"));
    }

    [Fact]
    public void TheKeysAloneAgreeAndChooseTheLanguage()
    {
        Tap("togglePricacy");
        Assert.False(LoginPanel.isAgreePrivacy);
        Press("Space");
        Assert.True(LoginPanel.isAgreePrivacy);
        var wasEnglish = Content.English;
        Press("L");
        Assert.NotEqual(wasEnglish, Content.English);
        Press("L");
        Assert.Equal(wasEnglish, Content.English);

        void Press(string key)
        {
            Stage.Press(key);
            Stage.Frame();
        }
    }
}

public class LoginServerListScene : LoginSceneBase
{
    protected override void OpenOverLogin() => Show("LoginServerListPanel@01");

    [Fact]
    public void MineListsOnlyServersThatWereEnteredAndStillExist()
    {
        Prefs.Set(LoginServerManager.Instance.GetMyServerListKey(), "7");
        Tap("tabMy");
        Assert.Empty(Find("gridServerList").Below<LoginServerListItem>());
        DispatchMethod.dispatchEvent(WorldEvents.CS_PlayerLoaded);
        DispatchMethod.dispatchEvent(WorldEvents.CS_PlayerLoaded);
        Assert.Equal("7,20001", Prefs.Text(LoginServerManager.Instance.GetMyServerListKey()));
        Assert.Equal(LoginServerManager.HomeServerId, Assert.Single(LoginServerManager.Instance.myServerList).id);
    }
}

public class LoginAccountScene : LoginSceneBase
{
    protected override void OpenOverLogin()
    {
        foreach (var name in (string[])["grandpatrunk", "kingcarousel", "littleming"]) SavedAccounts.Remember(new(name, name + "1"));
        Tap("btnSwitchCount");
        Stage.Frame();
        Tap("btnDropDown");
        Stage.Frame();
    }

    [Fact]
    public void RowsChooseAndDeleteSavedAccounts()
    {
        Tap("m_rows/2");
        Assert.Equal(new Credentials("grandpatrunk", "grandpatrunk1"), SavedAccounts.Get(0));
        Tap("btnDropDown");
        Stage.Frame();
        Tap("m_rows/0/m_delete");
        Assert.Equal(["kingcarousel", "littleming"], SavedAccounts.All.Select(login => login.Account));
        Assert.Equal("kingcarousel", TextOf("Acconut"));
        Assert.False(Prefs.Has("Password2"));
    }
}

/// <summary>Five accounts with roles, which all stay.</summary>
public class LoginAccountLongScene : LoginSceneBase
{
    protected override void OpenOverLogin()
    {
        foreach (var name in (string[])["grandpatrunk", "kingcarousel", "gAhBcDeFgHiJ", "littleming", "moonticket"])
        {
            SavedAccounts.Remember(new(name, name + "1"));
            SavedAccounts.SetRole(name, name[..5]);
        }
        SavedAccounts.Remember(new("passing", "passing1"));
        SavedAccounts.Remember(new("newest", "newest1"));
        Tap("btnSwitchCount");
        Stage.Frame();
        Tap("btnDropDown");
        Stage.Frame();
    }

    [Fact]
    public void AnAccountWithARoleIsForgottenOnlyAfterAQuestion()
    {
        Assert.Equal(6, SavedAccounts.Count);
        Tap("m_rows/1/m_delete");
        Play(0.5f);
        Assert.Equal(6, SavedAccounts.Count);
        Tap("m_confirm");
        Assert.DoesNotContain(SavedAccounts.All, login => login.Account == "moonticket");
    }
}

public class LoginRegisterScene : LoginSceneBase
{
    protected override void OpenOverLogin() => Show(LoginAccount.loginAccount).Get<LoginAccount>()!.Active(LoginAccount.RegisterPage);

    [Theory]
    [InlineData("drummer", "", "", 140002)]
    [InlineData("short", "x", "y", 140006)]
    [InlineData("drum_er", "secret1", "secret1", 140023)]
    [InlineData("drummer", "secret1", "secret2", 140007)]
    [InlineData("drummer", "123456789012345678901", "123456789012345678901", 140008)]
    [InlineData("drummer", "secret!", "secret!", 140024)]
    public void TheFirstBrokenRuleHasAText(string account, string password, string again, int text)
    {
        Assert.Equal(text, LoginAccount.CheckRegistration(account, password, again));
        Assert.NotEmpty(this.GetText(text));
    }
}

public class LoginAnnouncementScene : LoginSceneBase
{
    protected override void OpenOverLogin()
    {
        BusinessVo.Instance.Revert();
        Push("新戏 New play", "竹海开场了。\n\n走马灯王转个不停，每条路都通回早饭。a&amp;lt;b", 30);
        Push("今晚有戏 Tonight", "稻阶的靴子又吵起来了。新来的鼓手请坐前排。\r\nThe boots of Rice Steps are quarrelling again.\r\n明天见。", 10);
        Show("LoginAnnouncement@01");
    }

    [Fact]
    public void TabsFollowTheStartTimesAndBreaksMakeParagraphs()
    {
        Assert.Equal(3, Find("tableContent").Below<Label>().Count);
        Tap(Find("gridTabs").Below<LoginAnnouncementTabItem>()[1].Node);
        Assert.Equal(["竹海开场了。", "走马灯王转个不停，每条路都通回早饭。a&lt;b"], Find("tableContent").Below<Label>().Select(label => label.Text));
    }

    private static void Push(string title, string content, double start) =>
        DispatchMethod.dispatchEvent(LoginEvents.Backstage_SC_Notice,
            new List<object> { 4d, title + "\0", content + "\0", title + "\0", 2d, start });
}

public class MarqueeScene : LoginSceneBase
{
    protected override void OpenOverLogin()
    {
        foreach (var text in (string[])["今晚十点散场。", "明天见。"])
            DispatchMethod.dispatchEvent(LoginEvents.Backstage_SC_Notice, new List<object> { 1d, "", text, "", 1d, 0d });
        Play(10);
    }

    [Fact]
    public void NoticesPassOneAfterTheOther()
    {
        Assert.Equal("今晚十点散场。", TextOf("m_contentLabel"));
        Play(12);
        Assert.Equal("明天见。", TextOf("m_contentLabel"));
        Play(20);
        Assert.False(Visible("m_contentLabel"));
    }
}

public class CharacterCreateScene : TestScene
{
    protected override void Open() => Show(CharacterCreatePanel.Template, 1);

    [Fact]
    public void EveryRaceHasItsPictures()
    {
        var panel = Find("race1").Above<CharacterCreatePanel>()!;
        for (var race = 1; race <= 4; race++)
        {
            Tap("race" + race);
            Assert.All([panel.spriteTotem!, panel.spriteIntroduce!, panel.textureCharacter, panel.textureBackdrop],
                one => Assert.NotNull(one.Image));
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheArrowKeysChooseAPeople()
    {
        foreach (var (key, race) in new[] { ("Up", 3), ("Down", 4), ("Down", 4) })
        {
            Stage.Press(key);
            Stage.Frame();
            Assert.Equal(race, LoginAccount.raceId);
        }
    }
}

public class CharacterNameScene : TestScene
{
    protected override void Open()
    {
        Show(CharacterCreatePanel.Template, 1);
        Tap("race1");
        Tap("btnCreateCharacter");
        Stage.Type("元宵小鼓手");
    }

    [Fact]
    public void TypingStopsAtTwelveWithChineseCountingTwice()
    {
        foreach (var letter in "a鼓bc") Stage.Type($"{letter}");
        Assert.Equal("元宵小鼓手ab", Find("inputName").Get<TextInput>()!.Text);
    }

    [Fact]
    public void OfALongNameThatIsPastedOverTheOldOneStaysWhatFits()
    {
        Device.Clipboard = "元宵的小鼓手和他的朋友们";
        Stage.Hold("Left Ctrl", down: true);
        foreach (var key in "AV")
        {
            Stage.Press($"{key}");
            Stage.Frame();
        }
        Assert.Equal("元宵的小鼓手", Find("inputName").Get<TextInput>()!.Text);
    }

    [Theory]
    [InlineData("abcd", null)]
    [InlineData("小鸣", null)]
    [InlineData("Zoé2", null)]
    [InlineData("NguyễnThịAnh", null)]
    [InlineData("さくらとはなび", "4~12")]
    [InlineData("abc", "4~12")]
    [InlineData("ab cd", "特殊符号")]
    [InlineData("abcd\n", "特殊符号")]
    [InlineData("Zoé!", "特殊符号")]
    public void NamesAreCheckedBeforeTheServerIsAsked(string name, string? fault)
    {
        if (fault == null) Assert.Null(CharacterCreatePanel.CheckInputName(name));
        else Assert.Contains(fault, CharacterCreatePanel.CheckInputName(name));
    }
}

public class LoginMyAreaScene : TestScene
{
    protected override void Open()
    {
        var row = Show("LoginMyArea@01").Get<LoginMyArea>()!;
        row.AreaList = [new ServiceAreaDBNode { name = "灯影镇" }];
        row.Init(new LoginMyAreaInfo("Drummer", Head: 1002, VipLv: 3, Lv: 12, Area: 0), null);
    }
}
