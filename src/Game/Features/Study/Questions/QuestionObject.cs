/*
 * Shows one question from its parts, keyed by kind. The refresh picks one of two layouts by
 * whether there is an image part, and writes text and sound only into the label and sound object
 * of that layout. A missing text part becomes empty text, and a missing sound part hides the
 * sound.
 */
namespace Lantern.Game.Features.Study;

/// <summary>The question itself: a text and a sound, beside a picture if there is one.</summary>
public class QuestionObject : Component
{
    private const float AboveSound = 30;

    [Bound] public Label NameLabel = null!, ContentLabel = null!, ContentLabel1 = null!;
    [Bound] public QuestionMedia ImageSprite = null!;
    [Bound] public AudioObject AudioSprite = null!, AudioSprite1 = null!;
    [Bound] public Node HaveImageObject = null!, NoImageObject = null!;

    public void refresh(Dictionary<SQuestionType, string> sdict, string name)
    {
        NameLabel.Text = name;
        var hasImage = sdict.TryGetValue(SQuestionType.Image, out var image);
        (HaveImageObject.Shown, NoImageObject.Shown) = (hasImage, !hasImage);
        if (hasImage) ImageSprite.loadImageFile(image!);
        var (text, sound) = hasImage ? (ContentLabel, AudioSprite) : (ContentLabel1, AudioSprite1);

        text.Text = StudyWidgets.Marked(sdict.GetValueOrDefault(SQuestionType.Content, ""));
        var hasSound = sdict.TryGetValue(SQuestionType.Audio, out var spoken);
        // With IsDeaf set, the spoken words go under the text instead, and clearing hasSound also
        // leaves the text at height 0.
        if (hasSound && StudyWidgets.IsDeaf)
        {
            text.Text += StudyWidgets.Marked($"\n<u>{spoken}<u/>");
            hasSound = false;
        }
        sound.Node.Shown = hasSound;
        text.Node.Position = text.Node.Position with { Y = hasSound ? AboveSound : 0 };
        if (hasSound) sound.refresh(spoken!);
    }
}
