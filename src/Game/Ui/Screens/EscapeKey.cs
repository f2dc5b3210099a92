namespace Lantern.Game.Ui;

/// <summary>On the root of all screens: passes Escape on to the screen in front.</summary>
public class EscapeKey : Component
{
    protected override void OnShown() => Keys.Unanswered.Add(OnKey);

    protected override void OnHidden() => Keys.Unanswered.Remove(OnKey);

    private static void OnKey(string key)
    {
        if (key.Equals("Escape", StringComparison.OrdinalIgnoreCase)) UIManager.Instance.Escape();
    }
}
