namespace Lantern.Game.Ui;

/// <summary>Counts the seconds to a revival down to 0 in a figure picture.</summary>
public class WaittingAlive : Component
{
    [Bound] public Picture m_cutdownSp = null!;

    public int time = 9;

    private float marTime;                          // since the last second

    public bool isDead => time > 0;

    protected override void OnFrame()
    {
        if (!isDead) return;
        marTime += Now.GameStep;
        if (marTime <= 1) return;
        marTime--;
        m_cutdownSp.Name = (--time).ToString();
    }
}
