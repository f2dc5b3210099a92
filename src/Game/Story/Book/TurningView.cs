namespace Lantern.Game.Story;

/// <summary>Whether a story is told before its level or after it.</summary>
public enum DiaryDBNodeType { start, end }

/// <summary>A book that opens the game, or one that belongs to a level.</summary>
public enum DiaryDBNodeModelType { register, normal }

/// <summary>
/// The picture book: a level's story, with a picture on the left and the text on the right, read aloud over its own music. All levels share
/// the nine pages of one book; a level's story begins at its "textureIndex".
/// </summary>
public class TurningView : UIBaseView
{
    public const string Template = "TurningView@01";

    private const int FontSize = 30, LineLimit = 1000, LongestClipName = 19;
    private const float OpeningWait = 2, SilentReading = 6;

    /// <summary>The entry of the music's list for each page of the book.</summary>
    private static readonly int[] MusicOfPage = [0, 0, 1, 2, 2, 3, 4, 5, 6];

    [Bound] public TurningItem2 basePage = null!;
    [Bound] public Node back = null!, m_LastPage = null!, m_nextPage = null!, btnSkip = null!;
    [Bound] public Node m_enterFight = null!, m_quitFight = null!, m_enterGame = null!;

    /// <summary>The arrow that shows when the page has been read and another one follows.</summary>
    [Bound] public Node ArrowTips = null!;

    /// <summary>The seconds that a leaf takes to turn.</summary>
    public float speed = 1.2f;

    /// <summary>The seconds in which the leaf then fades into the page.</summary>
    public float alphatime = 0.2f;

    /// <summary>How many rows of the table stand on a page.</summary>
    public int PageItemCount = 3;

    public bool isZhCn = !Content.English;
    public int currentPage = -1;
    public DiaryDBNodeType type;
    public DiaryDBNodeModelType model;

    /// <summary>The lines of the story, a row of the table each.</summary>
    private List<string> stringList = [], engstringList = [];
    private LevelDBNode? LevelNode;
    private Action? enterFightFun;
    private int ReadedPageNumber = -1;

    public TurningView() => m_UIBaseType = UIBaseType.TurnningView;

    public int maxPage => (stringList.Count + PageItemCount - 1) / PageItemCount;

    private static bool ReadsAloud => LocalDateManager.GetBool(LocalKey.Dialog, true);

    private int BookPage => (LevelNode?.textureIndex ?? 0) + currentPage;

    /// <summary>Tells the level's story of this kind and then goes on. Without a story it goes on at once.</summary>
    public static void Tell(int levelId, DiaryDBNodeType type, Action goOn)
    {
        var hasStory = ConfigManager.Instance.GetDiaryDBNodeById(levelId, (int)type).Count > 0;
        if (hasStory) Stage.Current.KeepPicture();      // the page before stays in view until the book has opened
        if (hasStory && UIManager.Instance.Open<TurningView>(Template) is { } book) book.SetInit(levelId, goOn, type);
        else goOn();
    }

    /// <summary>The same before a level that is entered from the road, but a story that was already read is skipped.</summary>
    public static void TellOnce(int levelId, Action goOn)
    {
        var key = $"Book{levelId}";
        if (StoryVo.Instance.StoryStop || LocalDateManager.GetBoolById(key)) goOn();
        else Tell(levelId, DiaryDBNodeType.start, () =>
        {
            LocalDateManager.SetBoolById(key, true);
            goOn();
        });
    }

    public void SetInit(int levelId, Action fun, DiaryDBNodeType _type, DiaryDBNodeModelType _model = DiaryDBNodeModelType.normal)
    {
        (enterFightFun, type, model) = (fun, _type, _model);
        var rows = ConfigManager.Instance.GetDiaryDBNodeById(levelId, (int)type);
        (stringList, engstringList) = (rows.ConvertAll(row => Line(row.text)), rows.ConvertAll(row => Line(row.engtext)));
        LevelNode = ConfigManager.Instance.getLevelByDBNode(levelId);
        TipLanguage.IsChinese = isZhCn;
        back.Shown = CanGoBack;
        Later(() => HideGameObjectManager.dispatchEvent(HideEvent.打开翻页对白音效, !ReadsAloud), 0);      // once the two buttons listen
        currentPage = 0;
        basePage.SetInit(Page(0));
        Open(OpeningWait);
    }

    [Op] public void EnterNextPage() => Turn(1, "CG_PageTurningSound_01");

    [Op] public void EnterLastPage() => Turn(-1, "CG_PageTurningSound_00");

    /// <summary>The arrow of a page. It first completes unfinished text.</summary>
    [Op]
    public void ReadOn()
    {
        if (!basePage.Complete()) EnterNextPage();
    }

    /// <summary>Closes the book without going into the level.</summary>
    [Op]
    public void OnBtnBack()
    {
        if (CanGoBack) Node.Destroy();
    }

    /// <summary>Skips the rest of the story.</summary>
    [Op]
    public void OnBtnSkip()
    {
        if (model == DiaryDBNodeModelType.register) OnEnterGame();
        else if (type == DiaryDBNodeType.end) OnBtnQuitFight();
        else OnBtnEnterFight();
    }

    /// <summary>The button of the last page before a level. It first completes unfinished text.</summary>
    [Op]
    public void SetOut()
    {
        if (!basePage.Complete()) OnBtnEnterFight();
    }

    /// <summary>Closes the book and goes on.</summary>
    [Op]
    public void OnBtnEnterFight()
    {
        if (!Node.Alive()) return;
        Node.Destroy();
        enterFightFun?.Invoke();
    }

    /// <summary>The button of the last page after a level, whose film follows in the city. It first completes unfinished text.</summary>
    [Op]
    public void OnBtnQuitFight()
    {
        if (basePage.Complete()) return;
        if (Node.Alive() && !LastPages.Turn(LastPages.Page.Book)) TurninnVideo.PlayClearVideoInTheCity();
        OnBtnEnterFight();
    }

    /// <summary>The button of the last page in the book that opens the game.</summary>
    [Op]
    public void OnEnterGame()
    {
        if (Node.Alive()) DispatchMethod.dispatchEvent(StoryEvents.UI_BEGINNING_PICTURES_END);
        OnBtnEnterFight();
    }

    [Op] public void OnBtnOpenAudio() => SwitchVoice(true);

    [Op] public void OnBtnCloseAudio() => SwitchVoice(false);

    protected override void RegistEvent()
    {
        Listen(StoryEvents.TurningViewBack, shown => back.Shown = shown is true && CanGoBack);
        Listen(TurningItem2.ChangeLanguageClick, chinese => ReadIn(chinese is true));
        Listen(FingerGesture.Message, way =>
        {
            if (way is slideVector.left) EnterNextPage();
            else if (way is slideVector.right) EnterLastPage();
            else if (way is slideVector.nullVector) basePage.Complete();
        });
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.dialog);
        KesuSound.getInstance?.GiveBack(this);
    }

    private bool CanGoBack => type == DiaryDBNodeType.start && model == DiaryDBNodeModelType.normal;

    private void ReadIn(bool chinese)
    {
        TipLanguage.IsChinese = isZhCn = chinese;
        basePage.SetInit(Page(currentPage));
        PlaySound();
    }

    private void SwitchVoice(bool on)
    {
        Volumes.Switch(LocalKey.DialogVolume, LocalKey.Dialog, on);
        HideGameObjectManager.dispatchEvent(HideEvent.打开翻页对白音效, !on);
        PlaySound();
    }

    private void Turn(int step, string sound)
    {
        if (currentPage + step < 0 || currentPage + step >= maxPage) return;
        currentPage += step;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, sound);
        if (step > 0) basePage.PlayForward(speed, Page(currentPage), alphatime);
        else basePage.PlayReverse(speed, Page(currentPage), alphatime);
        Open(speed);
    }

    /// <summary>The page's music begins at once, its voice and its letters when the leaf has landed.</summary>
    private void Open(float wait)
    {
        PlayBGM();
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.dialog);
        (ArrowTips.Shown, var isLast) = (false, currentPage == maxPage - 1);
        Cancel(ShowArrowTips);
        Cancel(PlaySound);
        Later(PlaySound, wait);
        if (currentPage > ReadedPageNumber) basePage.Type(isZhCn, wait, Voice?.Length);
        ReadedPageNumber = Math.Max(ReadedPageNumber, currentPage);

        (m_LastPage.Shown, m_nextPage.Shown, btnSkip.Shown) = (currentPage > 0, !isLast, !isLast);
        m_enterGame.Shown = isLast && model == DiaryDBNodeModelType.register;
        m_enterFight.Shown = isLast && CanGoBack;
        m_quitFight.Shown = isLast && type == DiaryDBNodeType.end && model == DiaryDBNodeModelType.normal;
    }

    private static string Line(string text) => WidgetTools.CutLabelTurnning(text, FontSize, LineLimit)[0].Replace("\\n", "\n");

    private BookPage Page(int number)
    {
        var lines = (isZhCn ? stringList : engstringList).Skip(number * PageItemCount).Take(PageItemCount);
        return new BookPage(string.Concat(lines), isZhCn, (LevelNode?.textureIndex ?? 0) + number,
            maxPage > 1 ? $"{number + 1} / {maxPage}" : "");
    }

    // A story after a level has one list for both languages.
    private string currentCnAudioName =>
        type == DiaryDBNodeType.end ? Entry(LevelNode?.voiceEnd, BookPage) + "-zh" : Entry(LevelNode?.voiceStart, BookPage);
    private string currentEnAudioName =>
        type == DiaryDBNodeType.end ? Entry(LevelNode?.voiceEnd, BookPage) + "-en" : Entry(LevelNode?.engvoiceStart, BookPage);

    /// <summary>The recording of the open page in the language that is shown.</summary>
    private Clip? Voice
    {
        get
        {
            if (!ReadsAloud) return null;
            var name = isZhCn ? currentCnAudioName : currentEnAudioName;
            return GameMusicSpace.Static_GetAudioByName(name[..Math.Min(name.Length, LongestClipName)], MusicSpaceType.dialog);
        }
    }

    private void PlaySound()
    {
        ArrowTips.Shown = false;
        Cancel(ShowArrowTips);
        var voice = Voice;
        GameMusicSpace.Static_PlayAudioByName(voice?.Name, MusicSpaceType.dialog);
        Later(ShowArrowTips, voice?.Length ?? SilentReading);
    }

    private void ShowArrowTips() => ArrowTips.Shown = m_nextPage.Shown;

    private void PlayBGM()
    {
        var list = (type == DiaryDBNodeType.start ? LevelNode?.bgmStart : LevelNode?.bgmEnd) ?? "";
        var currentAudioClipName = currentPage == 0 ? "" : Entry(list, MusicOfPage.ElementAtOrDefault(BookPage));
        if (currentAudioClipName == "") currentAudioClipName = Entry(list, 0);
        if (currentAudioClipName != "") KesuSound.getInstance?.Play(this, currentAudioClipName);
    }

    private static string Entry(string? list, int place) => (list ?? "").Split(',').ElementAtOrDefault(place) ?? "";
}
