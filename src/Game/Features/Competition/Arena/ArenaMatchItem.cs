namespace Lantern.Game.Features.Competition;

/// <summary>One of the names shown during the search. It slides in, moves up a row for each that follows, and fades.</summary>
public class ArenaMatchItem : Component
{
    private const int NameText = 10009;
    private const float SlideSeconds = 1, RiseSeconds = 0.1f, RowHeight = 44;
    private const int Rows = 3;

    [Bound] public Label m_nameTf = null!;
    [Bound] public FadeTween m_tweenAlpha = null!;

    public void MoveToLeft(Vector3 startPos, Vector3 endPos, string name)
    {
        m_nameTf.Text = this.GetText(NameText, 0, name);
        Node.Position = startPos;
        Node.MoveTo(endPos, SlideSeconds);
        for (var row = 1; row <= Rows; row++)
        {
            var place = endPos + Vector3.UnitY * row * RowHeight;
            Later(() => Node.MoveTo(place, RiseSeconds), row * SlideSeconds);
        }
    }

    protected override void OnMade() => m_tweenAlpha.Done.Add(_ => TweenFinished());

    private void TweenFinished() => Node.Destroy();
}
