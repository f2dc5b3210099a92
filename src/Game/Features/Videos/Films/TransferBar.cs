/*
 * Reads the film given to Show anew in each frame, so the bar and label follow its transfer flags
 * without being told of a change.
 */
namespace Lantern.Game.Features.Videos;

/// <summary>The progress of a film's transfer or conversion; at other times a label.</summary>
public class TransferBar : Component
{
    private const int Words = 740011, FramesForADot = 30;

    [Bound] public Label m_buttonLabel = null!, m_buttonLabel___ = null!;
    [Bound] public Slider ProgressSprite = null!;

    public int LabelIndex;

    private AppraiseInfo? _film;
    private string _atRest = "";

    public void Show(AppraiseInfo film, string atRest) => (_film, _atRest) = (film, atRest);

    protected override void OnFrame()
    {
        var isOnItsWay = _film is { UpLoading: true } or { DownLoading: true } or { IsInTheMaking: true };
        ProgressSprite.Node.Shown = isOnItsWay;
        ProgressSprite.Value = _film?.Progress ?? 0;
        m_buttonLabel.Text = isOnItsWay ? this.GetText(Words, _film!.UpLoading ? 0 : _film.DownLoading ? 1 : 2) : _atRest;
        // LabelIndex counts frames: 0 to 29 give no dot, 30 to 59 one, 90 to 119 three, and 120
        // begins again with none.
        m_buttonLabel___.Text = isOnItsWay ? "..."[..(LabelIndex++ / FramesForADot % 4)] : "";
    }
}
