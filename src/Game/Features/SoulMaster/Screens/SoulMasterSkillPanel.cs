namespace Lantern.Game.Features.SoulMaster;

/// <summary>A skill of a linked partner; with <paramref name="canInstall"/> it may be put into a slot or taken out.</summary>
public sealed record SoulMasterSkillPanelParam(SoulMasterSkillInfo skillInfo, bool canInstall);

/// <summary>A preview of a partner's skill at a level.</summary>
public readonly record struct SkillDetailParam(int partnerID, int partnerLevel, int skillIndex);

/// <summary>Describes one partner skill step by step, and puts it into a free slot or takes it out.</summary>
public class SoulMasterSkillPanel : UIBaseView
{
    private const int CooldownText = 11000067, PresentText = 11000068, UnlockText = 11000070;
    private const int StepText = 10000128, NoMainSlotText = 11000091, NoPassiveSlotText = 11000092, ComesAlongText = 330005;

    [Bound] public SkillIcon skillIcon = null!;
    [Bound] public Label labelSkillType = null!, labelSkillCD = null!, labelSkillDesc = null!, summonLabel = null!;
    [Bound] public Grid table = null!, summonAttrGrid = null!;
    [Bound] public Node nodeSkillCD = null!, summons = null!, btnEquip = null!, btnUninstall = null!;

    private SoulMasterSkillInfo _skillInfo = new();

    private bool IsMain => skillIcon.Skill is { } skill && !SkillIcon.IsPassive(skill);

    public static void ExchangeMainSkills(SoulMasterSkillInfo? source, SoulMasterSkillInfo? target)
    {
        if (source != null && target != null) BattleViewUtility.Exchange(source, target);
    }

    [Op]
    public void OnClickEquip()
    {
        if (SoulMasterVo.Instance.GetEmptyPartnerSkillSlotID(IsMain) is > 0 and var slot) Operate(SoulMasterSkillOperationType.Equip, slot);
        else this.CreateTipsText(IsMain ? NoMainSlotText : NoPassiveSlotText);
    }

    [Op]
    public void OnClickUninstall() =>
        Operate(SoulMasterSkillOperationType.Uninstall, SoulMasterVo.Instance.GetSkillEquipSlotID(_skillInfo));

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.SoulMasterSkillPanel;

    protected override void OnInit()
    {
        if (_data is SkillDetailParam preview)
        {
            // A preview has no owned partner, so it shows the skill at level 1 and, below, at the level asked for.
            Show(ConfigManager.Instance.GetPartnerLevelUpDBNode(preview.partnerID * 1000 + 1), preview.skillIndex);
            var best = ConfigManager.Instance.GetPartnerLevelUpDBNode(preview.partnerID * 1000 + preview.partnerLevel);
            if (SkillSystem.getInstance.getSkillDBNodeBySkillId(
                ColumnText.Ints(best?.skillIds ?? "", ",").ElementAtOrDefault(preview.skillIndex)) is { } skill)
                AddStep(DisplayLanguage.Pick($"到 {preview.partnerLevel} 级：", $"At level {preview.partnerLevel}: ")
                    + SkillIcon.DescriptionOf(skill), true, true);
            table.LayOut();
            summons.Position -= Vector3.UnitY * table.Cell.Y;
            return;
        }
        (_skillInfo, var canInstall) = _data as SoulMasterSkillPanelParam ?? new((SoulMasterSkillInfo)_data!, true);
        Show(SoulMasterVo.LevelRowOf(_skillInfo.UUID), _skillInfo.skillIndex);
        var isInSlot = SoulMasterVo.Instance.GetSkillEquipSlotID(_skillInfo) != 0;
        (btnEquip.Shown, btnUninstall.Shown) = (canInstall && !isInSlot, canInstall && isInSlot);
    }

    private void Show(PartnerLevelUpDBNode? level, int skillIndex)
    {
        if (level == null) return;
        skillIcon.Init(ColumnText.Ints(level.skillIds, ",").ElementAtOrDefault(skillIndex));
        if (skillIcon.Skill is { } skill) LoadSkillCD(skill);
        RefreshSkillDesc(level.GetSkillShows(skillIndex));
    }

    /// <summary>Shows the skill's kind, its cool-down, and the attributes of the unit that it summons.</summary>
    private void LoadSkillCD(SkillDBNode skill)
    {
        labelSkillType.Text = SkillIcon.KindOf(skill);
        summons.Shown = BattleViewUtility.CreatSummonPropertyItems(skill.Id, summonAttrGrid.Node);
        if (summons.Shown) summonLabel.SetText(ComesAlongText, 0, BattleViewUtility.NameOfSummon(skill));
        nodeSkillCD.Shown = skill.skillCD > 0;
        labelSkillCD.SetText(CooldownText, 0, $"{skill.skillCD:0.##}");
    }

    private void RefreshSkillDesc(List<PartnerSkillInfo> shows)
    {
        labelSkillDesc.SetText(PresentText, 0, this.GetText(shows[0].descID));
        foreach (var (step, show) in shows.Index().Skip(1))
        {
            var isLocked = show.skillLevel == 0;
            var text = this.GetText(StepText, 0, this.GetText(show.descID), show.Rank);
            if (isLocked) text += $" ({this.GetText(UnlockText, 0, show.unlockLevel)})";
            AddStep(text, isLocked, step > 1);
        }
        table.LayOut();
    }

    private void AddStep(string text, bool isLocked, bool hasLine) =>
        GoodsLook.Make<SoulMasterSkillDetailItem>("SoulMasterSkillDetailItem@01", table.Node).Init(text, isLocked, hasLine);

    private void Operate(SoulMasterSkillOperationType operation, int slotId)
    {
        var change = new SoulMasterSkillOperationParam(operation, slotId, IsMain, _skillInfo.UUID, _skillInfo.skillIndex);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_GO_INTO_BATTLE, change);
        CloseView();
    }
}

/// <summary>One step of a skill, joined by a line to the step above.</summary>
public class SoulMasterSkillDetailItem : Component
{
    private const float LockedAlpha = 0.75f;

    [Bound] public Picture spritePoint = null!, spriteLine = null!;
    [Bound] public Label labelDesc = null!;

    public void Init(string text, bool isLocked, bool hasLine)
    {
        (labelDesc.Text, spriteLine.Node.Shown) = (text, hasLine);
        spritePoint.Name = isLocked ? "page_dot" : "page_dot_on";
        labelDesc.Alpha = spriteLine.Alpha = isLocked ? LockedAlpha : 1;
    }
}
