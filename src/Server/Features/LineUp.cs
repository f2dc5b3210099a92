/*
 * Lists who fights for a player: a soldier, a partner and the player's own model, at stations 1 to
 * 3 and without stars.
 */
namespace Lantern.Server;

public enum FighterKind { Player, Partner, Soldier }

public sealed record Fighter(int UnitId, int Station, int Stars, FighterKind Kind);

/// <summary>Who fights for a player.</summary>
public sealed class LineUp(Realm realm) : Feature(realm)
{
    public List<Fighter> Fighters(Player player) =>
        [new(2001, 1, 0, FighterKind.Soldier), new(3011, 2, 0, FighterKind.Partner), new(World.ModelOf(player), 3, 0, FighterKind.Player)];

    public List<int> Passives(Player player) => [];
}
