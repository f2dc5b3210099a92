namespace Lantern.Game.Features.Competition;

/// <summary>A reward on the score bar. If it is due, a tap claims all that are; otherwise a tap describes it.</summary>
public class IntegralRewardItem : Component
{
    [Bound] public ItemIcon icon = null!;
    [Bound] public Node m_Received = null!, m_GoodFrame = null!;
    [Bound] public Label m_IntegralLabel = null!;

    public void InitItem(IntegralInfo info)
    {
        icon.Init(info.itemInfo);
        m_IntegralLabel.Text = $"{info.integral}";
        (m_Received.Shown, m_GoodFrame.Shown) = (info.state == ReceiveState.Received, info.state == ReceiveState.CanReceive);
    }

    [Op] public void OnClaim() => DispatchMethod.dispatchEvent(CompetitionEvents.CS_GET_TRIAL_REWARD);
}
