/*
 * Builds a new manager at each getInstance read, so nothing kept on one reaches the next.
 */
namespace Lantern.Game.Pending;

public partial class FightManager
{
    public static FightManager getInstance => new();
    public Fight? getFight(int levelId) => null;
}
