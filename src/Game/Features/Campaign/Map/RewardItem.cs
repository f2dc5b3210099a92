namespace Lantern.Game.Features.Campaign;

/// <summary>A strip that shows its goods one after another, then reports that it is done.</summary>
public class RewardItem : Component
{
    private const float Interval = 0.1f;

    [Bound] public Grid m_grid = null!;
    public Action? OnCallBack;

    public void InitRewards(List<ItemInfo> rewards) => Run(Reveal(rewards));

    private IEnumerator<Rest> Reveal(List<ItemInfo> rewards)
    {
        foreach (var reward in rewards)
        {
            ItemIcon.Create(m_grid.Node).Init(reward);
            m_grid.LayOut();
            yield return Rest.Seconds(Interval);
        }
        yield return Rest.Frame;
        OnCallBack?.Invoke();
        DispatchMethod.dispatchEvent(CampaignEvents.UI_SWEEP_ICON_END);
    }
}
