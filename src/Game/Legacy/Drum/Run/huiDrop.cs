namespace Lantern.Game.Legacy.Drum;

/// <summary>Now and then one of two things drifts down over the stage, and more often the second.</summary>
public class huiDrop : Component
{
    private const float Soonest = 5, Latest = 10;

    [Bound] public Node mHui1 = null!, mHui2 = null!;

    /// <summary>How far to either side of the middle it may come down.</summary>
    public float range = 500;

    protected override void OnShown() => Run(Drift());

    private IEnumerator<Rest> Drift()
    {
        while (true)
        {
            yield return Rest.Seconds(Chance.Float(Soonest, Latest));
            var falls = Chance.Int(0, 3) == 0 ? mHui1 : mHui2;
            mHui1.Shown = mHui2.Shown = false;
            falls.Position = falls.Position with { X = Chance.Float(-range, range) };
            falls.Shown = true;
        }
    }
}
