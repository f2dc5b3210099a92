namespace Lantern.Game.BattleUi;

/// <summary>A point on the way through the levels; <paramref name="percent"/> is the part of the level that is done, 0 to 1.</summary>
public readonly record struct ExpAreaNode(int level, int exp, float percent);

/// <summary>An experience bar that runs from one point to another, starting over at each new level.</summary>
public class ExpArea : Component
{
    [Bound] public Slider m_sprite = null!;
    [Bound] public Label m_levelText = null!;

    public float totalTime = 1;

    private ExpAreaNode lastNode, curNode;
    private float markTime;
    private int levelGap;

    /// <summary>Runs at each level passed.</summary>
    public Action? OnCallBack { get; set; }

    /// <summary>Set it to let the bar run; it is cleared at the end.</summary>
    public bool playNodeFlag { get; set; }

    public void SetData(ExpAreaNode last, ExpAreaNode cur)
    {
        (lastNode, curNode, markTime, levelGap) = (last, cur, 0, 0);
        Show(last.percent);
    }

    protected override void OnFrame()
    {
        if (!playNodeFlag) return;
        markTime += Now.RealStep;
        var levels = curNode.level - lastNode.level;
        var position = float.Lerp(lastNode.percent, levels + curNode.percent, Math.Min(markTime / totalTime, 1));
        if (levelGap < levels && position - levelGap >= 1)
        {
            levelGap++;
            OnCallBack?.Invoke();
        }
        Show(position - levelGap);
        playNodeFlag = markTime < totalTime || levelGap < levels;
    }

    private void Show(float share) => (m_sprite.Value, m_levelText.Text) = (Math.Clamp(share, 0, 1), $"Lv {lastNode.level + levelGap}");
}
