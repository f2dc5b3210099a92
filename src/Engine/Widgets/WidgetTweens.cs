namespace Lantern.Engine;

public static partial class Tweens
{
    /// <summary>Fades the node and all below it.</summary>
    public static Tween FadeTo(this Node node, float alpha, float seconds, Ease ease = Ease.Out) =>
        Start(node, new FadeTween { From = node.Alpha, To = alpha }, seconds, ease);
}

/// <summary>Changes the <see cref="Node.Alpha"/> of its node.</summary>
public class FadeTween : Tween
{
    public float From { get; set; } = 1;
    public float To { get; set; } = 1;

    protected override void Apply(float progress) => Node.Alpha = float.Lerp(From, To, progress);
}

/// <summary>Changes the colour of its node's widget, or else the look of what the node draws.</summary>
public class TintTween : Tween
{
    public Color From { get; set; } = Color.White;
    public Color To { get; set; } = Color.White;

    protected override void Apply(float progress)
    {
        var color = Color.Lerp(From, To, progress);
        if (Node.Get<Widget>() is { } widget) widget.Color = color;
        else Node.Get<Drawn>()?.Look.Color = color;
    }
}
