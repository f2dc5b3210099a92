namespace Lantern.Game.Features.MainCity;

/// <summary>Tells the tutorial that the player has seen a scroll bar of the main screen, and has moved it when asked to.</summary>
public class MainViewGuide : Component
{
    private const int BarSeenSlot = 5, MoveAskedSlot = 11;

    [Bound] public Slider? m_ScrollViewBar;

    /// <summary>A step of the tutorial moves the bar to a place from 0 to 1.</summary>
    public void _update(object? place)
    {
        if (place is float value and >= 0) m_ScrollViewBar?.Value = value;
    }

    protected override void OnShown() => DispatchMethod.registerEvent(StoryEvents.SetScroolBar, _update);

    protected override void OnHidden() => DispatchMethod.removeEvent(StoryEvents.SetScroolBar, _update);

    protected override void OnFrame()
    {
        if (m_ScrollViewBar == null) return;
        if (GuideIds.getGuideIDs(0) >= 0) Change(BarSeenSlot, from: 0, to: 1);
        if (m_ScrollViewBar.Value != 0) Change(MoveAskedSlot, from: 1, to: 0);
    }

    private static void Change(int slot, int from, int to)
    {
        if (GlobalGuideIds.Get(slot) == from) GlobalGuideIds.Set(slot, to);
    }
}
