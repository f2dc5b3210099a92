namespace Lantern.Game.Battle.Skills;

/// <summary>A skill item that stays chosen until another is, and points at its description.</summary>
public class SpecialSkillItem : SkillItem
{
    public const string ITEM_SPECIALSKILL = "SpecialSkillItem@01";

    public static Picture? mTriangleIcon;

    [Bound] public Picture? m_IconTriangle;

    public override void SetSelectState(bool isActive)
    {
        base.SetSelectState(true);
        if (mTriangleIcon.Alive()) mTriangleIcon.Node.Shown = false;
        mTriangleIcon = m_IconTriangle;
        m_IconTriangle?.Node.Shown = true;
    }

    public override void OnDestory()
    {
        base.OnDestory();
        if (mTriangleIcon == m_IconTriangle) mTriangleIcon = null;
    }
}
