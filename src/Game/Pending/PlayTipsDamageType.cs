/*
 * Numbers damage kinds by position, from none at 0 to recover at 8, so reordering changes their
 * integer values.
 */
namespace Lantern.Game.Pending;

public enum PlayTipsDamageType { none, phyDamage, firDamage, iceDamage, ligDamage, darDamage, chaosDamage, pureDamage, recover }
