namespace Lantern.Game.Features.Study;

/// <summary>The question itself: a text, a picture and a sound, as far as it has them.</summary>
public class QuestionObject : Component
{
    private const float PictureRoom = 220, Width = 780;

    [Bound] public Label NameLabel = null!, ContentLabel = null!;
    [Bound] public QuestionMedia ImageSprite = null!;
    [Bound] public AudioObject AudioSprite = null!;

    public void refresh(Dictionary<SQuestionType, string> parts, string name)
    {
        NameLabel.Text = name;
        var text = parts.GetValueOrDefault(SQuestionType.Content, "");
        if (StudyWidgets.IsDeaf && parts.TryGetValue(SQuestionType.Audio, out var word))
        {
            text += $"\n<u>{word}<u/>";
            parts = parts.Where(part => part.Key != SQuestionType.Audio).ToDictionary();
        }
        ImageSprite.Node.Shown = parts.TryGetValue(SQuestionType.Image, out var image);
        AudioSprite.Node.Shown = parts.TryGetValue(SQuestionType.Audio, out var audio);
        if (image != null) ImageSprite.loadImageFile(image);
        if (audio != null) AudioSprite.refresh(audio);

        var taken = image != null ? PictureRoom : 0;
        ContentLabel.Wrap = Width - taken;
        ContentLabel.Node.Position = new Vector3(-taken / 2, audio != null ? 30 : 0, 0);
        ContentLabel.Text = StudyWidgets.Marked(text);
    }
}
