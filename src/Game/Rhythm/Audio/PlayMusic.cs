namespace Lantern.Game.Rhythm;

/// <summary>Gives a button its sound, or a screen the sound of its opening.</summary>
public class PlayMusic : Component
{
    public UISoundType m_sound = UISoundType.OnClick;

    /// <summary>Sounds <see cref="Delay"/> game seconds after it is made, instead of on a click.</summary>
    public bool OnCreation;

    public float Delay;

    [Op]
    public void OnClick()
    {
        if (!OnCreation) Sound();
    }

    protected override void OnMade()
    {
        if (OnCreation) Later(Sound, Delay);
    }

    private void Sound()
    {
        if (m_sound != UISoundType.Default) DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI_Imm, m_sound);
    }
}
