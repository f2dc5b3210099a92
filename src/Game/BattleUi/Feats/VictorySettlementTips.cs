namespace Lantern.Game.BattleUi;

/// <summary>One feat in the settlement's list; while it is held, it is explained.</summary>
public class VictorySettlementTips : UIBasePanel
{
    public const string Template = "VictorySettlementTips@01";

    [Bound] public Label m_LableTips = null!;
    [Bound] public EnterItemAlpha m_enterItemAlpha = null!;
    [Bound] public EnterItemScale m_enterItemScale = null!;

    public bool m_ShowTips;
    public int id;
    public VictoryDBNode? m_info;

    public void SetInit(int index)
    {
        (id, m_info) = (index, ConfigManager.Instance.getGetViceoryDBNode(index));
        if (m_info != null) m_LableTips.Text = m_info.Line;
        HeldBubble.On(Node, () => m_ShowTips ? Explain() : null);
    }

    public void End()
    {
        m_enterItemAlpha.End();
        m_enterItemScale.End();
    }

    private Node? Explain()
    {
        if (ResourcesManager.Load(VictoryTipsExplainTips.Template) is not { } explanation) return null;
        explanation.WorldPosition = Tips.GetVictoryTipsExplainTipsVector(Node);
        explanation.Get<VictoryTipsExplainTips>()!.SetInit(id);
        return explanation;
    }
}
