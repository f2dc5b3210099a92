namespace Lantern.Game.Features.Study;

/// <summary>The stories of a site, beside its picture.</summary>
public class PlotDialog : Component
{
    [Bound] public Grid contentTable = null!;
    [Bound] public Picture cloneTexture = null!;
    [Bound] public Label title = null!;

    public readonly List<PlotItem> itemList = [];

    public void refresh(List<Dictionary<string, string>> plots)
    {
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.searchResultPlotClip);
        contentTable.Node.clearAllChild();
        itemList.Clear();
        foreach (var plot in plots)
        {
            if (StudyModule.PlotRow(ColumnText.IntOrZero(plot["plotID"])) is not { } row) continue;
            if (itemList.Count == 0) (cloneTexture.Name, title.Text) = (row.img_light, StudyReply.InOwnLanguage(row.site_name));
            var item = contentTable.Node.AddRow<PlotItem>("PlotItem@01");
            item.setAudioData(row.bgm, row.engbgm);
            item.setData(row.id, row.text_cn, row.text_en);
            item.setIsRead(plot["isRead"] == "true");
            itemList.Add(item);
        }
        contentTable.LayOut();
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
}
