namespace Lantern.Game.BattleUi;

/// <summary>The player's portrait with the experience that the fight has brought.</summary>
public class BattleResultHero : Component
{
    [Bound] public Node portrait = null!;
    [Bound] public Label m_expTf = null!;
    [Bound] public ExpArea m_expArea = null!;
    [Bound] public Node lightParticleSystem = null!;

    /// <summary>How far the next level is, and what it opens: above all the land that the story waits for.</summary>
    [Bound] public Label wayToGo = null!;

    private ExpAreaNode _after;

    /// <summary>The player has reached a new level.</summary>
    public bool isUpData { get; private set; }

    public bool IsDone => !m_expArea.playNodeFlag;

    public void SetData()
    {
        var result = BattleResultVo.Instance;
        var gained = result.ShownReward?.heroExp ?? 0;
        var (store, level, exp) = (HeroSelectVo.Instance, Math.Max(result.currentPlayerLevel, 1), result.currentPlayerExp);
        var before = store.GetCurExpAreaNode(new ExpAreaNode(level, exp, 0), 0);
        _after = store.GetCurExpAreaNode(before, gained);
        var drummer = LineUpCard.Make(portrait, FightCardVo.GetPlayerDetail(), round: true);
        drummer.Node.Get<Box>()!.Enabled = false;
        drummer.levelLabel!.Node.Shown = false;              // the bar beside it tells the level
        var isGrownUp = ConfigManager.Instance.GetPlayerDBNode(level + 1) == null;
        if (isGrownUp) before = _after = before with { percent = 1 };
        m_expTf.Text = isGrownUp ? DisplayLanguage.Pick("已满级", "Top level") : DisplayLanguage.Pick("经验 +", "Exp +") + gained;
        isUpData = _after.level > before.level;
        m_expArea.OnCallBack = Sparkle;
        m_expArea.SetData(before, _after);
    }

    public void Grow() => m_expArea.playNodeFlag = true;

    public void ShowWayToGo()
    {
        var (level, needed) = (_after.level + 1, (ConfigManager.Instance.GetPlayerDBNode(_after.level)?.exp ?? 0) - _after.exp);
        if (needed <= 0 || ConfigManager.Instance.GetPlayerDBNode(level) is not { } next) return;
        var opens = ActiveSystemVo.Instance.OpenedAt(next).Select(name => this.GetText(CommonFunction.ConvertInt(name))).ToList();
        wayToGo.Text = DisplayLanguage.Pick($"再攒 {needed} 经验就到 {level} 级", $"{needed} more exp to level {level}")
            + (opens.Count > 0 ? DisplayLanguage.Pick("，开放", ", which opens ") + string.Join(DisplayLanguage.Pick("、", ", "), opens) : "");
        wayToGo.Node.Shown = true;
    }

    // Showing it anew plays it from its start.
    private void Sparkle()
    {
        lightParticleSystem.Shown = false;
        lightParticleSystem.Shown = true;
    }
}
