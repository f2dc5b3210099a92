namespace Lantern.Game.Features.Competition;

/// <summary>One rival on the ladder. A tap asks for that player's card.</summary>
public class ExpeditionItem : Component
{
    [Bound] public Picture head = null!;
    [Bound] public Label playerName = null!, level = null!, place = null!, power = null!;

    public ExpeditionItemInfo m_info = new();

    public void SetInit(ExpeditionItemInfo info)
    {
        (m_info, head.Name, playerName.Text) = (info, Contenders.Portrait(info.icon), Contenders.Name(info.name));
        (level.Text, place.Text, power.Text) = (Contenders.Level(info.level), $"NO.{info.rank}", CommonFunction.ChangeNumber(info.power));
    }

    [Op] public void OnClick() => DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_BaseInfo, m_info.ownerID);
}
