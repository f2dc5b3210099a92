namespace Lantern.Game.Ui;

/// <summary>Counts the seconds to a revival down to 0 in a figure picture.</summary>
public class WaittingAlive : Component
{
    [Bound] public Picture m_cutdownSp = null!;

    public int time = 9;

    public bool isDead => time > 0;

    protected override void OnFirst() => Later(CountDown, 1, 1);

    private void CountDown()
    {
        if (isDead) m_cutdownSp.Name = (--time).ToString();
        else Cancel();
    }
}
