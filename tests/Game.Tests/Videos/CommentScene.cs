/*
 * Shows the comment panel without a server: Open fills the shared store with eight made-up
 * comments through the same table text that SaveData reads, then opens the view. The tests start
 * from that state and check the button a film gets and the order of the list.
 */
namespace Lantern.Game.Tests;

/// <summary>A thread of eight comments, the newest as long as one can be.</summary>
public class CommentScene : TestScene
{
    private static AppraiseVO Store => AppraiseVO.Instance;

    protected override void Open()
    {
        SampleCampaign.Begin();
        (Store.curEvaluateId, Store.curAppraiseType) = (1004, AppraiseVO.AppraiseType.Level);
        // The place in this array plus one is the comment's index, so index 8 is the newest and
        // has 30 likes.
        int[] likes = [3, 9, 0, 7, 1, 8, 2, 30];
        Store.SaveData(TableText.List(likes.Select((count, place) => new TableText
        {
            ["opinionID"] = 1004, ["idx"] = place + 1, ["time"] = 60 * place, ["praiseCnt"] = count, ["roleID"] = 900001 + place,
            ["name"] = "滴答", ["levelObg"] = 10, ["pictureID"] = place, ["content"] = place == 7 ? new string('咚', 100) : "别看手，听鼓。",
        })).ToString());
        Show(UIConfig.AppraiseView);
    }

    [Theory]
    [InlineData(true, "btnFetch")]
    [InlineData(false, "btnFilm")]
    public void AFilmIsFetchedFirstUnlessTheGameIsSetToWatchAtOnce(bool fetches, string button)
    {
        AppConfig.Instance.DownLoadingVideo = fetches;
        Store.GetCurAppraises()[0].url = "http://there/x.film";
        // The rows are already drawn, so the new link shows once this event makes them read the
        // entry again.
        DispatchMethod.dispatchEvent(VideosEvents.AppraiseModuleUI_Update);
        Play(0.1f);
        Assert.True(Visible(button));
    }

    /// <summary>
    /// The likes 30, 9, 8, 7 and 3 put 8, 2, 6, 4 and 1 in front; 7, 5 and 3 follow by falling
    /// index.
    /// </summary>
    [Fact]
    public void TheFiveBestLikedComeFirstAndTheRestFromTheNewest() =>
        Assert.Equal([8, 2, 6, 4, 1, 7, 5, 3], Store.GetCurAppraises().Select(info => info.index));
}
