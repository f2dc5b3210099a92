namespace Lantern.Game.Features.Army;

/// <summary>A soldier's life, attack and defence, each against the best of the army, and its skills.</summary>
public class MercenaryInfo : MercenaryTab
{
    private static readonly AttrType[] Shown = [AttrType.ROLE_MAX_HP, AttrType.ROLE_AT, AttrType.ROLE_DF];

    [Bound] public List<Slider> m_UISliders = [];
    [Bound] public List<Label> m_UISliderNames = [], m_Values = [];
    [Bound] public MercenarySkills m_Skills = null!;

    protected override void InitUI()
    {
        var army = BattleQueueVo.Instance.NPCDateList.Append(m_NpcVO);
        foreach (var (index, type) in Shown.Index())
        {
            var value = m_NpcVO.GetAttrValue(type);
            (m_UISliderNames[index].Text, m_Values[index].Text) = (GamePropName.GetAttrName(type), $"{value:0}");
            m_UISliders[index].Value = value / Math.Max(army.Max(soldier => soldier.GetAttrValue(type)), 1);
        }
        m_Skills.Show(m_NpcVO);
    }
}
