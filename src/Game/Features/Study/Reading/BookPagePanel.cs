namespace Lantern.Game.Features.Study;

/// <summary>The page of an article: pictures and paragraphs, one below the other.</summary>
public class BookPagePanel : Component
{
    /// <summary>The templates of a picture and of a paragraph.</summary>
    private const string cloneSprite = "BookPicture@01", cloneLabel = "BookParagraph@01";

    private const float Gap = 16, PictureHeight = 170, PageHeight = 510;

    [Bound] public Label title = null!;
    [Bound] public Node contentTable = null!, pageBar = null!;
    [Bound] public Scroller scroller = null!;

    private float _height;

    /// <summary>An item marked "isAdd" continues the paragraph before it.</summary>
    public void refresh(string heading, List<ReplyTable> items)
    {
        (title.Text, _height) = (StudyReply.InOwnLanguage(heading), 0);
        contentTable.clearAllChild();
        for (var first = 0; first < items.Count;)
        {
            var pieces = items.Skip(first).TakeWhile((item, place) => place == 0 || item.Flag("isAdd")).ToList();
            first += pieces.Count;
            if (pieces is [var alone] && alone["cover"] != "")
                Add<QuestionMedia>(cloneSprite, PictureHeight).loadImageFile(alone["cover"]);
            if (BookParagraph.contentLineFeed(pieces) is not { Length: > 0 } text) continue;
            var paragraph = Add<Label>(cloneLabel, 0);
            paragraph.Text = text;
            paragraph.Node.Need<Box>().Size = new Vector3(paragraph.Wrap, paragraph.TextHeight, 0);
            _height += paragraph.TextHeight;
        }
        pageBar.Shown = _height > PageHeight;
        scroller.ToStart();
    }

    private T Add<T>(string template, float height) where T : Component
    {
        var block = contentTable.AddRow<T>(template);
        block.Node.Position = new Vector3(0, -_height - height / 2, 0);
        _height += height + Gap;
        return block;
    }
}

/// <summary>A paragraph. A tap on a piece with a voice lets it be heard.</summary>
public class BookParagraph : Component
{
    [Lasts(One.Login)] private static Speaker? _speaks;

    /// <summary>Its pieces one after another in the player's language; those with a voice end with a ♪.</summary>
    public static string contentLineFeed(List<ReplyTable> pieces) => string.Concat(pieces.Select(piece =>
    {
        var text = StudyWidgets.Marked(StudyReply.InOwnLanguage(piece["content"]).Replace("\\\n", ""));
        return text == "" || piece["voice"] == "" ? text : $"[url={piece["voice"]}]{text.TrimEnd()} [C9602E]♪[-][/url]  ";
    }));

    [Op]
    public void clickAudio()
    {
        if (OnClickLink.LinkUnderPointer(Node.Get<Label>()) is { } voice) Node.Get<QuestionMedia>()!.loadAudioFile(voice, Speak);
    }

    protected override void OnFrame()
    {
        if (Node.Get<Speaker>()!.Playing) GameMusicSpace._Instance?.HushMusic();
    }

    private void Speak(Clip voice)
    {
        if (_speaks.Alive()) _speaks.Stop();
        _speaks = Node.Get<Speaker>()!;
        (_speaks.Clip, _speaks.Volume) = (voice, Volumes.Dialog);
        _speaks.Play();
    }
}
