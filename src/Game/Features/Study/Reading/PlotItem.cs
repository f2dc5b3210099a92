namespace Lantern.Game.Features.Study;

/// <summary>One story in either language, with its words to read aloud and their best scores.</summary>
public class PlotItem : StudyPart
{
    private const int PromptDepth = 70;
    private static readonly Color Unread = Color.Parse("3A1626"), Read = Color.Parse("8C7B6E");

    [Bound] public Label text = null!;
    [Bound] public Node LanguageChange = null!, ItemBg = null!, PlayButton = null!, DoneButton = null!, readMark = null!;
    [Bound] public List<Label> wordLabels = [], scoreLabels = [];

    public bool isZhCn;

    private SearchResultPlotNode _row = null!;
    private List<string> _words = [];
    private bool _isRead;

    /// <summary>The recording of the shown language.</summary>
    private string Voice => isZhCn ? _row.bgm : _row.engbgm;

    protected override (string, MethodDelgate)[] Handlers => [(StudyCommand.Read_Plot_Word_Over, ShowScores)];

    public void setData(SearchResultPlotNode row)
    {
        (_row, _words) = (row, new PlotText(row.text_cn).Words);
        (LanguageChange.Shown, isZhCn) = (row.text_en != "", TipLanguage.IsChinese || row.text_en == "");
        ItemBg.Position = TipLanguage.KnobPlace(isZhCn);
        refresh();
        ShowScores(null);
    }

    /// <summary>A story that has been read turns grey. It can be heard again.</summary>
    public void setIsRead(bool isRead)
    {
        _isRead = isRead;
        refresh();
    }

    public void refresh()
    {
        text.Text = new PlotText(isZhCn ? _row.text_cn : _row.text_en).Markup(_isRead);
        text.Color = _isRead ? Read : Unread;
        (readMark.Shown, PlayButton.Shown, DoneButton.Shown) = (_isRead, Voice != "", Voice == "" && !_isRead);
    }

    [Op]
    public void clickRead()
    {
        setIsRead(true);
        GameMusicSpace.Static_PlayAudioByName(Voice, MusicSpaceType.searchResultPlotClip);
        DispatchMethod.dispatchEvent(StudyCommand.Read_Plot_Over, _row.id);
    }

    [Op]
    public void OnChangeLanguageClick()
    {
        TipLanguage.IsChinese = isZhCn = !isZhCn;
        TipLanguage.MoveKnob(ItemBg, isZhCn);
        refresh();
    }

    [Op]
    public void OnClickText()
    {
        if (OnClickLink.LinkUnderPointer(text) is { } word) ReadAloud(word);
    }

    [Op] public void OnClickWord(Node card) => ReadAloud(_words[card.Place]);

    private void ReadAloud(string word)
    {
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.searchResultPlotClip);
        var prompt = TipsTeacher.Open(word, word, PromptDepth);
        prompt.Record(word, score =>
        {
            DispatchMethod.dispatchEvent(StudyCommand.Read_Plot_Word, new List<object> { _row.id, word, score });
            prompt.OnClose();
        });
    }

    private void ShowScores(object? _)
    {
        foreach (var (place, label) in wordLabels.Index())
        {
            label.Node.Parent!.Shown = place < _words.Count;
            if (place >= _words.Count) continue;
            var best = StudyModule.BestScore(label.Text = _words[place], _row.id);
            scoreLabels[place].Text =
                best > 0 ? DisplayLanguage.Pick($"{best} 分", $"{best} points") : DisplayLanguage.Pick("念一念", "Say it");
        }
    }
}
