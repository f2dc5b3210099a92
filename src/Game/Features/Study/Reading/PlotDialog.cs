/*
 * Fills a table with one row for each story it can find and shows the stars that their words have
 * earned. StudyDialogModel calls refresh with the records; when the server has answered a new
 * score, Read_Plot_Word_Over makes ShowStars count again. The last count is remembered, so refresh
 * sets a silent baseline and a later answer celebrates just the gain.
 */
namespace Lantern.Game.Features.Study;

/// <summary>The stories of a site, beside its picture.</summary>
public class PlotDialog : HearingPart
{
    [Bound] public Grid contentTable = null!;
    [Bound] public Picture cloneTexture = null!;
    [Bound] public Label title = null!, advice = null!;
    [Bound] public List<Picture> stars = [];

    public readonly List<PlotItem> itemList = [];

    private int _stars;

    protected override (string, MethodDelgate)[] Handlers => [(StudyCommand.Read_Plot_Word_Over, _ => ShowStars(celebrates: true))];

    public void refresh(List<Dictionary<string, string>> plots)
    {
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.searchResultPlotClip);
        contentTable.Node.clearAllChild();
        itemList.Clear();
        foreach (var plot in plots)
        {
            if (StudyModule.PlotRow(ColumnText.IntOrZero(plot["plotID"])) is not { } row) continue;
            // The first story found gives the picture and the title. Unknown ids may have been
            // skipped before it, so the rows are counted, not the records.
            if (itemList.Count == 0) (cloneTexture.Name, title.Text) = (row.img_light, StudyReply.InOwnLanguage(row.site_name));
            var item = contentTable.Node.AddRow<PlotItem>("PlotItem@01");
            item.setAudioData(row.bgm, row.engbgm);
            item.setData(row.id, row.text_cn, row.text_en);
            item.setIsRead(plot["isRead"] == "true");
            itemList.Add(item);
        }
        contentTable.LayOut();
        ShowStars(celebrates: false);
    }

    [Op]
    public void clickClose()
    {
        if (StudyModule.ExlopreIsOpen) DispatchMethod.dispatchEvent(StudyCommand.Show_Explore_Dialog);
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.searchResultPlotClip);
        Node.Shown = false;
        SDKDataManager.ETGoUmengEvent("plot_close");
        DispatchMethod.dispatchEvent(PlotCommand.RefreshPlot);
    }

    // Stars that have just been earned jump, with a sound.
    private void ShowStars(bool celebrates)
    {
        // The tuple is evaluated from left to right, so before gets the old count ahead of the
        // assignment. The first row is enough, as StarsOf averages over all stories that share its
        // picture. An average of 65 reaches 20 and 60 but not 90, which gives 2 stars; coming from
        // 1, just the star at place 1 jumps.
        var (before, now) = (_stars, _stars = itemList is [var story, ..] ? StudyModule.StarsOf(story.plotID) : 0);
        foreach (var (place, star) in stars.Index())
        {
            star.Name = place < now ? "star_bright" : "star_dark";
            if (celebrates && place >= before && place < now) star.Node.Get<ScaleTween>()!.Restart();
        }
        var isComplete = now == stars.Count;
        advice.Text = !isComplete ? DisplayLanguage.Pick("念出这四个词，就能得到星星。", "Say the four words to earn stars.")
            : StudyModule.isCanSearch
                ? DisplayLanguage.Pick("三颗星，念得真好！转一下地球仪，去找下一个故事。", "Three stars, well read! Spin the globe to find the next story.")
            : DisplayLanguage.Pick("三颗星，念得真好！", "Three stars, well read!");
        if (!celebrates || now <= before) return;
        GameMusicSpace.Static_PlayAudioByName(isComplete ? "score_S" : "answer_right", MusicSpaceType.questionAudioClip);
    }
}
