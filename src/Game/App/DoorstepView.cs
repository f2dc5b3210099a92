namespace Lantern.Game.App;

/// <summary>The page shown when the game cannot start: it says why, and offers to try again.</summary>
public class DoorstepView : Component
{
    public const string Template = "DoorstepView";

    [Bound] public Label m_text = null!;
    [Bound] public Node m_retry = null!, m_quit = null!;

    private Action? _retry;

    /// <param name="retry">Null when only a restart of the program can help.</param>
    public static void Open(string chinese, string english, Action? retry)
    {
        UIManager.MakeRoot();
        DisplayLanguage.Restore();
        var page = Content.Make(Template, UIManager.Instance.UIRoot)!.Get<DoorstepView>()!;

        // A new player, whose language is not known yet, may not read Chinese, so the Chinese text is followed by the English one.
        page.m_text.Text = DisplayLanguage.Pick($"{chinese}\n{english}", english);
        (page._retry, page.m_retry.Shown) = (retry, retry != null);
        if (retry == null) page.m_quit.Position = page.m_quit.Position with { X = 0 };
    }

    [Op]
    public void OnRetry()
    {
        Node.Destroy();
        _retry?.Invoke();
    }

    [Op] public void OnQuit() => Device.Quit();
}
