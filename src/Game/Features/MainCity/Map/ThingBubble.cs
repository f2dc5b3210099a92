namespace Lantern.Game.Features.MainCity;

/// <summary>
/// What a thing of the city says when touched: two lines in turn, each for a moment. The bubble keeps clear of the buttons and the news.
/// </summary>
public class ThingBubble : Component
{
    private const float SpeakSeconds = 3;

    /// <summary>Further aside, it would seem to belong to another thing, so it is not shown there.</summary>
    private const float Reach = 90;

    /// <summary>How far from the middle of the picture a bubble is still whole.</summary>
    private static readonly Vector2 Clear = new(260, 198);

    [Bound] public Label line = null!;

    private bool _isSecond;
    private Vector3 _place;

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

    protected override void OnFirst() => _place = Node.Position;

    protected override void OnLate()
    {
        if (AppConfig.Instance.camera3D is not { } lens) return;
        Node.Position = _place;
        var way = (Node.WorldPosition - lens.Node.WorldPosition).AsVector2();
        var aside = Vector2.Clamp(way, -Clear, Clear) - way;
        Node.WorldPosition += new Vector3(aside, 0);
        Node.Alpha = aside.Length() < Reach ? 1 : 0;
    }

    private void FallSilent() => Node.Shown = false;
}
