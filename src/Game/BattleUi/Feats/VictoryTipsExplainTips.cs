namespace Lantern.Game.BattleUi;

/// <summary>Says how a feat is earned.</summary>
public class VictoryTipsExplainTips : UIBaseView
{
    public const string Template = "VictoryTipsExplainTips@01";

    [Bound] public Label m_LableTips = null!;
    public VictoryDBNode? m_info;

    public void SetInit(int index)
    {
        m_info = ConfigManager.Instance.getGetViceoryDBNode(index);
        if (m_info != null) m_LableTips.Text = this.GetText(m_info.tipsID);
    }
}
