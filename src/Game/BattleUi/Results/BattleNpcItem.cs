namespace Lantern.Game.BattleUi;

/// <summary>A soldier's portrait with the experience that the fight has brought.</summary>
public class BattleNpcItem : Component
{
    [Bound] public BattleHeadIcon headIcon = null!;
    [Bound] public Label m_expTf = null!;
    [Bound] public ExpArea m_expArea = null!;
    [Bound] public Node levelUpEffect = null!;

    public void ResetData(BattleQueueNPCVO npcVO, NPCExpInfo learned, int gained)
    {
        headIcon.Init($"{npcVO.monsterDBNode?.iconID}", npcVO.quality);

        // Whoever waits for a star learns nothing.
        m_expTf.Text = learned.curNode != learned.lastNode ? $"+{gained}"
            : npcVO.WaitsForStar ? $"[FFD24A]{DisplayLanguage.Pick("升星", "Star!")}[-]" : "";
        m_expArea.OnCallBack = () => levelUpEffect.Shown = true;
        m_expArea.SetData(learned.lastNode, learned.curNode);
    }
}
