/*
 * Holds a brightness that a flash sets to 1 and that then falls with game time, and writes it to
 * the node's alpha once a frame. Flashes come from SetShow while isShow is on, or from the frame
 * itself when isAutomatic is set.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>A light that flashes with the music and fades within half a second.</summary>
public class MusicShowBg : Component
{
    private const float FadesBy = 2;

    private static MusicShowBg? musicShowBg;

    public bool isShow = true, isAutomatic, isReandomColor;

    /// <summary>How bright a whole flash is.</summary>
    public float brightness = 1;

    private float showA;

    public static MusicShowBg? GetMusicShowBg => musicShowBg.Alive() ? musicShowBg : null;

    public void SetShow(bool flag) => isShow = flag;
    public void SetIsAutomatic(bool flag) => isAutomatic = flag;

    public void SetShow()
    {
        if (isShow) Flash();
    }

    protected override void OnFirst() => musicShowBg = this;

    protected override void OnFrame()
    {
        showA = Math.Max(0, showA - FadesBy * Now.GameStep);
        // The clamp above makes this exact test for zero work; an automatic light flashes again in
        // the frame it goes dark.
        if (showA == 0 && isAutomatic) Flash();
        Node.Alpha = showA * brightness;
    }

    private void Flash()
    {
        showA = 1;
        if (isReandomColor) Node.Get<Widget>()?.Color = new Color(Chance.Float(), Chance.Float(), Chance.Float());
    }
}
