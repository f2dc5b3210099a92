namespace Lantern.Game.Features.Army;

/// <summary>A soldier's fates: what the chosen one gives, and what its next level needs.</summary>
public class MercenaryForeordination : MercenaryTab
{
    private const int FulfilledText = 150015, LevelTooLowText = 150020;

    [Bound] public List<MercenaryFateIcon> m_SkillIconList = [];
    [Bound] public Label m_LabelName = null!, m_LabelDes = null!, m_LabelNeedLevel = null!;

    /// <summary>The virtues that the chosen fate gives the soldier.</summary>
    [Bound] public Label m_LabeJustice = null!, m_LabeHope = null!, m_LabeBrave = null!;

    [Bound] public Grid m_UIGrid = null!;
    [Bound] public Node m_DegreeRaisingBtn = null!;

    private MercenaryFateIcon m_currSelectSkillIcon = null!;
    private BattleQueueNPCVO? _shown;

    [Op]
    public void OnClickFateIcon(int index)
    {
        m_currSelectSkillIcon = m_SkillIconList[index];
        InitGoodsInfo();
    }

    [Op]
    public void OnClickDegreeRaisingBtn()
    {
        var fate = m_currSelectSkillIcon.m_FateID;
        if (m_NPCVO.GetNextLevelFateAttributeDB(fate) is not { } next) this.CreateTipsText(FulfilledText);
        else if (m_NPCVO.level < next.soldierLevel) this.CreateTipsText(LevelTooLowText);
        else if (Till.Covers(PriceType.gold, next.needCoin)) BattleQueueVo.Instance.CS_SoldierUpStep(m_NPCVO.ID, fate);
    }

    protected override void InitUI()
    {
        if (_shown == m_NPCVO) OnUpdateData();
        else InitFateIcon();
    }

    // For another soldier, the first fate is chosen.
    private void InitFateIcon()
    {
        (_shown, m_currSelectSkillIcon) = (m_NPCVO, m_SkillIconList[0]);
        OnUpdateData();
    }

    private void OnUpdateData()
    {
        UpdateFateData();
        InitGoodsInfo();
    }

    private void UpdateFateData()
    {
        foreach (var (icon, fate) in m_SkillIconList.Zip(m_NPCVO.monsterDBNode!.fates)) icon.SetData(fate, m_NPCVO.GetFateLevel(fate));
    }

    private void InitGoodsInfo()
    {
        foreach (var icon in m_SkillIconList) icon.SetSelectState(icon == m_currSelectSkillIcon);
        var fate = m_currSelectSkillIcon.m_FateID;
        var (now, next) = (m_NPCVO.GetFateAttributeDB(fate), m_NPCVO.GetNextLevelFateAttributeDB(fate));
        m_LabelName.Text = ConfigManager.Instance.GetFateDBNode(fate)?.name ?? "";
        ShowVirtue(m_LabeJustice, 0, now?.justice, next?.justice);
        ShowVirtue(m_LabeHope, 1, now?.hope, next?.hope);
        ShowVirtue(m_LabeBrave, 2, now?.brave, next?.brave);
        m_LabelDes.Text = string.Join("  →  ", new[] { now, next }.OfType<FateAttributeDBNode>().Select(Gives).Where(text => text != ""));
        m_LabelNeedLevel.Text = next == null ? this.GetText(FulfilledText)
            : m_NPCVO.level >= next.soldierLevel ? ""
            : DisplayLanguage.Pick($"士兵要到{next.soldierLevel}级", $"Needs soldier level {next.soldierLevel}");
        m_DegreeRaisingBtn.Shown = m_LabelNeedLevel.Text == "";
        MercenaryUpgradeStarGoodsItem.ShowPrice(m_UIGrid, next?.needMetrail ?? "", next?.needCoin ?? 0);
    }

    private void ShowVirtue(Label label, int part, int? now, int? next) =>
        label.Text = $"{this.GetText(TeamAttributeTotalView.VirtuesText, part)} {now ?? 0}"
            + (next > (now ?? 0) ? $" [2E7D4F]→ {next}[-]" : "");

    // What the fate gives the soldier: attributes or, at its last level, an opening skill.
    private static string Gives(FateAttributeDBNode row) =>
        row.knack > 0 && SkillSystem.getInstance.getSkillDBNodeBySkillId(row.knack) is { } opening
            ? SkillIcon.NameOf(opening) : row.GetAllAttrInfo().Trim();
}
