namespace Lantern.Game.Story;

/// <summary>Holds the end of a step that waits for the button that enters a level.</summary>
public static class StaticGuideDestory
{
    [Lasts(One.Login)] public static Action? m_OnClickTarget;

    public static void Static_OnClick()
    {
        var waiting = m_OnClickTarget;
        m_OnClickTarget = null;
        waiting?.Invoke();
    }
}
