namespace Lantern.Game.Features.Study;

/// <summary>The stories of a site, beside its picture.</summary>
public class PlotDialog : Component
{
    [Bound] public Grid contentTable = null!;
    [Bound] public Picture cloneTexture = null!;
    [Bound] public Label title = null!;

    public void refresh(List<Dictionary<string, string>> plots)
    {
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.searchResultPlotClip);
        contentTable.Node.RemoveRows();
        foreach (var plot in plots)
        {
            if (StudyModule.PlotRow(ColumnText.IntOrZero(plot["plotID"])) is not { } row) continue;
            if (plot == plots[0]) (cloneTexture.Name, title.Text) = (row.img_light, StudyReply.InOwnLanguage(row.site_name));
            var item = contentTable.Node.AddRow<PlotItem>("PlotItem@01");
            item.setData(row);
            item.setIsRead(plot["isRead"] == "true");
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
        DispatchMethod.dispatchEvent(HomeEvents.RefreshPlot);
    }
}
