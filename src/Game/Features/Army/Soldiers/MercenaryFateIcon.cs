namespace Lantern.Game.Features.Army;

/// <summary>One of a soldier's fates, with its level.</summary>
public class MercenaryFateIcon : Component
{
    [Bound] public Picture m_Icon = null!;
    [Bound] public Label m_LabelLevel = null!;
    [Bound] public Node m_IconSelect = null!;

    public int m_FateID, m_FatelLv;

    public void SetData(int fateId, int level)
    {
        (m_FateID, m_FatelLv) = (fateId, level);
        (m_Icon.Name, m_LabelLevel.Text) = ($"{ConfigManager.Instance.GetFateDBNode(fateId)?.icon}", $"Lv{level}");
    }

    public void SetSelectState(bool isActive) => m_IconSelect.Shown = isActive;
}
