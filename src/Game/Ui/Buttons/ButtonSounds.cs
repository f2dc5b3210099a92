namespace Lantern.Game.Ui;

/// <summary>Plays the click of every button and switch that has no sound of its own. Drums and pads are not buttons.</summary>
public class ButtonSounds : Component
{
    protected override void OnShown() => Pointer.Clicked.Add(Sound);

    protected override void OnHidden() => Pointer.Clicked.Remove(Sound);

    private static void Sound(Node node)
    {
        if (node.Get<PlayMusic>() == null && ClipOf(node) is { } clip) AudioManager.Instance.PlaySound(AudioType.Sound_UI, clip);
    }

    private static string? ClipOf(Node node)
    {
        if (node.Get<Toggle>() is { Enabled: true } toggle) return toggle.Group > 0 ? "sound_click3" : "tab";
        if (node.Get<Button>() is not { Enabled: true }) return null;
        return node.Components.Any(part => part is Shortcut { Key: "Escape" }) ? "Back" : "OnClick";
    }
}
