/*
 * Takes requests to show blood numbers on a role; Instance is null, so callers must check it
 * before play.
 */
namespace Lantern.Game.Pending;

public partial class UIBloodNumPlayControl
{
    public static UIBloodNumPlayControl? Instance => null;
    public void play(bool isDazhao, int damageType, float value, int specialType, Role target) { }
}
