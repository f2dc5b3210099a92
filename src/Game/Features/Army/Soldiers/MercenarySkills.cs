namespace Lantern.Game.Features.Army;

/// <summary>A unit's skills in a row, and the description of the chosen one.</summary>
public class MercenarySkills : Component
{
    [Bound] public List<SkillItem> m_Skills = [];
    [Bound] public Label m_LabelSkillName = null!, m_LabelSkillDes = null!;

    private int _kind;

    public void Show(BattleQueueBaseVO unit)
    {
        if (unit.sID == _kind) return;
        _kind = unit.sID;
        var skills = unit.getRealSkills();
        foreach (var (index, item) in m_Skills.Index())
        {
            item.Node.Shown = index < skills.Count;
            if (item.Node.Shown) item.SetData(skills[index]);
            item.Node.Need<Listener>().onClick = SetSkillDes;
        }
        SetSkillDes(m_Skills[0].Node);
    }

    private void SetSkillDes(Node cell)
    {
        if (cell.Get<SkillItem>() is not { m_SkillDBNode: { } skill } item) return;
        item.SetSelectState(true);
        (m_LabelSkillName.Text, m_LabelSkillDes.Text) = (SkillIcon.NameOf(skill), SkillIcon.DescriptionOf(skill));
    }
}
