namespace Lantern.Game.Rhythm;

/// <summary>A scale tween that shows its node for one run.</summary>
public class ScaleAndHide : ScaleTween
{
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

    protected override void OnMade() => Done.Add(actionFinishHide);
}
