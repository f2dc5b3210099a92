namespace Lantern.Game.Ui;

/// <summary>On the root of all screens: takes Escape to the one in front.</summary>
public class EscapeKey : Component
{
    protected override void OnShown() => Keys.Unanswered.Add(OnKey);

    protected override void OnHidden() => Keys.Unanswered.Remove(OnKey);

    private static void OnKey(string key)
    {
        if (key.Equals("Escape", StringComparison.OrdinalIgnoreCase)) UIManager.Instance.Escape();
    }
}
