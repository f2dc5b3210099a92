namespace Lantern.Game.Rhythm;

/// <summary>Drives a single hint outside the HUD, with the music silenced, until its command has been drummed.</summary>
public class BattleSingleSkillComboControl : Component
{
    private const float LingerSeconds = 2.5f;

    /// <summary>The drum that the next voice is compared with.</summary>
    public int m_Index;

    public BattleSingleSkillCombo combo => Node.Get<BattleSingleSkillCombo>()!;

    public void ResetPianoShine(object? taps) => combo.ShowEffects((taps as List<string>)?.Count ?? 0);

    protected override void OnShown()
    {
        m_Index = 0;
        DispatchMethod.registerEvent(RhythmEvents.AudioMatch, OnVoice);
        DispatchMethod.registerEvent(RhythmEvents.UI_SUCCESS_PIANO_END, OnSuccess);
        KesuSound.getInstance?.IsHushed = true;
    }

    protected override void OnHidden()
    {
        DispatchMethod.removeEvent(RhythmEvents.AudioMatch, OnVoice);
        DispatchMethod.removeEvent(RhythmEvents.UI_SUCCESS_PIANO_END, OnSuccess);
        KesuSound.getInstance?.IsHushed = false;
    }

    // 0 is the voice of Tiko, anything else that of Zum.
    private void OnVoice(object? drum)
    {
        if (m_Index < combo.m_Spritelist.Count) combo.Light(m_Index, combo.IsTiko(m_Index) == (CommonTool.ToInt32(drum) == 0));
        m_Index++;
    }

    private void OnSuccess(object? _)
    {
        combo.ShowSuccessEffect();
        Later(() =>
        {
            combo.ClearAllEffects();
            Node.Shown = false;
        }, LingerSeconds);
    }
}
