namespace Lantern.Game.BattleUi;

/// <summary>The two armies of an expedition's fight.</summary>
public class BattleUIExpedition : BattleUITeams
{
    public const string UpdateQueue = BattleUiEvents.BattleUIExpeditionUpdateQueue;

    [Bound] public Grid m_OneselfQueueInfo = null!, m_EnemyQueueInfo = null!;

    protected override string UpdateEvent => UpdateQueue;

    protected override void ShowTeams(List<Role> own, List<Role> enemy)
    {
        CreateQueue(m_OneselfQueueInfo, own);
        CreateQueue(m_EnemyQueueInfo, enemy);
    }
}
