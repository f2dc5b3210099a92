namespace Lantern.Game.Features.Study;

/// <summary>Helpers for texts and rows, shared by the study's screens.</summary>
public static class StudyWidgets
{
    /// <summary>The player hears no voices, and is therefore shown as text what others listen to.</summary>
    public static bool IsDeaf => Volumes.Dialog == 0 || !Speaker.IsHeard;

    /// <summary>Shows the underlined parts of a study text in red, and its breaks as new lines.</summary>
    public static string Marked(string text) => text.Replace("<u>", "[B3232B]").Replace("<u/>", "[-]").Replace("<br/>", "\n");

    public static T AddRow<T>(this Node parent, string template) where T : class
    {
        var row = ResourcesManager.Load(template)!;
        row.Put(parent);
        return row.Get<T>()!;
    }

    public static void clearAllChild(this Node parent)
    {
        foreach (var row in parent.Children) row.Destroy();
    }
}
