namespace Lantern.Game.Battle.Skills;

/// <summary>A card that shows what a skill does. It stays chosen until another is, and points at its description.</summary>
public class SpecialSkillItem : SkillItem
{
    public const string ITEM_SPECIALSKILL = "SpecialSkillItem@01";

    [Lasts(One.Fight)] public static Picture? mTriangleIcon;

    private const string ScenePrefix = "Scene_", OtherScene = "UltimateScene@01";

    [Bound] public Picture? m_IconTriangle;
    [Bound] public Label m_Name = null!;
    [Bound] public Node m_Scene = null!;

    public override void SetIcon()
    {
        base.SetIcon();
        if (m_SkillDBNode is not { } skill) return;
        m_Name.Text = SkillIcon.NameOf(skill);
        foreach (var old in m_Scene.Children) old.Destroy();
        var scene = ScenePrefix + skill.skillPrefab;
        Content.Make(Content.HasTemplate(scene) ? scene : OtherScene, m_Scene);
    }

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
