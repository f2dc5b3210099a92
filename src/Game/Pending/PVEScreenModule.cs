/*
 * Returns a new empty list at each call, so callers can loop without a null check, but additions
 * are not kept.
 */
namespace Lantern.Game.Pending;

public partial class PVEScreenModule
{
    public List<Role> GetScreenAllRole() => [];
    public List<Role> GetWeatherRole() => [];
    public void dispose() { }
}
