namespace Lantern.Game.Ui;

/// <summary>Lets the words on its node take taps, too, as people also click what stands beside a tick.</summary>
public class TouchWithWords : Component
{
    protected override void OnFirst()
    {
        var box = Node.Need<Box>();
        var all = new Rect(box.Centre.X, box.Centre.Y, box.Size.X, box.Size.Y);
        foreach (var words in Node.Below<Label>()) all = all.With(words.BoundsIn(Node));
        (box.Centre, box.Size) = (new Vector3(all.X, all.Y, 0), new Vector3(all.Width, all.Height, 0));
    }
}
