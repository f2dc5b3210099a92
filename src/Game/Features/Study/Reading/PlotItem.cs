/*
 * Shows one story with its text, its voice and cards for the words to read aloud. PlotDialog calls
 * setAudioData, setData and setIsRead in that order, and refresh redraws text and buttons from the
 * language, the voice and the read mark. A click on a linked word or a card opens a TipsTeacher
 * prompt, whose score goes out as Read_Plot_Word; Read_Plot_Word_Over later brings the cards up to
 * date.
 */
namespace Lantern.Game.Features.Study;

/// <summary>One story in either language, with its words to read aloud and their best scores.</summary>
public class PlotItem : HearingPart
{
    private const int PromptDepth = 70;
    private static readonly Color Unread = Color.Parse("3A1626"), Read = Color.Parse("6A5950");

    [Bound] public Label text = null!;
    [Bound] public Node LanguageChange = null!, ItemBg = null!, PlayButton = null!, DoneButton = null!, readMark = null!;
    [Bound] public List<Label> wordLabels = [], scoreLabels = [];

    public int plotID;
    public bool isZhCn;

    /// <summary>The Chinese and the English text.</summary>
    public List<PlotStr> list = [], eList = [];

    private string bgm = "", engbgm = "";

    // What there is to read aloud: the Chinese with its English word.
    private List<PlotStr> _words = [];

    private bool _isRead;

    /// <summary>The recording of the shown language.</summary>
    private string Voice => isZhCn ? bgm : engbgm;

    protected override (string, MethodDelgate)[] Handlers => [(StudyCommand.Read_Plot_Word_Over, ShowScores)];

    public void setAudioData(string bgm, string engbgm) => (this.bgm, this.engbgm) = (bgm, engbgm);

    /// <summary>
    /// A story without English text is shown in Chinese whatever language is chosen, and its switch
    /// is hidden. The words come from the Chinese content in both cases, so the cards stay the same
    /// after a switch.
    /// </summary>
    public void setData(int plotID, string content, string engContent)
    {
        (this.plotID, list, eList, _words) = (plotID, PlotStr.analysis(content), PlotStr.analysis(engContent), PlotStr.Marked(content));
        (LanguageChange.Shown, isZhCn) = (engContent != "", TipLanguage.StudiesInChinese || engContent == "");
        ItemBg.Position = TipLanguage.KnobPlace(isZhCn);
        refresh();
        ShowScores(null);
    }

    /// <summary>A story that has been read turns a little paler. It can be heard and read along again.</summary>
    public void setIsRead(bool isRead)
    {
        _isRead = isRead;
        refresh();
    }

    /// <summary>
    /// A story with no voice in the shown language offers DoneButton instead of PlayButton until it
    /// has been read. setAudioData does not redraw, so a new voice takes effect here with the next
    /// call.
    /// </summary>
    public void refresh()
    {
        text.Text = string.Concat((isZhCn ? list : eList).Select(Markup));
        text.Color = _isRead ? Read : Unread;
        (readMark.Shown, PlayButton.Shown, DoneButton.Shown) = (_isRead, Voice != "", Voice == "" && !_isRead);
    }

    [Op]
    public void clickRead()
    {
        setIsRead(true);
        GameMusicSpace.Static_PlayAudioByName(Voice, MusicSpaceType.searchResultPlotClip);
        DispatchMethod.dispatchEvent(StudyCommand.Read_Plot_Over, plotID);
    }

    [Op]
    public void OnChangeLanguageClick()
    {
        TipLanguage.StudiesInChinese = isZhCn = !isZhCn;
        TipLanguage.MoveKnob(ItemBg, isZhCn);
        refresh();
    }

    [Op]
    public void OnClickText()
    {
        if (OnClickLink.LinkUnderPointer(text) is { } word) ReadAloud(word);
    }

    [Op] public void OnClickWord(Node card) => ReadAloud(_words[card.Place].english);

    // An underlined piece is a link to its word, and red while the story is new.
    private string Markup(PlotStr piece) => piece.english == "" ? piece.value
        : _isRead ? $"[url={piece.english}][u]{piece.value}[/u][/url]" : $"[url={piece.english}][u][B3232B]{piece.value}[-][/u][/url]";

    private void ReadAloud(string word)
    {
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.searchResultPlotClip);
        var prompt = TipsTeacher.Open(word, word, PromptDepth);
        prompt.verdict.Text = DisplayLanguage.Pick(_words.Find(piece => piece.english == word)?.value ?? "", "");
        // This overload of Record calls back for passes and failures alike, so one scored attempt
        // closes the prompt. An evaluation without a score leaves it open for another try.
        prompt.Record(word, score =>
        {
            // StudyModule matches an int, a string and a float in this order and ignores any other
            // payload, so the score must stay a float.
            DispatchMethod.dispatchEvent(StudyCommand.Read_Plot_Word, new List<object> { plotID, word, score });
            prompt.OnClose();
        });
    }

    private void ShowScores(object? _)
    {
        foreach (var (place, label) in wordLabels.Index())
        {
            label.Node.Parent!.Shown = place < _words.Count;
            if (place >= _words.Count) continue;
            // The label gets its word inside the call. A best score of 0 counts as not yet read,
            // and the card then shows no points.
            var best = StudyModule.BestScore(label.Text = _words[place].english, plotID);
            var meaning = _words[place].value;
            scoreLabels[place].Text =
                best > 0 ? DisplayLanguage.Pick($"{meaning} · {best} 分", $"{best} points") : DisplayLanguage.Pick(meaning, "Say it");
        }
    }
}
