namespace Lantern.Game.Features.Economy;

/// <summary>The card of one of the seven days, or of a step of another fair.</summary>
public class SevenDayLoginItem : Component
{
    [Bound] public Label labelDay = null!, labelDesc = null!, labelWait = null!;
    [Bound] public Node nodeHasReceived = null!, nodeCanReceive = null!, nodeWaitReceive = null!;
    [Bound] public Picture card = null!;
    [Bound] public Grid gridReward = null!;

    private ActityItemInfo? _day;

    public void Init(ActityItemInfo day)
    {
        _day = day;
        (labelDay.Text, labelDesc.Text) = ($"{day.index + 1}", int.TryParse(day.subtitle, out var text) ? this.GetText(text, 0, day.condition) : day.subtitle);
        RewardList.Show(gridReward, day.rewards, template: SevenDayRewardItem.Template);
        foreach (var reward in gridReward.Node.Below<SevenDayRewardItem>(hidden: true))
            reward.nodeReceived.Shown = day.rewardState == ActivityRewardState.HasReceived;
        nodeCanReceive.Shown = day.rewardState == ActivityRewardState.CanReceive;
        nodeHasReceived.Shown = day.rewardState == ActivityRewardState.HasReceived;
        labelWait.Node.Shown = day.rewardState == ActivityRewardState.Wait;
        nodeWaitReceive.Shown = day.rewardState == ActivityRewardState.CannotReceive;
        card.Name = nodeCanReceive.Shown ? "card_selected" : nodeHasReceived.Shown ? "card_off" : "card";
    }

    protected override void OnFrame()
    {
        if (_day is { rewardState: ActivityRewardState.Wait, timer: var left }) labelWait.Text = $"{Math.Max(left, 0) / 60:00}:{Math.Max(left, 0) % 60:00}";
    }

    [Op]
    public void OnClickLoginItem()
    {
        if (_day is { rewardState: ActivityRewardState.CanReceive })
            DispatchMethod.dispatchEvent(EconomyEvents.CS_Type_Reward, new List<int> { (int)_day.activityType, _day.index + 1 });
    }
}
