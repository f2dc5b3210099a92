namespace Lantern.Game.Features.Study;

/// <summary>The page of an article: pictures, paragraphs and their voices, one below the other.</summary>
public class BookPagePanel : Component
{
    private const float Gap = 16, PictureHeight = 170, VoiceHeight = 48;

    [Bound] public Label title = null!;
    [Bound] public Node contentTable = null!;
    [Bound] public Scroller scroller = null!;

    private float _height;

    /// <summary>An item marked "isAdd" continues the paragraph before it.</summary>
    public void refresh(string heading, List<ReplyTable> items)
    {
        (title.Text, _height) = (heading, 0);
        contentTable.RemoveRows();
        for (var first = 0; first < items.Count;)
        {
            var paragraph = items.Skip(first).TakeWhile((item, place) => place == 0 || item.Flag("isAdd")).ToList();
            first += paragraph.Count;
            if (paragraph is [var alone] && alone["cover"] != "")
                Add<QuestionMedia>("BookPicture@01", PictureHeight).loadImageFile(alone["cover"]);
            AddText(string.Concat(paragraph.Select(item => item["content"])).Replace("\\\n", ""));
            foreach (var item in paragraph.Where(item => item["voice"] != ""))
                Add<AudioObject>("StudyAudio@01", VoiceHeight).refresh(item["voice"]);
        }
        scroller.ToStart();
    }

    private void AddText(string text)
    {
        if (text == "") return;
        var label = Add<Label>("BookParagraph@01", 0);
        label.Text = StudyWidgets.Marked(text);
        _height += label.TextHeight;
    }

    private T Add<T>(string template, float height) where T : Component
    {
        var block = contentTable.AddRow<T>(template);
        block.Node.Position = new Vector3(0, -_height - height / 2, 0);
        _height += height + Gap;
        return block;
    }
}
