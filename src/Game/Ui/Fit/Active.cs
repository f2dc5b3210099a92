namespace Lantern.Game.Ui;

/// <summary>Shows or hides several nodes at once.</summary>
public static class Active
{
    public static void AllSetActive(bool active, params Node?[] nodes)
    {
        foreach (var node in nodes) node?.Shown = active;
    }
}
