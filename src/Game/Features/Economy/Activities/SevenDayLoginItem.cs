namespace Lantern.Game.Features.Economy;

/// <summary>The card of one of the seven days.</summary>
public class SevenDayLoginItem : Component
{
    [Bound] public Label labelDay = null!, labelDesc = null!;
    [Bound] public Node nodeHasReceived = null!, nodeCanReceive = null!, nodeWaitReceive = null!;
    [Bound] public Picture card = null!;
    [Bound] public Grid gridReward = null!;

    private ActityItemInfo? _day;

    public void Init(ActityItemInfo day)
    {
        _day = day;
        (labelDay.Text, labelDesc.Text) = ($"{day.index + 1}", this.GetText(CommonFunction.ConvertInt(day.subtitle)));
        RewardList.Show(gridReward, day.rewards);
        nodeCanReceive.Shown = day.rewardState == ActivityRewardState.CanReceive;
        nodeHasReceived.Shown = day.rewardState == ActivityRewardState.HasReceived;
        nodeWaitReceive.Shown = !nodeCanReceive.Shown && !nodeHasReceived.Shown;
        card.Name = nodeCanReceive.Shown ? "card_selected" : nodeHasReceived.Shown ? "card_off" : "card";
    }

    [Op]
    public void OnClickLoginItem()
    {
        if (_day is { rewardState: ActivityRewardState.CanReceive })
            DispatchMethod.dispatchEvent(EconomyEvents.CS_Type_Reward, new List<int> { (int)_day.activityType, _day.index + 1 });
    }
}
