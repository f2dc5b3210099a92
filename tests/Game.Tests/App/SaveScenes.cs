namespace Lantern.Game.Tests;

/// <summary>The page with the server's notice about its save.</summary>
public abstract class SaveNoticeSceneBase(params object[] message) : TestScene
{
    protected SaveNotice? Page { get; private set; }

    protected override void Open()
    {
        AppConfig.Instance.homeStage = new HomeStage("", () => []);
        Tell(message);
    }

    protected void Tell(params object[] values) => Page = SaveNotice.Follow(Page, values.ToList());
}

public class FullDiskScene() : SaveNoticeSceneBase(1)
{
    [Fact]
    public void StaysUntilAllIsSaved()
    {
        Tell(1);
        Assert.True(Visible("m_waiting"));
        Tell(0);
        Assert.Null(Page);
        Assert.False(Visible("m_text"));
    }
}

public class SaveRepairScene() : SaveNoticeSceneBase(2, "2026-12-26 21:04", "server.db.damaged-20261226-213011")
{
    [Fact]
    public void IsToldOnce()
    {
        Tap("m_close");
        Stage.Frame();
        Tell(2, "2026-12-26 21:04", "server.db.damaged-20261226-213011");
        Assert.False(Visible("m_text"));
        Tell(3, "", "server.db.damaged-20261227-090000");
        Assert.True(Visible("m_text"));
    }
}

public class DoorstepScene : TestScene
{
    private int _tries;

    protected override void Open() => DoorstepView.Open("磁盘满了，存不了档。\n腾出一点地方，再试一次。",
        "The disk is full, so your game could not be saved.\nMake some room, then try again.", () => _tries++);

    [Fact]
    public void TriesAgainWhenAsked()
    {
        Tap("m_retry");
        Stage.Frame();
        Assert.Equal(1, _tries);
        Assert.False(Visible("m_quit"));
    }
}
