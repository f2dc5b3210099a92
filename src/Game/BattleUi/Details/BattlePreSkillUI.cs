namespace Lantern.Game.BattleUi;

/// <summary>A small popup about one skill, with a partner's stages of it and what it summons; a tap anywhere closes it.</summary>
public class BattlePreSkillUI : UIBaseView
{
    private const int StageText = 10000105, ComesAlongText = 330005, LevelsPerRank = 10, SummonLines = 3;
    private const float UnreachedAlpha = 0.45f;

    private static readonly string[] RomanNumDic = ["Ⅰ", "Ⅱ", "Ⅲ", "Ⅳ", "Ⅴ", "Ⅵ"];

    [Bound] public SkillIcon skillIcon = null!;
    [Bound] public Picture bg = null!;
    [Bound] public List<Label> stages = [];

    /// <summary>Holds the stages; the summon's rows stand below it.</summary>
    [Bound] public Grid bottomTable = null!;

    [Bound] public Grid summonAttrGrid = null!;
    [Bound] public Label summonLabel = null!;
    [Bound] public Node summons = null!, closeHint = null!;

    /// <summary>From a battle, with the seconds in which the skill comes back now.</summary>
    public static void Open(SkillDBNode skill, float? cooldown = null) =>
        UIManager.Instance.OpenPanel(UIConfig.BattlePartnerSkill, (skill, cooldown));

    [Op] public void OnClick() => UIManager.Instance.ClosePanel(UIConfig.BattlePartnerSkill);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TipsBattleDetail;

    protected override void OnInit()
    {
        var (skill, cooldown) = ((SkillDBNode, float?))_data!;
        skillIcon.Init(skill.Id);
        skillIcon.SetSkillCD(cooldown);
        var shown = StagesOf(skill);
        foreach (var (place, line) in stages.Index())
        {
            line.Node.Shown = place < shown.Count;
            if (!line.Node.Shown) continue;
            var (number, word) = (RomanNumDic[place], this.GetText(StageText).Trim());
            line.Text = $"{DisplayLanguage.Pick(number + word, $"{word} {number}")}: {this.GetText(shown[place].descID)}";
            line.Alpha = shown[place].skillLevel == 0 ? UnreachedAlpha : 1;
        }
        bottomTable.LayOut();

        var stagesHeight = shown.Count * bottomTable.Cell.Y;
        summons.Shown = BattleViewUtility.CreatSummonPropertyItems(skill.Id, summonAttrGrid.Node);
        summons.Position -= Vector3.UnitY * stagesHeight;
        summonAttrGrid.LayOut();
        if (summons.Shown) summonLabel.Text = string.Format(this.GetText(ComesAlongText), BattleViewUtility.NameOfSummon(skill));
        SetBGHeight(stagesHeight + (summons.Shown ? SummonLines * summonAttrGrid.Cell.Y : 0));
    }

    // The id of a companion's skill is made of the companion's id, the rank and the slot.
    private static List<PartnerSkillInfo> StagesOf(SkillDBNode skill)
    {
        var (companion, ranksAbove) = (skill.Id / 100, skill.Id / 10 % 10);
        var row = ConfigManager.Instance.GetPartnerLevelUpDBNode(companion * 1000 + Math.Max(ranksAbove * LevelsPerRank, 1));
        var slot = ColumnText.Ints(row?.skillIds ?? "", ",").LastIndexOf(skill.Id);
        return slot < 0 ? [] : row!.GetSkillShows(slot)[1..];
    }

    /// <summary>The paper grows downwards, and all moves up by half as much.</summary>
    private void SetBGHeight(float added)
    {
        bg.Height += added;
        bg.Node.Position -= Vector3.UnitY * added / 2;
        closeHint.Position -= Vector3.UnitY * added;
        skillIcon.Node.Position += Vector3.UnitY * added / 2;
    }
}
