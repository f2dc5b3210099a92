namespace Lantern.Game.Features.Study;

/// <summary>The hub of the English study: the exploration, what it found, the lands of the map, and the open screens.</summary>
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

    private static (string Event, MethodDelgate Handler)[] Handlers =>
    [
        (StudyCommand.Search_SC_SearchInfo, refreshSearchData), (StudyCommand.Search_SC_PlotInfo, refreshPlotData),
        (StudyCommand.Search_SC_GetWinAllSite_Ret, refreshAllSite), (StudyCommand.Show_Book_Details2, showBookDetails2),
        (StudyCommand.Show_Book_Answer_Page, showBookAnswerPage), (StudyCommand.Read_Plot_Word, onReadPlotWord),
        (StudyCommand.Search_SC_ReadWord_Ret, OnReadWordRet), (StudyCommand.SC_DialogueGoldDeduct_Ret, DialoguePayments.OnDeductGold),
    ];

    private static StudyView? House => StudyView.Alive() ? StudyView.Get<StudyView>() : null;

    public static void gotoExplore() => CommonFunction.SendMessage(StudyCommand.Search_CS_Start, "请求地图详情");

    public static void gotoStudyHouse()
    {
        KesuSound.getInstance?.resumeAll();
        UIManager.Instance.OpenPanel(Study.StudyView.Template);
    }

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
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
    }

    public override void removeEvents()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.removeEvent(name, handler);
    }

    public override void revert()
    {
        MainModule.OnRemoveTimeCallFunc(onSearchOver);
        (plotList, keyDict, dataDict, siteList) = ([], [], [], []);
        isCanSearch = isInSearch = haveLoginData = ExlopreIsOpen = false;
        startTime = endTime = currentNationNumber = 0;
        DialoguePayments.thisDeductGoldType = DeductGoldType.None;
    }

    private static void refreshSearchData(object? payload)
    {
        if (StudyReply.Accepted(payload) is not { } window) return;
        if (window.Has("isCanSearch")) isCanSearch = window.Int("isCanSearch") > 0;
        startTime = window.Long("startTime", startTime);
        currTime = window.Long("curTime", currTime);
        endTime = window.Long("endTime", endTime);
        isInSearch = startTime >= 1 && currTime >= startTime && endTime >= currTime;
        if (isInSearch) MainModule.OnRegisterTimeCallFunc(endTime - currTime, onSearchOver);
        else MainModule.OnRemoveTimeCallFunc(onSearchOver);
        DispatchMethod.dispatchEvent(StudyCommand.CC_Refresh_Search);
    }

    private static void onSearchOver()
    {
        CommonFunction.SendMessage(StudyCommand.Search_CS_Finish, "探索结束");
        (isInSearch, startTime, endTime) = (false, 0, 0);
        DispatchMethod.dispatchEvent(StudyCommand.CC_Refresh_Search);
    }

    private static void refreshPlotData(object? payload)
    {
        if (StudyReply.Accepted(payload) is not { } result) return;
        (plotList, keyDict, dataDict) = (result.Records("plotArr"), result.ContentNames(), result.Contents());
        if (result.Has("curPlotID")) currentNationNumber = result.Int("curPlotID");
        refreshTime = new DateTimeOffset(Now.Wall).ToUnixTimeSeconds();
        haveLoginData = plotList.Count > 0 || dataDict.Count > 0;
        DispatchMethod.dispatchEvent(StudyCommand.Refresh_Book_Details2);
        DispatchMethod.dispatchEvent(StudyCommand.RefreshSearch);
    }

    private static void refreshAllSite(object? payload)
    {
        if (StudyReply.Accepted(payload) is not { } map) return;
        siteList = map.Records("siteArr");
        DispatchMethod.dispatchEvent(StudyCommand.Show_Bookcase_Details);
        DispatchMethod.dispatchEvent(StudyCommand.Show_World_Map_Details);
    }

    private static void showBookDetails2(object? key) => House?.showBookDetailsView($"{key}");

    private static void showBookAnswerPage(object? studyId)
    {
        if (OpenQuestions(isLocal: false)) CommonFunction.SendMessage(StudyCommand.Search_CS_StartAnswer, "获得答题内容", $"{studyId}");
    }

    private static bool OpenQuestions(bool isLocal)
    {
        if (QuestionView.Alive()) return false;
        isLocalQuestion = isLocal;
        QuestionView = ResourcesManager.Load(QuestionModel.Template);
        return true;
    }
}
