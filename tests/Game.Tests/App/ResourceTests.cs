namespace Lantern.Game.Tests;

public class ResourceTests : GameTest
{
    private const string Row = MovedownList.movedownList;

    private static LoadManager Manager => LoadManager.getInstance;

    [Fact]
    public void AResourceStaysLoadedAsLongAsOneOfItsCopiesLives()
    {
        new Node("App").Add<ResourcesAutoRelease>();
        var (first, second) = (ResourcesManager.Load(Row)!, ResourcesManager.Load(Row)!);
        first.Destroy();
        Play(1);
        Assert.True(Manager.IsLoaded(Row));
        second.Destroy();
        Play(1);
        Assert.False(Manager.IsLoaded(Row));
        Assert.NotNull(ResourcesManager.Load(Row));
        Assert.Null(ResourcesManager.Load("Nothing@01"));
    }

    [Fact]
    public void BatchesKeepApartAndASynchronousLoadNeverWaits()
    {
        List<string> done = [];
        foreach (var id in (string[])["Login", "Race"])
        {
            Manager.add(id);
            Manager.load(true, records => done.Add($"{id}={Assert.Single(records!).id}"));
        }
        Assert.Equal(-3, Manager.canAdd("Race", false));
        Assert.NotNull(ResourcesManager.Load(Row));
        Assert.Empty(done);
        Play(0.2f);
        Assert.Equal(["Login=Login", "Race=Race"], done);

        ResourcesManager.LoadOrAddPath(_ => done.Add(ResourcesManager.LoadTexture("Loading", "loading") != null ? "nested" : "lost"),
            "ui_bg_Common");
        Assert.Equal("nested", done[^1]);
        Assert.Empty(Errors);
    }

    [Fact]
    public void EnteringTheCityClearsTheStartUpPoolOnce()
    {
        ResourcesManager.LoadOrAddPath("Login");
        Manager.enterMainView();
        ResourcesManager.LoadOrAddPath("Race");
        Manager.enterFight();
        Assert.Equal([false, true], ((string[])["Login", "Race"]).Select(Manager.IsLoaded));
    }

    [Fact]
    public void WithoutUpdatesARecordOfTheHostComesFromItsBuiltInCopy_WhichIsSaved()
    {
        AppConfig.Instance.isPartUpdate = false;
        Manager.loadVersion(_ => { });
        var notice = new LoadVo("AbWeb/ulua/files/data/loginnotice.txt", LoadType.Web, ResourceType.ULua);
        Manager.add(notice);
        Manager.load();
        var saved = DataFolder.ReadText(notice.path);
        Assert.Contains("稻阶", saved);
        Assert.Equal(saved, Manager.getDataByLoadVo(notice.id)!.getTargetOfMono<string>());
    }

    [Theory]
    [InlineData("AbWeb/ulua/Main.txt", ResourceType.ULua, "ulua/main")]
    [InlineData("AbWeb/Prefabs/LoginPanel@01.txt", ResourceType.Prefabs, "LoginPanel@01")]
    public void ARecordSurvivesItsLine(string path, string type, string id)
    {
        var line = new LoadVo(path, LoadType.Web, type, "0.25", "0", "7").toLine();
        var read = ResourceList.toLoadVo(line)!;
        Assert.Equal((id, line), (read.id, read.toLine()));
    }

    [Theory]
    [InlineData("AbWeb/../server.db", "1")]
    [InlineData("/etc/passwd.txt", "1")]
    [InlineData("AbWeb/a\\..\\..\\b.txt", "1")]
    [InlineData("account.key", "1")]
    [InlineData("AbWeb/a'..os.exit()..'.txt", "1")]
    [InlineData("AbWeb/a.txt", "-1")]
    [InlineData("AbWeb/a.txt", "NaN")]
    public void AnUnsoundRecordIsRefused(string path, string size) =>
        Assert.Null(ResourceList.toLoadVo(new LoadVo(path, LoadType.Web, ResourceType.Texts, size).toLine()));
}
