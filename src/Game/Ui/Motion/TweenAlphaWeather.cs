namespace Lantern.Game.Ui;

/// <summary>Fades all pictures below its node, and takes their tint away.</summary>
public class TweenAlphaWeather : Tween
{
    public float from = 1, to = 1;

    private List<Picture>? arr;

    protected override void Apply(float progress)
    {
        foreach (var picture in arr ??= Node.Below<Picture>()) picture.Color = Color.White with { A = float.Lerp(from, to, progress) };
    }
}
