namespace Lantern.Game.BattleUi;

/// <summary>The soldiers who fought, with what they have learned; the front one stands on the right, as on the stage.</summary>
public class BattleExpResult : Component
{
    [Bound] public Grid m_headGrid = null!;

    private readonly List<BattleNpcItem> _items = [];

    public void SetDate()
    {
        if (BattleResultVo.Instance.ShownReward is not { } reward) return;
        // A soldier placed just before the fight has no place in the army's record yet, so the line-up decides the order.
        var row = SoulMasterVo.Instance.mainSkills;
        foreach (var soldier in BattleQueueVo.Instance.NPCDateList
            .OrderByDescending(soldier => (row.FindIndex(slot => slot.UUID == soldier.UUID), soldier.fightIdx)))
        {
            if (reward.GetExpInfo(soldier.ID) is not { } learned) continue;
            var item = GoodsLook.Make<BattleNpcItem>(UIConfig.BattleNpcItem, m_headGrid.Node);
            item.ResetData(soldier, learned, reward.npcExp);
            _items.Add(item);
        }
        m_headGrid.LayOut();
    }

    public void Grow() => _items.ForEach(item => item.m_expArea.playNodeFlag = true);
}
