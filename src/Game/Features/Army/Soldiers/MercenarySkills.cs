namespace Lantern.Game.Features.Army;

/// <summary>A unit's skills and knacks in a row, and the description of the chosen one.</summary>
public class MercenarySkills : Component
{
    [Bound] public List<SkillItem> m_Skills = [];
    [Bound] public Label m_LabelSkillName = null!, m_LabelSkillType = null!, m_LabelSkillDes = null!;

    private List<UnitKnack> _skills = [];

    public void Show(BattleQueueBaseVO unit)
    {
        var star = unit is BattleQueueNPCVO soldier ? soldier.star : 0;
        List<UnitKnack> skills = [.. unit.getRealSkills().Select(id => new UnitKnack(id, "")), .. UnitKnack.OfSoldier(unit.sID, star)];
        if (skills.SequenceEqual(_skills)) return;
        _skills = skills;
        foreach (var (index, item) in m_Skills.Index())
        {
            item.Node.Shown = index < skills.Count;
            if (item.Node.Shown) item.SetData(skills[index].SkillId);
            item.m_Icon?.Gray = index < skills.Count && !skills[index].IsLearnt;
            item.Node.Need<Listener>().onClick = SetSkillDes;
        }
        SetSkillDes(m_Skills[0].Node);
    }

    private void SetSkillDes(Node cell)
    {
        if (cell.Get<SkillItem>() is not { m_SkillDBNode: { } skill } item) return;
        item.SetSelectState(true);
        var needs = _skills.Find(known => known.SkillId == skill.Id) is { IsLearnt: false } knack ? $" · {knack.Needs}" : "";
        m_LabelSkillType.Text = SkillIcon.KindOf(skill);
        (m_LabelSkillName.Text, m_LabelSkillDes.Text) = (SkillIcon.NameOf(skill) + needs, SkillIcon.DescriptionOf(skill));
    }
}
