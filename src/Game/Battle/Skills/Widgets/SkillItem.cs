namespace Lantern.Game.Battle.Skills;

/// <summary>A skill that can be chosen. Of all such items, only one shows its mark at a time.</summary>
public class SkillItem : Component
{
    public const string ITEM_PATH = "SkillItem@01";

    [Lasts(One.Fight)] public static Picture? m_SelectIcon;

    [Bound] public Picture? m_IconSelect, m_Icon, m_IconQuality;

    /// <summary>From 1; set it before the first frame.</summary>
    public int quality = -1;
    public int m_SkillID;
    public SkillDBNode? m_SkillDBNode;

    /// <summary>The frame of a skill of that quality; the plain one for a skill without any.</summary>
    public static string FrameOf(int quality) => $"riziz{Math.Max(quality - 1, 0)}";

    public void SetData(int skillID)
    {
        (m_SkillID, m_SkillDBNode) = (skillID, SkillSystem.getInstance.getSkillDBNodeBySkillId(skillID));
        SetIcon();
    }

    public void SetData(SkillDBNode node)
    {
        (m_SkillID, m_SkillDBNode) = (node.Id, node);
        SetIcon();
    }

    public virtual void SetIcon() => m_Icon?.Name = $"{m_SkillDBNode?.IconId}";

    [Op] public void OnClick() => SetSelectState(true);

    public virtual void SetSelectState(bool isActive)
    {
        if (m_SelectIcon.Alive()) m_SelectIcon.Node.Shown = false;
        if (m_SkillDBNode == null) return;
        m_SelectIcon = m_IconSelect;
        m_IconSelect?.Node.Shown = isActive;
    }

    public virtual void OnDestory()
    {
        if (m_SelectIcon == m_IconSelect) m_SelectIcon = null;
    }

    protected override void OnFirst() => m_IconQuality?.Name = FrameOf(quality);

    protected override void OnGone() => OnDestory();
}
