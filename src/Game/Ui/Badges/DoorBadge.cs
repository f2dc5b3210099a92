namespace Lantern.Game.Ui;

/// <summary>
/// The badge of a door. What waits to be taken keeps it lit; advice, such as a better coat or the next level of a partner, goes out
/// when the door is tapped, and comes back with the next thing of its kind.
/// </summary>
public class DoorBadge : RedPointItem
{
    // The city is made anew after each fight.
    [Lasts(One.Login)] private static readonly HashSet<RedPointType> _seen = [];

    private bool IsAdvice => id is RedPointType.BagEntry or RedPointType.CharacterEntry or RedPointType.PartnerListEntry
        or RedPointType.PickCardEntry or RedPointType.HomeEntry or RedPointType.FoldedRewardsEntry;

    protected override void OnMade()
    {
        base.OnMade();
        foreach (var door in Node.Parent!.Below<Button>(hidden: true)) door.Clicks.Add(OnTapped);
    }

    protected override int Ask(RedPointManager manager)
    {
        var answer = base.Ask(manager);
        if (answer == 0) _seen.Remove(id);
        return _seen.Contains(id) ? 0 : answer;
    }

    private void OnTapped(Node _)
    {
        if (IsAdvice && redPoint != 0) _seen.Add(id);
        UpdateSelf();
    }
}
