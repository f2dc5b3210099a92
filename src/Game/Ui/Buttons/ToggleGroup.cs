namespace Lantern.Game.Ui;

/// <summary>Treats all toggles below its node as one choice and reports the place of the one the player chose.</summary>
public class ToggleGroup : Component
{
    private List<Toggle> _toggles = [];
    private int _selectIndex;

    public event Action<int>? SelectChangedEvent;

    /// <summary>Switches to a toggle without raising the event.</summary>
    public void SetSelected(int index)
    {
        _selectIndex = index;
        foreach (var (place, toggle) in _toggles.Index()) toggle.Value = place == index;
    }

    public int GetToggleIndex(Toggle toggle) => _toggles.IndexOf(toggle);

    protected override void OnMade()
    {
        _toggles = Node.Below<Toggle>(hidden: true);
        foreach (var toggle in _toggles) toggle.Changed.Add(OnToggleChanged);
    }

    private void OnToggleChanged(Toggle toggle)
    {
        var index = GetToggleIndex(toggle);
        if (!toggle.Value || index == _selectIndex) return;
        SetSelected(index);
        SelectChangedEvent?.Invoke(index);
    }
}
