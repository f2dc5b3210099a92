namespace Lantern.Game.Rhythm;

/// <summary>A ring that closes on its drum or pad exactly on each of the player's beats.</summary>
public class InputKeyButtonArea : Component
{
    private const float HaltsAt = 0.9f;

    [Bound] public Picture m_yellowRing = null!;

    /// <summary>In a tutorial, marks where the yellow ring will close, and lights up when it does.</summary>
    [Bound] public Picture? m_redRing;

    /// <summary>A tutorial's copy, which halts the music, and with it every ring, just before the beat.</summary>
    public bool m_isGuideClone;

    /// <summary>The ring's scale a whole beat before it closes.</summary>
    public float widest = 1.5f;

    private DrumPad? _pad;

    public void PlayRing()
    {
        PlayRedRing();
        PlayYellowRing();
    }

    public void PlayRedRing() => m_redRing?.Node.Shown = true;

    public void PlayYellowRing() => m_yellowRing.Node.Shown = true;

    public void HideYellowRing() => m_yellowRing.Node.Shown = false;

    public float GetYellowRingScale() => m_yellowRing.Node.Scale.X;

    /// <summary>How far the ring has closed, from 0 to 1.</summary>
    public float GetPercent() => Beat.Phase;

    /// <summary>Whether a tutorial accepts a tap now.</summary>
    public bool CheckGoodsOrder() => GetPercent() is <= 0.4f or >= 0.5f;

    public void SetGuideButton() => m_isGuideClone = true;

    public void StopAllRing()
    {
        if (GetPercent() < HaltsAt) return;
        m_isGuideClone = false;
        KesuSound.getInstance?.pauseBgMusic();
    }

    public void PlayAllRing(object? _) => KesuSound.getInstance?.resumeBgMusic();

    protected override void OnMade()
    {
        _pad = Node.Get<DrumPad>();
        DispatchMethod.registerEvent(RhythmEvents.HAVE_CLICK_KEY_BUTTON, PlayAllRing);
    }

    protected override void OnGone() => DispatchMethod.removeEvent(RhythmEvents.HAVE_CLICK_KEY_BUTTON, PlayAllRing);

    protected override void OnFrame()
    {
        if (m_isGuideClone) StopAllRing();
        var closed = GetPercent();
        m_redRing?.Alpha = float.Lerp(0.3f, 1, closed);
        m_yellowRing.Node.Scale = new Vector3(float.Lerp(widest, 1, closed));
        m_yellowRing.Alpha = Beat.IsPlaying && Beat.IsPlayers(1 - closed) && _pad?.IsReady != false ? Math.Min(1, closed * 2) : 0;
    }
}
