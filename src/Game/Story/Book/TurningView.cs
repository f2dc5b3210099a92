namespace Lantern.Game.Story;

/// <summary>Whether a story is told before its level or after it.</summary>
public enum DiaryDBNodeType { start, end }

/// <summary>The picture book: a level's story, one row to a spread, with a picture on the left and the text on the right.</summary>
public class TurningView : UIBaseView
{
    public const string Template = "TurningView@01";

    private const int FontSize = 30, LineLimit = 1000;

    [Bound] public TurningItem2 basePage = null!;
    [Bound] public Node back = null!, m_LastPage = null!, m_nextPage = null!, m_enterFight = null!, m_quitFight = null!, btnSkip = null!;

    /// <summary>The seconds that a leaf takes to turn.</summary>
    public float speed = 1.2f;

    public bool isZhCn = !Content.English;
    public int currentPage = -1;
    public DiaryDBNodeType type;

    private List<DiaryDBNode> _rows = [];
    private Action? enterFightFun;
    private int _firstPicture, _lastRead = -1;

    public TurningView() => m_UIBaseType = UIBaseType.TurnningView;

    public int maxPage => _rows.Count;

    /// <summary>Tells the level's story of this kind and then goes on; at once when it has none.</summary>
    public static void Tell(int levelId, DiaryDBNodeType type, Action goOn)
    {
        var hasStory = ConfigManager.Instance.GetDiaryDBNodeById(levelId, (int)type).Count > 0;
        if (hasStory && UIManager.Instance.OpenPanel(Template)?.Get<TurningView>() is { } book) book.SetInit(levelId, goOn, type);
        else goOn();
    }

    public void SetInit(int levelId, Action fun, DiaryDBNodeType _type)
    {
        (enterFightFun, type) = (fun, _type);
        _rows = ConfigManager.Instance.GetDiaryDBNodeById(levelId, (int)type);
        _firstPicture = ConfigManager.Instance.getLevelByDBNode(levelId)?.textureIndex ?? 0;
        back.Shown = type == DiaryDBNodeType.start;
        Listen(StoryEvents.TurningViewBack, shown => back.Shown = shown is true && type == DiaryDBNodeType.start);
        DispatchMethod.dispatchEvent(AppEvents.BGM_UI, BGMType.OpenStory);
        currentPage = 0;
        basePage.ShowPicture(_firstPicture);
        ShowText();
    }

    [Op] public void EnterNextPage() => Turn(1, "CG_PageTurningSound_01");

    [Op] public void EnterLastPage() => Turn(-1, "CG_PageTurningSound_00");

    [Op]
    public void onChangeLanguage()
    {
        TipLanguage.IsChinese = isZhCn = !isZhCn;
        ShowText();
    }

    /// <summary>Closes the book without going into the level.</summary>
    [Op]
    public void OnBtnBack()
    {
        if (type == DiaryDBNodeType.start) Shut();
    }

    /// <summary>The buttons of the last page, and the one that passes over the rest.</summary>
    [Op]
    public void OnBtnEnterFight()
    {
        if (!Node.Alive()) return;
        Shut();
        if (type == DiaryDBNodeType.end) TurninnVideo.PlayClearVideoInTheCity();
        enterFightFun?.Invoke();
    }

    private void Shut()
    {
        DispatchMethod.dispatchEvent(AppEvents.BGM_UI, BGMType.UIBgm);
        Node.Destroy();
    }

    private void Turn(int step, string sound)
    {
        if (currentPage + step < 0 || currentPage + step >= maxPage) return;
        currentPage += step;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, sound);
        if (step > 0) basePage.PlayForward(speed, _firstPicture + currentPage);
        else basePage.PlayReverse(speed, _firstPicture + currentPage);
        ShowText();
    }

    private void ShowText()
    {
        var (row, isLast) = (_rows[currentPage], currentPage == maxPage - 1);
        var line = CommonFunction.CutLabelTurnning(isZhCn ? row.text : row.engtext, FontSize, LineLimit)[0];
        basePage.Write(line.Replace("\\n", "\n"), isZhCn, $"{currentPage + 1} / {maxPage}", typed: currentPage > _lastRead);
        _lastRead = Math.Max(_lastRead, currentPage);
        (m_LastPage.Shown, m_nextPage.Shown, btnSkip.Shown) = (currentPage > 0, !isLast, !isLast);
        (m_enterFight.Shown, m_quitFight.Shown) = (isLast && type == DiaryDBNodeType.start, isLast && type == DiaryDBNodeType.end);
    }
}
