using Lantern.Server;

namespace Lantern.Game.Tests;

// Follows the dots on the city's doors.
public sealed partial class Month
{
    private const int MostPages = 90, FirstParcelFair = 3, ParcelsFair = 6, FairSteps = 5;

    /// <summary>The doors with a dot: when the player comes in, and once all of them are visited and all rewards taken.</summary>
    private (List<string> Before, List<string> After) FollowDots()
    {
        if (!_habit.IsCurious) return ([], []);
        Play(1f);
        var before = Lit();
        foreach (var door in before) Visit(door);
        Claim();
        ClaimBehindDoors();
        OpenGifts();
        Draw();
        _mustLogIn = true;
        return (before.ConvertAll(door => door.Name), Lit().ConvertAll(door => door.Name));
    }

    private void ClaimBehindDoors()
    {
        foreach (var fair in new[] { FirstParcelFair, ParcelsFair })
            for (var step = 1; step <= FairSteps; step++) Ask("CS_Type_Reward", fair, step);
        if (Read(player => player.Locks.IsOpen(HomeDoor))) GoHome();
        if (Read(player => player.Locks.IsOpen(DiscoveryDoor))) Ask("CS_GetDiscoveryReward");
        if (Read(player => player.Locks.IsOpen(ExpeditionDoor))) Ask("CS_Request_GetReward");
        foreach (var floor in Read(player => player.Realm.Tables.Rows("trial_levels").Select(row => row.Id)
            .Where(floor => Trial.HasPassed(player, floor)).ToList()))
        {
            TrialManager.Instance.curTrailLevel = floor;
            DispatchMethod.dispatchEvent("CS_GET_TRIAL_REWARD");
            Settle();
        }
        Claim();
    }

    private static List<Node> Lit() =>
        [.. UIManager.Instance.UIRoot!.Below<CityEntry>(hidden: true).Where(door => door.IsOpen).Select(door => door.Node)
            .Where(door => door.Below<RedPointItem>(hidden: true) is [var badge, ..]
                && DoorBadge.IsLit(RedPointManager.Instance!, badge.id))];

    private void Visit(Node door)
    {
        if (!door.Active) Tap("openNavigation");
        Play(0.5f);
        Tap(door.Below<Button>()[0].Node);
        Play(1f);
        GoBackToTheCity();
    }

    private void GoBackToTheCity()
    {
        for (var pages = 0; pages < MostPages && !UIManager.Instance.isOnlyMainView; pages++)
        {
            Stage.Press("Escape");
            Play(0.5f);
        }
        Assert.True(UIManager.Instance.isOnlyMainView, "Escape does not lead back to the city.");
    }
}
