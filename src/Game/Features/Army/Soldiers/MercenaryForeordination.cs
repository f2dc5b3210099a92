namespace Lantern.Game.Features.Army;

/// <summary>A soldier's fates: what the chosen one gives, and what its next level asks.</summary>
public class MercenaryForeordination : MercenaryTab
{
    private const int FulfilledText = 150015, LevelTooLowText = 150020, VirtuesText = 9040;

    [Bound] public List<Picture> m_Icons = [];
    [Bound] public List<Label> m_LabelLevels = [];
    [Bound] public List<Node> m_IconSelects = [];
    [Bound] public Label m_LabelName = null!, m_LabelDes = null!, m_LabelNeedLevel = null!;
    [Bound] public Grid m_UIGrid = null!;
    [Bound] public Node m_DegreeRaisingBtn = null!;

    private int _chosen;

    private List<int> Fates => m_NpcVO.monsterDBNode!.fates;

    [Op]
    public void OnClickFateIcon(int index)
    {
        _chosen = index;
        InitUI();
    }

    [Op]
    public void OnClickDegreeRaisingBtn()
    {
        if (m_NpcVO.GetNextLevelFateAttributeDB(Fates[_chosen]) is not { } next) this.CreateTipsText(FulfilledText);
        else if (m_NpcVO.level < next.soldierLevel) this.CreateTipsText(LevelTooLowText);
        else if (Till.Covers(PriceType.gold, next.needCoin)) BattleQueueVo.Instance.CS_SoldierUpStep(m_NpcVO.ID, Fates[_chosen]);
    }

    protected override void InitUI()
    {
        foreach (var (index, fate) in Fates.Take(m_Icons.Count).Index())
        {
            m_Icons[index].Name = $"{ConfigManager.Instance.GetFateDBNode(fate)?.icon}";
            (m_LabelLevels[index].Text, m_IconSelects[index].Shown) = ($"Lv{m_NpcVO.GetFateLevel(fate)}", index == _chosen);
        }

        var chosen = Fates[_chosen];
        var (now, next) = (m_NpcVO.GetFateAttributeDB(chosen), m_NpcVO.GetNextLevelFateAttributeDB(chosen));
        m_LabelName.Text = ConfigManager.Instance.GetFateDBNode(chosen)?.name ?? "";
        m_LabelDes.Text = string.Join("  →  ", new[] { now, next }.OfType<FateAttributeDBNode>().Select(Gives).Where(text => text != ""));
        m_LabelNeedLevel.Text = next == null ? this.GetText(FulfilledText)
            : m_NpcVO.level >= next.soldierLevel ? ""
            : DisplayLanguage.Pick($"士兵要到{next.soldierLevel}级", $"Needs soldier level {next.soldierLevel}");
        m_DegreeRaisingBtn.Shown = m_LabelNeedLevel.Text == "";
        MercenaryUpgradeGoodsItem.ShowPrice(m_UIGrid, next?.needMetrail ?? "", next?.needCoin ?? 0);
    }

    // A virtue, which feeds the whole army's spirit, and what the soldier has of it or, at the end, his opening.
    private string Gives(FateAttributeDBNode row)
    {
        var virtues = new[] { row.justice, row.hope, row.brave }.Index().Where(virtue => virtue.Item > 0)
            .Select(virtue => $"{this.GetText(VirtuesText, virtue.Index)}+{virtue.Item}");
        var opening = row.knack > 0 ? SkillSystem.getInstance.getSkillDBNodeBySkillId(row.knack) : null;
        return string.Join(DisplayLanguage.Pick("，", ", "), virtues.Append(opening != null ? SkillIcon.NameOf(opening) : row.GetAllAttrInfo().Trim())
            .Where(text => text != ""));
    }
}
