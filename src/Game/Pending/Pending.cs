/*
 * Declares a static class without members, which cannot be instantiated and holds no state.
 */
namespace Lantern.Game.Pending;

internal static class Pending;
