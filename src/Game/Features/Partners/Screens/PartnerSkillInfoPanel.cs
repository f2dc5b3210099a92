namespace Lantern.Game.Features.Partners;

/// <summary>Describes a partner's skill or one of its steps; a skill that will improve is shown above its next version.</summary>
public class PartnerSkillInfoPanel : UIBaseView
{
    private const int StepType = 3, UnlockText = 11000095;

    [Bound] public Node nodeCompare = null!, nodeCommon = null!;
    [Bound] public PartnerSkillInfoItem skillBefore = null!, skillAfter = null!, skillIconCommon = null!;
    [Bound] public Label labelTips = null!;

    /// <summary>The attributes of the unit that the skill summons.</summary>
    [Bound] public Node nodeSummon = null!;
    [Bound] public Label labelSummon = null!;
    [Bound] public Grid gridSummon = null!;

    public PartnerSkillInfoPanel() => m_UIBaseType = UIBaseType.PartnerSkillInfoPanel;

    [Op] public void OnClick() => UIManager.Instance.ClosePanel(UIConfig.PartnerSkillInfoPanel);

    protected override void OnInit()
    {
        if (_data is not PartnerSkillInfoPanelData { partnerSkillInfo: [var entry, .. var later] } data) return;
        var (isStep, locked) = (entry.skillType == StepType, entry.skillLevel == PartnerSkillItem.NotYet);
        nodeCompare.Shown = !isStep && later.Count > 0 && entry.skillLevel != PartnerSkillItem.Highest;
        nodeCommon.Shown = !nodeCompare.Shown;
        nodeSummon.Shown = !isStep && BattleViewUtility.CreatSummonPropertyItems(data.nowSkillDBNode.Id, gridSummon.Node);
        if (nodeSummon.Shown) labelSummon.Text = BattleViewUtility.NameOfSummon(data.nowSkillDBNode);
        gridSummon.LayOut();
        labelTips.Text = isStep && locked ? this.GetText(UnlockText, 1, entry.unlockLevel) : this.GetText(PartnerSkillItem.NotesText);
        if (!nodeCompare.Shown)
        {
            skillIconCommon.Init(entry, isStep ? null : data.nowSkillDBNode);
            return;
        }
        skillBefore.Init(entry, data.nowSkillDBNode, locked ? entry.unlockLevel : null);
        skillAfter.Init(later[0], data.nextSkillDBNode, locked ? later[0].unlockLevel : entry.unlockLevel);
    }
}
