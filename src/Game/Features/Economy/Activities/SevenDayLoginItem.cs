namespace Lantern.Game.Features.Economy;

/// <summary>The card of one of the seven days, or of a step of another fair.</summary>
public class SevenDayLoginItem : Component
{
    private const float Large = 1.4f, Margin = 16;

    [Bound] public Label labelDay = null!, labelDesc = null!, labelWait = null!;
    [Bound] public Node nodeHasReceived = null!, nodeCanReceive = null!, nodeWaitReceive = null!;
    [Bound] public Picture card = null!, shine = null!;
    [Bound] public Grid gridReward = null!;

    private ActityItemInfo? _day;

    /// <summary>Sets the card's width. A large one also shows its gift larger and lit.</summary>
    public void Widen(float width, bool isLarge)
    {
        (card.Width, labelDesc.Width, shine.Node.Shown) = (width, width - Margin, isLarge);
        gridReward.Node.Scale = new Vector3(isLarge ? Large : 1);
    }

    public void Init(ActityItemInfo day)
    {
        _day = day;
        (labelDay.Text, labelDesc.Text) =
            ($"{day.index + 1}", int.TryParse(day.subtitle, out var text) ? this.GetText(text, 0, day.condition) : day.subtitle);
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
        if (_day is { rewardState: ActivityRewardState.Wait, timer: var left })
            labelWait.Text = CommonFunction.IntChooseTime2(Math.Max(left, 0));
    }

    [Op]
    public void OnClickLoginItem()
    {
        if (_day is { rewardState: ActivityRewardState.CanReceive })
            DispatchMethod.dispatchEvent(EconomyEvents.CS_Type_Reward, new List<int> { (int)_day.activityType, _day.index + 1 });
    }
}
