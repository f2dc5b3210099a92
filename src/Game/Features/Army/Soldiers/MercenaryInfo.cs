namespace Lantern.Game.Features.Army;

/// <summary>A soldier's life, attack and defence, with bars that compare him with the best in the army, and his skills.</summary>
public class MercenaryInfo : MercenaryTab
{
    private static readonly AttrType[] Shown = [AttrType.ROLE_MAX_HP, AttrType.ROLE_AT, AttrType.ROLE_DF];

    [Bound] public List<Slider> m_UISliders = [];
    [Bound] public List<Label> m_UISliderNames = [], m_Values = [];
    [Bound] public Label m_LabelPositioningDes = null!;
    [Bound] public MercenarySkills m_Skills = null!;

    protected override void InitUI()
    {
        var soldiers = BattleQueueVo.Instance.NPCDateList;
        foreach (var (index, type) in Shown.Index())
        {
            (m_UISliderNames[index].Text, m_Values[index].Text) = (GamePropName.GetAttrName(type), $"{m_NPCVO.GetAttrValue(type):0}");
            m_UISliders[index].Value = m_NPCVO.GetAttrValue(type) / soldiers.Select(soldier => soldier.GetAttrValue(type)).Append(1).Max();
        }
        m_LabelPositioningDes.Text = m_NPCVO.monsterDBNode?.station switch
        {
            1 => DisplayLanguage.Pick("适合站在最前面。", "At his best at the front."),
            2 => DisplayLanguage.Pick("适合站在第二排。", "At his best right behind the front."),
            _ => DisplayLanguage.Pick("适合站在后排。", "At his best at the back."),
        };
        m_Skills.Show(m_NPCVO);
    }
}
