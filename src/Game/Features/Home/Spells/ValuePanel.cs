namespace Lantern.Game.Features.Home;

/// <summary>How kind or naughty the companion is: a bar that grows from the middle to one side.</summary>
public class ValuePanel : Component
{
    private const float Dimmed = 0.45f;

    /// <summary>The length of a full bar on one side, and the shortest one that still shows beside the mark in the middle.</summary>
    private const float Side = 220, Least = 22;

    [Bound] public Picture GoodSprite = null!, EvilSprite = null!;
    [Bound] public Label GoodLabel = null!, EvilLabel = null!;

    public void setProgress(float evil, float max, float min)
    {
        if (evil >= 0) SetGood(evil, max);
        else SetEvil(evil, min);
    }

    public void SetGood(float curr, float sum) => Show(GoodSprite, curr, sum);
    public void SetEvil(float curr, float sum) => Show(EvilSprite, curr, sum);

    private void Show(Picture bar, float curr, float sum)
    {
        var isGood = bar == GoodSprite;
        (GoodSprite.Node.Shown, EvilSprite.Node.Shown) = (isGood, !isGood);
        (GoodLabel.Alpha, EvilLabel.Alpha) = isGood ? (1, Dimmed) : (Dimmed, 1f);
        bar.Width = curr == 0 ? 0 : Math.Max(Side * curr / (sum == 0 ? 1 : sum), Least);
    }
}
