namespace Lantern.Game.Rhythm;

/// <summary>A scale tween that shows its node for one run, and fades it at the end.</summary>
public class ScaleAndHide : ScaleTween
{
    private const float FadeSeconds = 0.1f;

    /// <summary>One that is already playing is left alone.</summary>
    public void play()
    {
        if (Node.Shown) return;
        Node.Shown = true;
        Restart();
    }

    public void actionFinishHide(Tween _)
    {
        Node.Shown = false;
        Rewind();
    }

    protected override void Apply(float progress)
    {
        base.Apply(progress);
        Node.Alpha = Math.Min((1 - Progress) * Length / FadeSeconds, 1);
    }

    protected override void OnMade() => Done.Add(actionFinishHide);
}
