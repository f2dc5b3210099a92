namespace Lantern.Game.Features.Equipment;

/// <summary>The base of the preset screen's parts, each of which shows one feature's share of the live build.</summary>
public abstract class IBuildConfigPart : Component
{
    [Bound] public Node nodeLocked = null!, nodeUnlocked = null!;

    public Vector2 size => Node.Get<Picture>() is { } board ? new Vector2(board.Width, board.Height) : default;

    protected abstract ModuleType Feature { get; }

    public virtual bool IsModuleLocked => LockFunction.Instance.IsLock(Feature);

    /// <summary>The events after which it is drawn anew.</summary>
    protected virtual IEnumerable<string> Changes => [];

    public void Refresh()
    {
        (nodeLocked.Shown, nodeUnlocked.Shown) = (IsModuleLocked, !IsModuleLocked);
        if (nodeUnlocked.Shown) RefreshContent();
    }

    protected static void ClosePresets() => UIManager.Instance.ClosePanel(UIConfig.BuildConfigPanel);

    protected abstract void RefreshContent();

    protected override void OnMade()
    {
        foreach (var change in Changes) DispatchMethod.registerEvent(change, OnChange);
    }

    private void OnChange(object? _) => Refresh();
}
