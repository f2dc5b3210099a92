namespace Lantern.Game.BattleUi;

/// <summary>The two armies of an expedition's fight.</summary>
public class BattleUIExpedition : BattleUITeams
{
    public const string UpdateQueue = BattleUiEvents.BattleUIExpeditionUpdateQueue;

    private const float RuleSeconds = 10;

    [Bound] public Grid m_OneselfQueueInfo = null!, m_EnemyQueueInfo = null!;

    /// <summary>Says at the start how the fight is won.</summary>
    [Bound] public Node rule = null!;

    protected override string UpdateEvent => UpdateQueue;

    protected override void RegistEvent()
    {
        base.RegistEvent();
        Listen(CompetitionEvents.UI_ARENAREADY_MODEL_REMOVE_END, ShowRule);
    }

    private void ShowRule(object? _)
    {
        rule.Shown = true;
        Later(() => rule.Shown = false, RuleSeconds);
    }

    protected override void ShowTeams(List<Role> own, List<Role> enemy)
    {
        CreateQueue(m_OneselfQueueInfo, own);
        CreateQueue(m_EnemyQueueInfo, enemy);
    }
}
