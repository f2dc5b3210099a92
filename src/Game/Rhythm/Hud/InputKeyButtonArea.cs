namespace Lantern.Game.Rhythm;

/// <summary>A ring that closes on its drum or pad exactly on each of the player's beats.</summary>
public class InputKeyButtonArea : Component
{
    [Bound] public Picture m_yellowRing = null!;

    /// <summary>The ring's scale a whole beat before it closes.</summary>
    public float widest = 1.5f;

    private DrumPad? _pad;

    public void PlayYellowRing() => m_yellowRing.Node.Shown = true;

    public void HideYellowRing() => m_yellowRing.Node.Shown = false;

    /// <summary>How far the ring has closed, from 0 to 1.</summary>
    public float GetPercent() => Beat.Phase;

    protected override void OnMade() => _pad = Node.Get<DrumPad>();

    protected override void OnFrame()
    {
        var closed = GetPercent();
        m_yellowRing.Node.Scale = new Vector3(float.Lerp(widest, 1, closed));
        m_yellowRing.Alpha = Beat.IsPlaying && Beat.IsPlayers(1 - closed) && _pad?.IsReady != false ? Math.Min(1, closed * 2) : 0;
    }
}
