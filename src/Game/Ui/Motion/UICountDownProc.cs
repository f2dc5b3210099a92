namespace Lantern.Game.Ui;

/// <summary>Counts 3, 2, 1, 0 in a figure picture, tells its owner and takes its node away.</summary>
public class UICountDownProc : Component
{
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

    protected override void OnFirst() => Later(countDownTime, 1, 1);
}
