namespace Lantern.Game.Ui;

/// <summary>Knows whether it is the item whose index was last announced.</summary>
public class ToggleItem : UIBasePanel
{
    public int m_index;
    public bool isState;

    protected override void RegistEvent() => DispatchMethod.registerEvent(UiEvents.ToggleItemEvent, OnChosen);
    protected override void RemoveEvent() => DispatchMethod.removeEvent(UiEvents.ToggleItemEvent, OnChosen);

    private void OnChosen(object? index) => isState = Convert.ToInt32(index) == m_index;
}
