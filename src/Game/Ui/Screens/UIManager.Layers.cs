namespace Lantern.Game.Ui;

// The stack of open screens: registration, depths, and what is on top.
public partial class UIManager
{
    private const int DepthsPerScreen = 20;

    private List<UIBaseView> mAllPanel = [];

    public int getViewsCount => mAllPanel.Count;
    public bool IsNewInMainView => HasView(UIBaseType.MainView);
    public bool isOnlyMainView => IsInMainView(true);

    /// <summary>The topmost page, which may be one of the city's tabs. Popups and the loading page don't count.</summary>
    public UIBaseView? FrontPage => mAllPanel.FindLast(IsPage);

    public bool HasPage => FrontPage != null;

    /// <summary>A screen is closing, so one that opens now takes its place.</summary>
    public bool IsAnyClosing => mAllPanel.Exists(static open => open is { IsOverlay: false } && (!open.Alive() || open.IsClosing));

    /// <summary>A page is open over the city's bar, below which its tabs lie.</summary>
    public bool HasPageOverTabs => mAllPanel.Exists(open => open.StackRank > UIBaseType.MainView && IsPage(open));

    public bool isOnlyBattleUIView => inOnlyView(UIBaseType.ScreenModule, true);

    /// <summary>Puts a screen on top of those of its type and gives it the blocker that swallows stray touches.</summary>
    public void AddPanel(UIBaseView? panel)
    {
        // Screens destroyed in this frame leave now, with their entry among those opened by id.
        foreach (var gone in mAllPanel.Where(open => !open.Alive()).ToArray()) RemovePanel(gone);

        if (panel.Alive())
        {
            mAllPanel.Remove(panel);
            panel.StackRank = RankOf(panel);
            mAllPanel.Add(panel);
            if (panel.m_UIOperateType == UIOperateType.Default) AddBlocker(panel.Node);
        }
        OnUpdateLayers();
    }

    public void RemovePanel(UIBaseView panel)
    {
        var wasInFront = panel == mAllPanel.FindLast(RanksAsPage);
        mAllPanel.Remove(panel);
        ClosePanel(_panels.FirstOrDefault(pair => pair.Value == panel).Key ?? "");
        if (wasInFront) FrontPage?.OnInFront();
        if (_escapesNext && HasPage) Stage.Current.Press("Escape");
        _escapesNext = false;
    }

    public void UpdatePanel(UIBaseView? panel = null) => AddPanel(panel);

    /// <summary>The topmost screen of a type.</summary>
    // Called many times a frame, so it must not allocate.
    public UIBaseView? GetView(UIBaseType type)
    {
        for (var place = mAllPanel.Count - 1; place >= 0; place--)
            if (mAllPanel[place].m_UIBaseType == type && mAllPanel[place].Alive()) return mAllPanel[place];
        return null;
    }

    public bool HasView(UIBaseType type) => GetView(type) != null;
    public bool CheckViewHas(UIBaseType type) => HasView(type);
    public bool HasView(UIBaseView panel) => mAllPanel.Contains(panel);

    /// <summary>The screen is open and, with <paramref name="isOnlyView"/>, only overlays lie above it.</summary>
    public bool inOnlyView(UIBaseType uibaseType, bool isOnlyView)
    {
        if (GetView(uibaseType) is not { } panel) return false;
        if (!isOnlyView) return true;
        var top = mAllPanel.Count - 1;
        while (isIgnoreUI(top)) top--;
        return mAllPanel.IndexOf(panel) >= Math.Max(top, 0);
    }

    // The city's bar stays above the full screens it opens, so the screens below it count too.
    public bool IsInMainView(bool isOnlyMainView) => inOnlyView(UIBaseType.MainView, isOnlyMainView)
        && !(isOnlyMainView && IsCityCoveredBelow(mAllPanel.IndexOf(GetView(UIBaseType.MainView)!)));

    /// <summary>The screen would be the topmost, were it not for the tutorial's view.</summary>
    public bool IsTopBelowGuide(UIBaseType type) => GetView(type) is { } screen && IsTopBelowGuide(screen);

    public bool IsTopBelowGuide(UIBaseView screen)
    {
        var place = mAllPanel.IndexOf(screen);
        for (var other = place + 1; other < mAllPanel.Count; other++)
            if (!isIgnoreUI(other) && mAllPanel[other] is not GuideOverlay) return false;
        return screen.m_UIBaseType != UIBaseType.MainView || !IsCityCoveredBelow(place);
    }

    public bool CheckViewTweenEnd(UIBaseType type, bool isOnlyView) => GetView(type) is { isPlayTweenEnd: true } panel
        && panel.Node.Scale == Vector3.One
        && (type == UIBaseType.MainView ? IsInMainView(isOnlyView) : inOnlyView(type, isOnlyView));

    /// <summary>The screen at this place of the stack does not count as covering those below.</summary>
    public bool isIgnoreUI(int maxIndex) => mAllPanel.ElementAtOrDefault(maxIndex) is { IsOverlay: true };

    /// <summary>The screen at this place of the stack hides the city.</summary>
    public bool isNotMainUI(int maxIndex) => mAllPanel.ElementAtOrDefault(maxIndex) is { CoversTheCity: true };

    public int getlastDepth(UIBaseType type, bool ascending = true) => Extreme(type, ascending, panel => panel.Depth);

    public int getlastRenderQueue(UIBaseType type, bool ascending = true) =>
        Extreme(type, ascending, panel => ascending ? panel.LastQueue : panel.FirstQueue);

    /// <summary>The widget of a screen that is drawn last, or first.</summary>
    public Drawn? getlastRender(UIBaseType type, bool ascending = true)
    {
        var widgets = GetView(type)?.Node.Below<Widget>() ?? [];
        return ascending ? widgets.MaxBy(widget => widget.Queue) : widgets.MinBy(widget => widget.Queue);
    }

    public void setLastDepth(UIBaseType type, int que)
    {
        foreach (var panel in PanelsOf(type)) panel.Depth += que;
    }

    /// <summary>Above all panels of the topmost screen of a type, and below those of the screens over it; 0 if none is open.</summary>
    public int DepthOver(UIBaseType type) => GetView(type)?.Node.Get<Panel>() is { } panel ? panel.Depth + DepthsPerScreen - 1 : 0;

    /// <summary>Keeps the present margins free above and below everything.</summary>
    public void setUINonSafeArea() => Stage.Current.Margins = (AppConfig.Instance.finalTopSafeArea, AppConfig.Instance.finalBottomSafeSize);

    // A touch area that the template brings along keeps reporting taps: such a screen closes on a tap anywhere.
    private static void AddBlocker(Node screen)
    {
        if (screen.Get<Box>() is not { } blocker)
        {
            blocker = screen.Add<Box>();
            blocker.Silent = true;
        }
        blocker.Size = new Vector3(manualWidth, (int)(1.5f * manualHeight), 1);
    }

    // A page never lies behind the one that it was opened from. The city's bar and the types from Tips upwards keep their type's rank.
    private UIBaseType RankOf(UIBaseView opened) => KeepsToItsType(opened) ? opened.m_UIBaseType
        : mAllPanel.Where(open => !KeepsToItsType(open) && !open.IsClosing && !open.CoversLoading)
            .Select(open => open.StackRank).Append(opened.m_UIBaseType).Max();

    private bool IsCityCoveredBelow(int place) => Enumerable.Range(0, place).Any(isNotMainUI);

    private static bool IsPage(UIBaseView open) => RanksAsPage(open) && open.Alive() && !open.IsClosing;

    private static bool RanksAsPage(UIBaseView open) => !KeepsToItsType(open) && !open.IsOverlay;

    private static bool KeepsToItsType(UIBaseView screen) => screen.m_UIBaseType is UIBaseType.MainView or >= UIBaseType.Tips;

    private void OnUpdateLayers()
    {
        mAllPanel = [.. mAllPanel.OrderBy(panel => panel.StackRank).ThenBy(panel => panel.CoversLoading)];
        foreach (var (place, screen) in mAllPanel.Index())
        {
            var depth = DepthsPerScreen * (place + 1);
            foreach (var panel in screen.Node.Below<Panel>(hidden: true)) panel.Depth = depth++;
            screen.Node.Position = new Vector3(0, 0, 10 - 5 * place);
        }
    }

    private List<Panel> PanelsOf(UIBaseType type) => GetView(type)?.Node.Below<Panel>(hidden: true) ?? [];

    private int Extreme(UIBaseType type, bool largest, Func<Panel, int> measure)
    {
        var panels = PanelsOf(type);
        if (panels.Count == 0) return -1;
        var values = panels.Select(measure).Where(value => value > 0);
        return largest ? values.DefaultIfEmpty(-1).Max() : values.DefaultIfEmpty(0xFFFFFFF).Min();
    }
}
