namespace Lantern.Game.Features.Competition;

/// <summary>Chooses how the army fights when others challenge it.</summary>
public class DefensiveStrategyView : UIBaseView
{
    public const string Template = "DefensiveStrategyView@1";

    [Bound] public Grid choices = null!;
    [Bound] public Label description = null!;

    private const int NotYetText = 30037;

    /// <summary>The picture of a strategy that cannot be used yet.</summary>
    private const string Closed = "icon_full";

    public int m_IconID;

    /// <summary>The picture of the chosen one.</summary>
    private string m_IconManger = "";

    public void Select(ExpeditionPlayerDENode row)
    {
        (m_IconID, m_IconManger, description.Text) = (row.id, row.icon, this.GetText(row.descriptionID));
        foreach (var item in choices.Node.Below<DefensiveStrategyItem>()) item.m_IconTriangle.Shown = item.Row == row;
    }

    [Op]
    public void OnUse()
    {
        if (m_IconManger == Closed)
        {
            this.CreateTipsText(NotYetText);
            return;
        }
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_ChangeRoleAI, m_IconID);
        OnClose();
    }

    public override void OnClose() => DispatchMethod.dispatchEvent(CompetitionEvents.REMOVE_EXPEDITION_TACTICS);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EconomyView;

    protected override void OnInit()
    {
        var list = ConfigManager.Instance.GetExpeditionPlaeyrDENode()[0];
        Contenders.Fill<DefensiveStrategyItem, ExpeditionPlayerDENode>(
            choices, "DefensiveStrategyItem@01", list, (item, row) => item.SetInit(row));
        Select(list.Find(row => row.id == RoleManager.Instance.GetAttrValue("PLAYER_AI_ID")) ?? list[0]);
    }
}
