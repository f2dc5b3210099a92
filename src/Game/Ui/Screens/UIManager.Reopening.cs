namespace Lantern.Game.Ui;

// For those who work on the screens: a saved template shows at once.
public partial class UIManager
{
    /// <summary>
    /// From now on each open screen that was made from a saved template, or holds a copy of it, opens anew with its data.
    /// </summary>
    public void FollowSavedTemplates()
    {
        Content.Watch();
        Content.Changed.Add(Reopen);
    }

    private void Reopen(string saved)
    {
        bool IsStale(Node node) =>
            node.Name.EndsWith(Node.CloneMark, StringComparison.Ordinal) && Content.MadeFrom(node.Name[..^Node.CloneMark.Length], saved);

        foreach (var panel in mAllPanel.Union(_panels.Values).ToArray())
        {
            if (!panel.Alive() || panel.IsClosing || !panel.Node.Walk().Any(IsStale)) continue;
            var id = _panels.FirstOrDefault(pair => pair.Value == panel).Key;
            if (id == null && panel.Remake == null)
            {
                Log.Write(Log.Warning, $"{panel.Node.Name} shows the saved {saved} when it opens next.");
                continue;
            }
            var data = panel._data;
            panel.Node.DestroyNow();
            if (id != null) OpenPanel(id, data);
            else panel.Remake!();
        }
    }
}
