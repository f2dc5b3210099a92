namespace Lantern.Game.BattleUi;

/// <summary>One volume of the pause menu: a slider and a button that mutes it.</summary>
public class VolumeSetting : Component
{
    [Bound] public Slider slider = null!;
    [Bound] public Picture sign = null!;

    /// <summary>The keys of the volume and of the flag that says it is not 0.</summary>
    public string valueKey = "", flagKey = "";

    [Op]
    public void OnChanged()
    {
        Volumes.Set(valueKey, flagKey, slider.Value);
        sign.Name = slider.Value != 0 ? "glyph_sound" : "glyph_mute";
    }

    [Op] public void OnMute() => slider.Value = slider.Value == 0 ? 1 : 0;

    protected override void OnFirst()
    {
        slider.Value = LocalDateManager.GetFloat(valueKey, 1);
        OnChanged();
    }
}
