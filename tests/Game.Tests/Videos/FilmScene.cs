/*
 * Builds still scenes of the film pages from made-up data, without a server. FilmScene fills both
 * lists of the store and starts a lesson, and LargeFilmScene builds on it to open a shared film
 * above its row. The other two scenes show a full-screen lesson and the preview before sharing;
 * the lesson scene also checks which film fits the player's drums.
 */
namespace Lantern.Game.Tests;

/// <summary>The films of the first land: two of robots and one of the player's own.</summary>
public class FilmScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        // The same three rows serve the shared list and the player's own. The remainder by three
        // gives them the statuses 1, 2 and 0, so each row shows a different one.
        var rows = TableText.List(Enumerable.Range(1, 3).Select(place => new TableText
        {
            ["opinionID"] = 100, ["idx"] = place, ["time"] = 6000 * place, ["praiseCnt"] = 7 * place, ["roleID"] = 900001 + place,
            ["name"] = "滴答", ["levelObg"] = 10, ["pictureID"] = place, ["content"] = "差一点就赢", ["english"] = "Nearly Won",
            ["url"] = $"films/robot-{place}.film", ["videoSize"] = 1_700_000, ["status"] = place % 3,
        })).ToString();
        VideoVo.Instance.SaveDataAll(rows);
        VideoVo.Instance.SaveDateMyInfo(rows);
        VideoSystemPanel.SetSystemId(100);
        VideoSystemPanel.StartPlayVideoByName(VideoVo.Instance.LessonOfLand(1)!);
        Play(0.5f);
        // Both lists were filled before the page was open, so the events make each tab draw its
        // rows.
        DispatchMethod.dispatchEvent(VideosEvents.VideoModuleUI_Update);
        DispatchMethod.dispatchEvent(VideosEvents.VideoModuleUI_MyUpdate);
    }
}

/// <summary>A film over the whole screen.</summary>
public class PlayVideoScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        PlayVideo.StartPlayVideo(1);
    }

    [Theory]
    [InlineData(1, "beat", "two-drums")]
    [InlineData(3, "weather", "weather-drums")]
    public void ALessonShowsThePlayersOwnDrums(int land, string onPads, string onDrums)
    {
        var lesson = VideoVo.Instance.LessonOfLand(land)!;
        Assert.Equal($"films/{onPads}.film", lesson.Path);
        PianoInputVo.OneButton = false;
        // The same lesson object now gives another path, so the path must be worked out from the
        // drum setting at each reading and not kept.
        Assert.Equal($"films/{onDrums}.film", lesson.Path);
        Assert.True(File.Exists(Path.Combine(Content.Folder, lesson.Path)));
    }
}

/// <summary>A look at a film before it is shared.</summary>
public class FilmPreviewScene : TestScene
{
    protected override void Open() => Show(AppraiseVideoView.AppraiseVideo, VideoInfo.PathOf("two-drums"));
}

/// <summary>A player's film above its row.</summary>
public class LargeFilmScene : FilmScene
{
    protected override void Open()
    {
        // The base scene has to come first: it fills the list whose first key is sent below and
        // opens the page that listens for it.
        base.Open();
        Tap("tabShared");
        DispatchMethod.dispatchEvent(VideosEvents.UI_PlayerMyOfficial, VideoVo.Instance.GetVideoKey(100)[0]);
    }
}
