namespace Lantern.Game.Features.Competition;

/// <summary>One of the names shown during the search. It slides in, floats up and fades.</summary>
public class ArenaMatchItem : Component
{
    private const int NameText = 10009;
    private const float SlideSeconds = 1, FloatSeconds = 0.9f, FloatHeight = 120;

    [Bound] public Label m_nameTf = null!;
    [Bound] public FadeTween m_tweenAlpha = null!;

    public void MoveToLeft(Vector3 startPos, Vector3 endPos, string name)
    {
        m_nameTf.Text = this.GetText(NameText, 0, name);
        Node.Position = startPos;
        Node.MoveTo(endPos, SlideSeconds);
        Later(() => Node.MoveTo(endPos + Vector3.UnitY * FloatHeight, FloatSeconds, Ease.Linear), SlideSeconds);
    }

    protected override void OnMade() => m_tweenAlpha.Done.Add(_ => TweenFinished());

    private void TweenFinished() => Node.Destroy();
}
