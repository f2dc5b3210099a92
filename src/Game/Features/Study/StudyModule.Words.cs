using System.Globalization;

namespace Lantern.Game.Features.Study;

// The best score of each word read aloud is kept on the device; the server keeps only a story's average.
public partial class StudyModule
{
    // Averages are sent as text, which rounds them.
    private const double Rounding = 0.01;

    // The averages that earn a story's stars.
    private static readonly int[] StarScores = [20, Speech.PassScore, 90];

    public static int BestScore(string word, int plotID) => Prefs.Int(WordKey(word, plotID));

    /// <summary>The average over the distinct words of all stories that share this one's picture; null when there are none.</summary>
    public static float? getPlotAverageScore(int plotID)
    {
        if (PlotRow(plotID) is not { } plot) return null;
        Prefs.Set(GroupKey(plot), 1);
        return AverageOf(plot);
    }

    /// <summary>The stars that the words of a story have earned so far.</summary>
    public static int StarsOf(int plotID) =>
        PlotRow(plotID) is { } plot && AverageOf(plot) is { } average ? StarScores.Count(score => average >= score) : 0;

    /// <summary>On a device that has no scores of a story yet, its words start from the server's average.</summary>
    public static void checkHistory(int PlotID, int socreAve)
    {
        if (socreAve == 0 || PlotRow(PlotID) is not { } plot || Prefs.Int(GroupKey(plot)) == 1) return;
        foreach (var (word, id) in WordsOfGroup(plot)) Prefs.Set(WordKey(word, id), socreAve);
        Prefs.Set(GroupKey(plot), 1);
    }

    /// <summary>Each score is sent once. If the server's average is below the device's, it has missed some, and gets it again.</summary>
    public static void MakeUp(int plotID, double average)
    {
        if (PlotRow(plotID) is { } plot && AverageOf(plot) > average + Rounding) Report(plotID);
    }

    public static SearchResultPlotNode? PlotRow(int plotID) => EntityManager.getInstance().getSearchResultPlotNodeByItemId(plotID);

    private static void onReadPlotWord(object? payload)
    {
        if (payload is not (List<object> and [int plotID, string word, float exact])) return;
        var (score, best) = ((int)MathF.Floor(exact), BestScore(word, plotID));
        Vocabulary.Note(word, score >= Speech.PassScore);
        var form = DisplayLanguage.Pick("当前得分:{0} 历史最高分:{1} ", "Score: {0}. Your best: {1}.");
        Tips.CreateTipsText(string.Format(form, score, Math.Max(score, best)));
        if (best >= score) return;

        Prefs.Set(WordKey(word, plotID), score);
        Report(plotID);
    }

    private static void Report(int plotID)
    {
        if (getPlotAverageScore(plotID)?.ToString("G7", CultureInfo.InvariantCulture) is { } average)
            RoleManager.Request(StudyCommand.Search_CS_ReadWord, $"{plotID}", average);
    }

    private static void OnReadWordRet(Reply reply) =>
        DispatchMethod.dispatchEvent(StudyCommand.Read_Plot_Word_Over, (reply.Int(1), (reply.Int(2), reply.Int(3) == 1)));

    private static float? AverageOf(SearchResultPlotNode plot) =>
        WordsOfGroup(plot).DistinctBy(entry => entry.Word).Average(entry => (float?)BestScore(entry.Word, entry.PlotId));

    private static IEnumerable<(string Word, int PlotId)> WordsOfGroup(SearchResultPlotNode plot) =>
        EntityManager.getInstance().getSearchResultPlotNodeByLight(plot.img_light)
            .SelectMany(row => PlotStr.Words(row.text_cn).Select(word => (word, row.id)));

    private static string WordKey(string word, int plotID) => $"word_{word}{plotID}_{RoleManager.Instance.getEntityID()}";

    private static string GroupKey(SearchResultPlotNode plot) => $"have_plot_data_{RoleManager.Instance.getEntityID()}_{plot.img_light}";
}
