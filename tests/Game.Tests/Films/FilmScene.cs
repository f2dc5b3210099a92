namespace Lantern.Game.Tests;

/// <summary>The films of the first land: two of robots and one of the player's own.</summary>
public class FilmScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        var rows = TableText.List(Enumerable.Range(1, 3).Select(place => new TableText
        {
            ["opinionID"] = 100, ["idx"] = place, ["time"] = 6000 * place, ["praiseCnt"] = 7 * place, ["roleID"] = 900001 + place,
            ["name"] = "滴答", ["levelObg"] = 10, ["pictureID"] = place, ["content"] = "差一点就赢", ["english"] = "Nearly Won",
            ["url"] = $"films/robot-{place}.film", ["videoSize"] = 1_700_000,
        })).ToString();
        VideoVo.Instance.SaveDataAll(rows);
        VideoVo.Instance.SaveDateMyInfo(rows);
        Show(VideoSystemPanel.ITEM_PATH, 1);
        DispatchMethod.dispatchEvent(VideosEvents.VideoModuleUI_Update);
    }
}
