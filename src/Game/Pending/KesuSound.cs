/*
 * Offers music and sound controls behind an instance that is null, so callers need a null check
 * before each use; playback time reads as zero and the other calls do nothing.
 */
namespace Lantern.Game.Pending;

public partial class KesuSound
{
    public static KesuSound? getInstance => null;
    public void pauseBgMusic(int poolIdx) { }
    public void resumeBgMusic(int poolIdx) { }
    public float getPlayBGTime(bool isFlush) => 0;
    public void setPlayBGScale(float scale) { }
    public void pitchBgMusic() { }
    public void PlaySound(Clip clip, Node? owner, bool loop, float volume, float delay) { }
}
