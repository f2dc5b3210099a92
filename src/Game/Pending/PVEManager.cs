/*
 * Keeps one manager, made at the first read of Instance and shared by later reads; its screen
 * module stays null until assigned.
 */
namespace Lantern.Game.Pending;

public partial class PVEManager : Component
{
    public static PVEManager Instance => field ??= new();
    public PVEScreenModule? pveScreenModule;
    public bool newMode;
}
