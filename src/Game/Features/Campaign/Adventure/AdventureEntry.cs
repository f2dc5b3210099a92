namespace Lantern.Game.Features.Campaign;

/// <summary>The chest in the city, which shows how long it has been filling.</summary>
public class AdventureEntry : Component
{
    private const float Period = 1;

    [Bound] public Picture nodeAdventureStage = null!;

    [Op] public void OnClickAdventure2() => DispatchMethod.dispatchEvent(CampaignEvents.CS_ADVENTURE_SETTLEMENT);

    protected override void OnMade() => Later(RefreshAdventureState, 0, Period);

    private void RefreshAdventureState() => nodeAdventureStage.Name = AdventureView.Chest;
}
