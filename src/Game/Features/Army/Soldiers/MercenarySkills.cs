namespace Lantern.Game.Features.Army;

/// <summary>A unit's skills and knacks in a row, and the description of the chosen one.</summary>
public class MercenarySkills : Component
{
    [Bound] public Grid m_UIGridSkill = null!;
    [Bound] public Label m_LabelSkillName = null!, m_LabelSkillType = null!, m_LabelSkillDes = null!;

    [Bound] public Scroller m_ScrollView = null!;

    private const float CellScale = 0.85f;
    private const int FeverText = 150019;

    private List<UnitKnack> _skills = [];

    public void Show(BattleQueueBaseVO unit)
    {
        var star = unit is BattleQueueNPCVO soldier ? soldier.star : 0;
        List<UnitKnack> skills = [.. unit.getRealSkills().Select(id => new UnitKnack(id, "")), .. UnitKnack.OfSoldier(unit.sID, star)];
        if (skills.SequenceEqual(_skills)) return;
        _skills = skills;
        foreach (var old in m_UIGridSkill.Node.Children.ToList()) old.DestroyNow();
        foreach (var skill in skills)
        {
            var item = GoodsLook.Make<SkillItem>(SkillItem.ITEM_PATH, m_UIGridSkill.Node);
            item.Node.Scale = new Vector3(CellScale);
            item.SetData(skill.SkillId);
            item.m_Icon?.Gray = !skill.IsLearnt;
            item.Node.Need<Listener>().onClick = SetSkillDes;
        }
        m_UIGridSkill.LayOut();
        if (m_UIGridSkill.Node.Children is [var first, ..]) SetSkillDes(first);
    }

    private void SetSkillDes(Node cell)
    {
        if (cell.Get<SkillItem>() is not { m_SkillDBNode: { } skill } item) return;
        item.SetSelectState(true);
        var needs = _skills.Find(known => known.SkillId == skill.Id) is { IsLearnt: false } knack ? $" · {knack.Needs}" : "";
        m_LabelSkillType.Text = SkillIcon.KindOf(skill);
        (m_LabelSkillName.Text, m_LabelSkillDes.Text) = (SkillIcon.NameOf(skill) + needs, SkillIcon.DescriptionOf(skill) + InFever(skill));
        m_ScrollView.ToStart();
    }

    private string InFever(SkillDBNode skill) => ColumnText.Ints(skill.FeverSkillDesc, ",") is [var name, var description]
        ? $"\n[C8501E]{this.GetText(FeverText)}[-]{this.GetText(name)} · {this.GetText(description)}" : "";
}
