namespace Lantern.Game.Story;

/// <summary>Types a text into its label, one character at a time.</summary>
public class PlayTip : Component
{
    public string mTipStr = "";
    public float mInterval = 0.2f;

    /// <summary>How many characters are shown.</summary>
    public int index;

    [Bound] public Label label = null!;

    public void mPlay()
    {
        reset();
        Later(step, mInterval, every: mInterval);
    }

    public void reset()
    {
        Cancel(step);
        (index, label.Text) = (0, "");
    }

    public void step()
    {
        index = Math.Min(index + 1, mTipStr.Length);
        label.Text = mTipStr[..index];
        if (index == mTipStr.Length) Cancel(step);
    }
}
