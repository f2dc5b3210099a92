using System.Numerics;

namespace Lantern.Server;

/// <summary>Nobody, the grey cat. Once she has seen the home, she follows the player through the cities.</summary>
public sealed class Pets(Realm realm) : Feature(realm)
{
    private const float StepsBehind = 95;

    public override void OnEnterMap(Player player) => Follow(player);

    public override void OnHeartbeat(Player player) => Follow(player);

    // The map takes its units away when the player leaves.
    public override void OnLeaveMap(Player player) => player.Memory<Leash>().Cat = null;

    private static void Follow(Player player)
    {
        var leash = player.Memory<Leash>();
        if (leash.Cat != null || !player.Map.IsCity || player.State<CompanionState>().CountedTo == 0) return;
        leash.Cat = player.Spawn(UnitKind.Pet, player.Profile.PlaceOn(player.Map) - new Vector3(StepsBehind, 0, 0));
        (leash.Cat["ROLE_NAME"], leash.Cat["PET_MASTER"]) = ("没谁", (long)player.Id);
    }

    private sealed class Leash
    {
        public Unit? Cat { get; set; }
    }
}
