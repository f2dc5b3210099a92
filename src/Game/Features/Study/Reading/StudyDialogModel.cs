namespace Lantern.Game.Features.Study;

/// <summary>Opens the study's two dialogs, one for a finding and one for stories, and reports what has been read.</summary>
public class StudyDialogModel : HearingPart
{
    [Bound] public ExploreDialog ExploreDialog = null!;
    [Bound] public PlotDialog PlotDialog = null!;

    protected override (string, MethodDelgate)[] Handlers =>
    [
        (StudyCommand.Show_Plot_Dialog, showPlotDialog), (StudyCommand.Show_Explore_Dialog, showExploreDialog),
        (StudyCommand.Read_Plot_Over, readPlotOver), (StudyCommand.Search_SC_ReadFinishPlot_Ret, readPlotFinish),
        (StudyCommand.RefreshSearch, _ => ShowWhatIsNew()),
    ];

    public void showExploreDialog(object? _)
    {
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.searchResultPlotClip);
        ExploreDialog.Node.Shown = true;
        ShowWhatIsNew();
    }

    // The dialog is refreshed when the server's answer comes, as only that says what has been read.
    private void ShowWhatIsNew()
    {
        if (ExploreDialog.Node.Shown) ExploreDialog.refresh(StudyModule.keyDict, StudyModule.dataDict);
    }

    private void showPlotDialog(object? payload)
    {
        if (payload is not List<Dictionary<string, string>> plots) return;
        PlotDialog.Node.Shown = true;
        SDKDataManager.ETGoUmengEvent("plot_open");
        PlotDialog.refresh(plots);
    }

    private static void readPlotOver(object? plotId) => RoleManager.Request(StudyCommand.Search_CS_ReadFinishPlot, plotId!);

    private static void readPlotFinish(object? payload)
    {
        StudyReply.Succeeded(new Reply(payload));
        if (StudyModule.CurrCountryID == CountryID.none) RoleManager.Request(StudyCommand.Search_CS_PlotInfo);
        else RoleManager.Request(StudyCommand.Search_CS_GetSiteStarInfo, (int)StudyModule.CurrCountryID);
    }
}
