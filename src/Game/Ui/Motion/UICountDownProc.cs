namespace Lantern.Game.Ui;

/// <summary>Counts 3, 2, 1, 0 in a figure picture, then calls its owner back and removes its node.</summary>
public class UICountDownProc : Component
{
    private const string mCountDownLoop = "CountDown_Loop";

    [Bound] public Picture mNumDes = null!;

    public int mCount = 3;
    public Action? countDownDelegate;

    public void countDownTime()
    {
        if (--mCount >= 0)
        {
            mNumDes.Name = mCount.ToString();
            return;
        }
        countDownDelegate?.Invoke();
        Node.Destroy();
    }

    protected override void OnFirst() => LoopListener.getInstance.addTimeLoopListener(mCountDownLoop, 1, Count, mCount + 1);
    protected override void OnGone() => LoopListener.getInstance?.removeTimeLoopListener(mCountDownLoop, Count);

    private void Count(object? _) => countDownTime();
}
