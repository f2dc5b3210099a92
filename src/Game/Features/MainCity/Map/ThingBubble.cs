namespace Lantern.Game.Features.MainCity;

/// <summary>What a thing of the city says when it is touched: two lines in turn, each for a moment.</summary>
public class ThingBubble : Component
{
    private const float SpeakSeconds = 3;

    [Bound] public Label line = null!;

    private bool _isSecond;

    /// <param name="says">The first of the two texts.</param>
    public void Say(int says)
    {
        line.Text = this.GetText(says + (_isSecond ? 1 : 0));
        _isSecond = !_isSecond;
        Node.Shown = true;
        Node.Scale = new Vector3(0.4f);
        Node.ScaleTo(Vector3.One, 0.2f, Ease.OutBack);
        Cancel(FallSilent);
        Later(FallSilent, SpeakSeconds);
    }

    private void FallSilent() => Node.Shown = false;
}
