namespace Lantern.Game.Features.Army;

/// <summary>What the justice, hope and courage of the edited line-up give the army.</summary>
public class TeamAttributeTotalView : UIBaseView
{
    public const string PATH = "TeamAttributeTotalView@1";

    private const int PerPointRow = 24, BaseRow = 25, VirtuesText = 9040, FirstBonusText = 30030;

    [Bound] public List<Label> m_LabelTotals = [], m_LabelsDes = [];

    public TeamAttributeTotalView() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(PATH);

    protected override void OnInit()
    {
        var perPoint = ConfigManager.Instance.GetConfigureNode(PerPointRow)?.teamPropertyDamage ?? 0;
        var least = ConfigManager.Instance.GetConfigureNode(BaseRow)?.teamPropertyMinDamage ?? 0;
        foreach (var (part, total) in BattleQueueVo.Instance.GetTeamAttributesValue().Index())
        {
            m_LabelTotals[part].Text = $"{this.GetText(VirtuesText, part)} {total}";
            m_LabelsDes[part].Text = this.GetText(FirstBonusText + part, 0, $"[11614F] {least + perPoint * total:0.#}% [-]");
        }
    }
}
