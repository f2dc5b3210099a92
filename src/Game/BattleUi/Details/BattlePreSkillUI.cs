namespace Lantern.Game.BattleUi;

/// <summary>A small popup about one skill, with a partner's stages of it and what it summons; a tap anywhere closes it.</summary>
public class BattlePreSkillUI : UIBaseView
{
    private const int StageText = 10000105, ComesAlongText = 330005, SummonLines = 3;
    private const float UnreachedAlpha = 0.7f;

    [Bound] public SkillIcon skillIcon = null!;
    [Bound] public Picture bg = null!;
    [Bound] public List<Label> stages = [];

    /// <summary>Holds the stages; the summon's rows stand below it.</summary>
    [Bound] public Grid bottomTable = null!;

    [Bound] public Grid summonAttrGrid = null!;
    [Bound] public Label summonLabel = null!;
    [Bound] public Node summons = null!, closeHint = null!;

    private SkillCheck _skillData => (SkillCheck)_data!;
    private SkillDBNode _skillDBNode => _skillData.skillData;

    public override bool ClosesWithTheFight => true;

    /// <summary>Opens the popup. In a battle, <paramref name="cooldown"/> is the skill's present cooldown in seconds.</summary>
    public static void Open(SkillDBNode skill, float? cooldown = null) =>
        UIManager.Instance.OpenPanel(UIConfig.BattlePartnerSkill, new SkillCheck(skill, cooldown));

    [Op] public void OnClick() => UIManager.Instance.ClosePanel(UIConfig.BattlePartnerSkill);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TipsBattleDetail;

    protected override void OnInit()
    {
        skillIcon.Init(_skillDBNode.Id);
        skillIcon.SetSkillCD(_skillData.skillCD);
        var shown = _skillData.Stages;
        foreach (var (place, line) in stages.Index())
        {
            line.Node.Shown = place < shown.Count;
            if (!line.Node.Shown) continue;
            var (number, word) = (shown[place].Rank, this.GetText(StageText).Trim());
            line.Text = $"{DisplayLanguage.Pick(number + word, $"{word} {number}")}: {this.GetText(shown[place].descID)}";
            line.Alpha = shown[place].skillLevel == 0 ? UnreachedAlpha : 1;
        }
        bottomTable.LayOut();

        var stagesHeight = shown.Count * bottomTable.Cell.Y;
        var hasSummonItems = summons.Shown = BattleViewUtility.CreatSummonPropertyItems(_skillDBNode.Id, summonAttrGrid.Node);
        summons.Position -= Vector3.UnitY * stagesHeight;
        summonAttrGrid.LayOut();
        if (hasSummonItems) summonLabel.Text = string.Format(this.GetText(ComesAlongText), BattleViewUtility.NameOfSummon(_skillDBNode));
        SetBGHeight(stagesHeight + (hasSummonItems ? SummonLines * summonAttrGrid.Cell.Y : 0));
    }

    /// <summary>Makes the page longer by this much, and moves everything up by half of it, so that it stays centred.</summary>
    private void SetBGHeight(float added)
    {
        bg.Height += added;
        bg.Node.Position -= Vector3.UnitY * added / 2;
        closeHint.Position -= Vector3.UnitY * added;
        skillIcon.Node.Position += Vector3.UnitY * added / 2;
    }
}

/// <summary>A skill as the popup shows it.</summary>
/// <param name="skillCD">Its cooldown in the present battle, in seconds.</param>
public record SkillCheck(SkillDBNode skillData, float? skillCD)
{
    /// <summary>
    /// The companion's row for the rank that the skill belongs to: its id is made of the companion's id, the rank and the slot.
    /// </summary>
    public PartnerLevelUpDBNode? partnerLevelUpDBNode =>
        ConfigManager.Instance.GetPartnerLevelUpDBNode(
            skillData.Id / 100 * 1000 + Math.Max(skillData.Id / 10 % 10 * PartnerSkillInfo.LevelsPerRank, 1));

    /// <summary>What the skill does at each rank above the first; none for a skill that no companion has.</summary>
    public List<PartnerSkillInfo> Stages
    {
        get
        {
            var row = partnerLevelUpDBNode;
            var slot = ColumnText.Ints(row?.skillIds ?? "", ",").LastIndexOf(skillData.Id);
            return slot < 0 ? [] : row!.GetSkillShows(slot)[1..];
        }
    }
}
