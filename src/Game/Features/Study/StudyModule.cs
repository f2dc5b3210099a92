/*
 * Keeps the study's shared state in static fields and fills it from the server's messages.
 * addEvents ties messages and local events to handlers; a handler stores the new values first, and
 * an event then tells the screens to redraw from the fields. An exploration runs on a timer that
 * refreshSearchData sets and onSearchOver ends.
 */
namespace Lantern.Game.Features.Study;

/// <summary>The hub of the English study: the exploration, what it found, the lands of the map, and the open screens.</summary>
[Lasts(One.Login)]
public partial class StudyModule : ModuleBase
{
    /// <summary>What the last exploration found: its stories, the titles of its tabs and their articles.</summary>
    public static List<Dictionary<string, string>> plotList = [];
    public static Dictionary<string, string> keyDict = [];
    public static Dictionary<string, List<Dictionary<string, string>>> dataDict = [];

    public static List<Dictionary<string, string>> siteList = [];
    public static bool isCanSearch, isInSearch, haveLoginData, ExlopreIsOpen, isClickShop, inStudyHouse, isLocalQuestion;
    public static long startTime, currTime, endTime, refreshTime;
    public static int currentNationNumber;

    public static CountryID CurrCountryID;
    public static Node? StudyView, QuestionView;

    /// <summary>
    /// Null unless the node is alive, so that calls meant for a closed house do nothing.
    /// </summary>
    private static StudyView? House => StudyView.Alive() ? StudyView.Get<StudyView>() : null;

    public static void gotoExplore() => RoleManager.Request(StudyCommand.Search_CS_Start);

    public static void gotoStudyHouse()
    {
        if (LockFunction.Instance.IsLock(ModuleType.StudyModule, tips: true)) return;
        KesuSound.getInstance?.resumeAll();
        showStudyHouse();
    }

    /// <summary>
    /// Opens the house without the lock test of gotoStudyHouse. The type needs its Study prefix, as
    /// the field StudyView hides that name inside this class.
    /// </summary>
    public static void showStudyHouse() => UIManager.Instance.OpenPanel(Study.StudyView.Template);

    public static void clear() => House?.exitStudyHouse();

    /// <summary>Shows the open study house on the book of the latest story; leaving the book then leaves the house.</summary>
    public static void showBookDetails()
    {
        if (House is not { } house) return;
        isClickShop = true;
        house.showBookDetailsView2();
    }

    public static void gotoLocalQuestion() => OpenQuestions(isLocal: true);

    public override void addEvents()
    {
        Listen(SocialEvents.SC_GetServerInfo_Ret, _ => AskForTheShip());
        // Item 0 of a reply is its code, so the data starts at item 1. OnReadWordRet gets the
        // whole reply below, because it reads items 1 to 3.
        OnReply(StudyCommand.Search_SC_SearchInfo, reply => refreshSearchData(reply.Table(1)), then: StudyCommand.CC_Refresh_Search);
        OnReply(StudyCommand.Search_SC_NoteWord_Ret, reply => Vocabulary.CountDays(reply.Int(1)), then: StudyCommand.CC_Refresh_Words);
        OnReply(StudyCommand.Search_SC_PlotInfo, reply => refreshPlotData(reply.Table(1)));
        OnReply(StudyCommand.Search_SC_GetWinAllSite_Ret, reply => refreshAllSite(reply.Table(1)));
        OnReply(StudyCommand.Search_SC_ReadWord_Ret, OnReadWordRet);
        OnPush(StudyCommand.SC_DialogueGoldDeduct_Ret, DialoguePayments.OnDeductGold);
        Listen(StudyCommand.Show_Book_Details2, showBookDetails2);
        Listen(StudyCommand.Show_Book_Answer_Page, showBookAnswerPage);
        Listen(StudyCommand.Read_Plot_Word, onReadPlotWord);
    }

    protected override bool Accepts(string name, Reply reply) => StudyReply.Succeeded(reply);

    // The exploration goes on while the machine sleeps. After that, the server sends its time again, and this asks for the ship's state.
    private static void AskForTheShip()
    {
        if (isInSearch) RoleManager.Request(StudyCommand.Search_CS_PlotInfo);
    }

    /// <summary>
    /// A window may be partial: a missing key keeps its last value, and the state is worked out
    /// from old and new values together. With a start of 100, a current time of 150 and an end of
    /// 160, an exploration is on and onSearchOver is due in 10. A start of 0 means that there is
    /// none.
    /// </summary>
    private static void refreshSearchData(ReplyTable window)
    {
        if (window.Has("isCanSearch")) isCanSearch = window.Int("isCanSearch") > 0;
        if (window.Has("startTime")) startTime = window.Long("startTime");
        if (window.Has("curTime")) currTime = window.Long("curTime");
        if (window.Has("endTime")) endTime = window.Long("endTime");
        isInSearch = startTime >= 1 && currTime >= startTime && endTime >= currTime;
        if (isInSearch) MainModule.OnRegisterTimeCallFunc(endTime - currTime, onSearchOver);
        else MainModule.OnRemoveTimeCallFunc(onSearchOver);
    }

    /// <summary>
    /// Ends the exploration here without waiting for the server's answer. With startTime at 0, a
    /// later window that brings just curTime cannot turn isInSearch on again.
    /// </summary>
    private static void onSearchOver()
    {
        RoleManager.Request(StudyCommand.Search_CS_Finish);
        (isInSearch, startTime, endTime) = (false, 0, 0);
        DispatchMethod.dispatchEvent(StudyCommand.CC_Refresh_Search);
    }

    private static void refreshPlotData(ReplyTable result)
    {
        (plotList, keyDict, dataDict) = (result.Table("plotArr").Records, result.ContentNames(), result.Contents());
        // Seeds the word scores before the events below, whose listeners may read them. The cast
        // cuts 67.8 to 67, and an average below 1 to 0, which checkHistory skips.
        foreach (var plot in result.Table("plotArr").Rows) checkHistory(plot.Int("plotID"), (int)plot.Number("scoreAve"));
        if (result.Has("curPlotID")) currentNationNumber = result.Int("curPlotID");
        refreshTime = new DateTimeOffset(Now.Wall).ToUnixTimeSeconds();
        Vocabulary.Read(result.Table("words"));
        haveLoginData = plotList.Count > 0 || dataDict.Count > 0;
        DispatchMethod.dispatchEvent(StudyCommand.Refresh_Book_Details2);
        DispatchMethod.dispatchEvent(StudyCommand.RefreshSearch);
        DispatchMethod.dispatchEvent(StudyCommand.CC_Refresh_Words);
    }

    private static void refreshAllSite(ReplyTable map)
    {
        siteList = map.Table("siteArr").Records;
        DispatchMethod.dispatchEvent(StudyCommand.Show_Bookcase_Details);
        DispatchMethod.dispatchEvent(StudyCommand.Show_World_Map_Details);
    }

    private static void showBookDetails2(object? key) => House?.showBookDetailsView($"{key}");

    private static void showBookAnswerPage(object? studyId)
    {
        if (OpenQuestions(isLocal: false)) RoleManager.Request(StudyCommand.Search_CS_StartAnswer, $"{studyId}");
    }

    /// <summary>
    /// A live question screen is left as it is, isLocalQuestion included, and the false result
    /// keeps showBookAnswerPage from sending its request. The flag is set before the load, so that
    /// the new screen can read it from the start.
    /// </summary>
    private static bool OpenQuestions(bool isLocal)
    {
        if (QuestionView.Alive()) return false;
        isLocalQuestion = isLocal;
        QuestionView = ResourcesManager.Load(QuestionModel.Template);
        return true;
    }
}
