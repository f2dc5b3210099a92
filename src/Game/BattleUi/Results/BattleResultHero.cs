namespace Lantern.Game.BattleUi;

/// <summary>The player's portrait with the experience that the fight has brought.</summary>
public class BattleResultHero : Component
{
    [Bound] public Node portrait = null!;
    [Bound] public Label m_expTf = null!;
    [Bound] public ExpArea m_expArea = null!;
    [Bound] public Node levelUpEffect = null!;

    /// <summary>The player has reached a new level.</summary>
    public bool isUpData { get; private set; }

    public bool IsDone => !m_expArea.playNodeFlag;

    public void SetData()
    {
        var result = BattleResultVo.Instance;
        var gained = result.ShownReward?.heroExp ?? 0;
        var before = ExpAreaNode.Reached(result.currentPlayerLevel, result.currentPlayerExp);
        var after = ExpAreaNode.Reached(before.level, before.exp + gained);
        LineUpCard.Make(portrait, UnitDetail.OfPlayer(), round: true).Node.Get<Box>()!.Enabled = false;
        m_expTf.Text = "Exp+" + gained;
        isUpData = after.level > before.level;
        m_expArea.OnCallBack = Sparkle;
        m_expArea.SetData(before, after);
    }

    public void Grow() => m_expArea.playNodeFlag = true;

    // Showing it anew plays it from its start.
    private void Sparkle()
    {
        levelUpEffect.Shown = false;
        levelUpEffect.Shown = true;
    }
}
