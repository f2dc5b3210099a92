namespace Lantern.Game.Ui;

// A screen opens anew when its template was saved, and when the player has chosen another language.
public partial class UIManager
{
    /// <summary>From now on, saving a template reopens all screens that were made from it or hold a copy, with their data.</summary>
    public void FollowSavedTemplates()
    {
        Content.Watch();
        Content.Changed.Add(Reopen);
    }

    /// <summary>Opens all screens anew, in the language that has just been chosen.</summary>
    public void ReopenAll() => Reopen("", static _ => true);

    private void Reopen(string saved) => Reopen(saved, node =>
        node.Name.EndsWith(Node.CloneMark, StringComparison.Ordinal) && Content.MadeFrom(node.Name[..^Node.CloneMark.Length], saved));

    private void Reopen(string saved, Func<Node, bool> isStale)
    {
        foreach (var panel in mAllPanel.Union(_panels.Values).ToArray())
        {
            if (!panel.Alive() || panel.IsClosing || !panel.Node.Walk().Any(isStale)) continue;
            var id = _panels.FirstOrDefault(pair => pair.Value == panel).Key;
            if (id == null && panel.Remake == null)
            {
                Log.Write(Log.Warning, $"{panel.Node.Name} shows what is new ({saved}) when it opens next.");
                continue;
            }
            var data = panel._data;
            panel.Node.DestroyNow();
            if (id != null) OpenPanel(id, data);
            else panel.Remake!();
        }
    }
}
