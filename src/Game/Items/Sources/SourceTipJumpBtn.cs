namespace Lantern.Game.Items;

/// <summary>One way to get an item; a tap leads there.</summary>
public class SourceTipJumpBtn : Component
{
    public const string ITEM_PATH = "SourceTipJumpBtn@2";

    private const int CampaignMap = 14;

    [Bound] public Label m_des = null!;
    [Bound] public Node m_go = null!;

    public GetWayDBNode? m_node;

    public void Init(int id)
    {
        m_node = ConfigManager.Instance.GetGetWayDBNode(id);
        m_des.Text = this.GetText(m_node?.sourceDescriptionID ?? 0);
        m_go.Shown = m_node != null && ModulesManager.Instance.IsBuilt(m_node.jump);
    }

    /// <summary>The page opens over the one from which the item was looked up.</summary>
    [Op]
    public void OnClick()
    {
        if (m_node == null || !m_go.Shown || ModulesManager.Instance.IsLock(m_node.jump, true, m_node.levelId, true)) return;
        if (m_node.jump == CampaignMap)
        {
            if (!TaskJump.MayTravel()) return;
            LevelSelectModelVo.Instance.m_TaskJump.Resolve(m_node.levelId);
        }
        UIManager.Instance.ClosePanel(SourceTips.PATH);
        BagSourceItem.Jump(m_node.jump, m_node.levelId);
    }
}
