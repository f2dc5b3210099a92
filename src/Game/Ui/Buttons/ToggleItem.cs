namespace Lantern.Game.Ui;

/// <summary>Knows whether its index is the one that was last chosen.</summary>
public class ToggleItem : UIBasePanel
{
    public int m_index;
    public bool isState;

    protected override void RegistEvent() => Listen(UiEvents.ToggleItemEvent, OnChosen);
    private void OnChosen(object? index) => isState = Convert.ToInt32(index) == m_index;
}
