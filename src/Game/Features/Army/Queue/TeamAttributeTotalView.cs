namespace Lantern.Game.Features.Army;

/// <summary>What the justice, hope and courage of the edited line-up give the army.</summary>
public class TeamAttributeTotalView : UIBaseView
{
    public const string PATH = "TeamAttributeTotalView@1";

    /// <summary>The names of the three virtues.</summary>
    public const int VirtuesText = 9040;

    private const int PerPointRow = 24, BaseRow = 25, JusticeText = 30030, HopeText = 30031, BraveText = 30032;

    [Bound] public Label m_LabelJustice = null!, m_LabelHope = null!, m_LabelBrave = null!;
    [Bound] public Label m_LabelsJusticeDes = null!, m_LabelsHopeDes = null!, m_LabelsBraveDes = null!;

    public TeamAttributeTotalView() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    [Op]
    public override void OnClose()
    {
        UIManager.Instance.ClosePanel(PATH);
        DispatchMethod.dispatchEvent(ArmyEvents.REMOVE_BATTLEQUEUE_CHILD_VIEW, PATH);
    }

    protected override void OnInit()
    {
        var totals = BattleQueueVo.Instance.GetTeamAttributesValue();
        Show(0, m_LabelJustice, m_LabelsJusticeDes, JusticeText);
        Show(1, m_LabelHope, m_LabelsHopeDes, HopeText);
        Show(2, m_LabelBrave, m_LabelsBraveDes, BraveText);

        void Show(int part, Label total, Label gives, int givesText)
        {
            var config = ConfigManager.Instance;
            var bonus = (config.GetConfigureNode(BaseRow)?.teamPropertyMinDamage ?? 0)
                + (config.GetConfigureNode(PerPointRow)?.teamPropertyDamage ?? 0) * totals[part];
            total.Text = $"{this.GetText(VirtuesText, part)} {totals[part]}";
            gives.Text = this.GetText(givesText, 0, $"[11614F] {bonus:0.#}% [-]");
        }
    }
}
