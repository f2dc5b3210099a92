namespace Lantern.Game.App;

/// <summary>Covers a change of scene: the bar fills to 85 %, waits for the new map's units, and ends when all is drawn.</summary>
public class LoadingView : UIBaseView
{
    public const string WaitLevelInfo = "LoadingViewWaitLevelInfo", EndLevelInfo = "LoadingViewEndLevelInfo";
    public const string IMG_PATH = "Images/Loading/";
    private const float WaitingPoint = 0.85f, LevelInfoSeconds = 5;
    /// <summary>How many of the hints, counted from the first, also suit the pages before a fight.</summary>
    public const int TipsBeforeFights = 7;

    private const int TipCount = 16, FillSteps = 50, CloseSteps = 60;

    /// <summary>The longest wait, in seconds, until the pictures behind the page are drawn.</summary>
    private const float LongestDrawing = 8;

    /// <summary>How much the bar grows in a fixed step.</summary>
    [Lasts(One.Login)] public static float rate = 0.02f;
    [Lasts(One.Login)] public static LoadingType loadingType = LoadingType.Chapter;
    public static bool isShow;

    // The newest view. One that it has replaced must not end the loading when it goes.
    private static LoadingView? _current;

    [Bound] public Picture? m_UITexture;
    [Bound] public Slider m_ProgressBar = null!;
    [Bound] public Label? m_LabelLoadingTips;

    [Bound] public Node m_Drummer = null!;

    /// <summary>The sky of the land through which the company marches. Before the town it is the night of the first screen.</summary>
    [Bound] public Picture m_Land = null!;

    /// <summary>Where the company marches behind the drummer. Each place is named after a puppet for players without a company.</summary>
    [Bound] public List<Node> m_Company = [];

    public bool isBattleUILoadOver, isLevelInfo;

    private bool _closing;

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.LoadingView;
        isShow = true;
        _current = this;
        ShieldRay.isShield = true;
        // At once, not on the first frame: a map on this machine may report within the same frame.
        Listen(WorldEvents.CC_LOADSCENEFINISH, OnSceneLoaded);
        Listen(WaitLevelInfo, OnWaitLevelInfo);
    }

    protected override void OnInit()
    {
        m_UITexture?.Image = ResourcesManager.LoadLocalTexture(IMG_PATH + "loading");
        if (loadingType == LoadingType.Chapter && LevelSelectModelVo.Instance.GetCurrentLevelDBNode() is { AreaID: > 0 and var land })
            (m_Land.Pack, m_Land.Name) = ($"Stage_{land}", "Background");
        m_ProgressBar.Value = 0;
        ShowTip();
        Run(FallIn());
        Run(Progress());
    }

    protected override void OnGone()
    {
        base.OnGone();
        ShieldRay.isShield = false;
        if (_current != this) return;
        _current = null;
        isShow = false;
        DispatchMethod.dispatchEvent(AppEvents.Loading_Play_End, (int)loadingType);
        DispatchMethod.dispatchEvent(CompetitionEvents.KeyInput);
    }

    /// <summary>Runs the action once the loading page has closed, which would hide what it opens; at once without such a page.</summary>
    public static void Then(Action opening)
    {
        if (isShow) DispatchMethod.registerEvent(AppEvents.Loading_Play_End, Open);
        else Open(null);

        void Open(object? _)
        {
            DispatchMethod.removeEvent(AppEvents.Loading_Play_End, Open);
            if (SceneManager.curScene is MainSceneModel) opening();
        }
    }

    public void DoEndLoading()
    {
        if (_closing || (loadingType == LoadingType.StudyHouse ? isLevelInfo : !isBattleUILoadOver)) return;
        _closing = true;
        Engine.Stage.Current.ClearAway();
        Run(RemoveView());
    }

    private void ShowTip()
    {
        if (AnyTip(TipCount) is { } tip) m_LabelLoadingTips?.Text = tip;
    }

    /// <summary>A random one of the first <paramref name="count"/> loading hints.</summary>
    public static string? AnyTip(int count) =>
        (ConfigManager.Instance.GetLoadingTips(Chance.Int(1, count + 1)) ?? ConfigManager.Instance.GetLoadingTips(1)) is not { } row ? null
            : int.TryParse(row.tips, out var id) ? ExtensionManager.GetText(null, id) : row.tips;

    // One puppet in each frame: all at once would take too long.
    private IEnumerator<Rest> FallIn()
    {
        foreach (var (place, puppet) in m_Company.Zip(Company()).Prepend((m_Drummer, OwnDrummer.Template)))
        {
            yield return Rest.Frame;
            Content.Use(puppet, place, ("frame", "Marcher@01", null));
        }
    }

    private List<string> Company()
    {
        List<string> own =
        [
            .. from slot in SoulMasterVo.Instance.mainSkills
               where slot.sourceType == SoulMasterSkillSourceType.Partner
               let unit = ConfigManager.Instance.GetMonsterDBNode(slot.GetPartnerId())
               where unit != null
               select CommonTool.getRoleResID(unit.modelID),
        ];
        return own.Count > 0 ? own : m_Company.ConvertAll(place => place.Name);
    }

    private IEnumerator<Rest> Progress()
    {
        if (loadingType != LoadingType.StudyHouse) rate = loadingType == LoadingType.Login ? 0.012f : 0.01f;
        while (m_ProgressBar.Value < WaitingPoint)
        {
            m_ProgressBar.Value += rate;
            yield return Rest.Fixed;
        }
        DoEndLoading();
    }

    private IEnumerator<Rest> RemoveView()
    {
        var delta = (1 - m_ProgressBar.Value) / FillSteps;
        for (var step = 1; step <= CloseSteps; step++)
        {
            yield return Rest.Fixed;
            if (step <= FillSteps) m_ProgressBar.Value += delta;
        }
        var latest = Now.Real + LongestDrawing;
        yield return Rest.Until(() => !Engine.Stage.Current.PicturesPending || Now.Real > latest);
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_Remove);
    }

    private void OnSceneLoaded(object? _)
    {
        isBattleUILoadOver = true;
        if (m_ProgressBar.Value >= WaitingPoint) DoEndLoading();
    }

    private void OnWaitLevelInfo(object? _)
    {
        rate = 0.005f;
        isLevelInfo = true;
        Later(EndLevelWait, LevelInfoSeconds);
    }

    private void EndLevelWait()
    {
        if (!isLevelInfo) return;
        rate = 0.04f;
        isLevelInfo = false;
        if (m_ProgressBar.Value >= WaitingPoint) DoEndLoading();
    }
}
