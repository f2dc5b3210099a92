namespace Lantern.Game.Ui;

/// <summary>The base of every screen: joins the stack when made, gets its data, and starts in its first frame.</summary>
public class UIBaseView : Pool
{
    private const float OpenDelay = 0.2f, OpenSeconds = 0.3f, OpenDrop = 720;
    private const float CloseSeconds = 0.15f;

    public bool m_ShowLoading;                      // a curtain covers the opening
    public bool m_PlayTween;                        // grows and drops in
    public bool m_isPlayTransition;                 // its direct children pop in and out
    public bool blurMaskEnabled;                    // has a blurred picture of the earlier screen as its background
    public float m_PlayTweenDelayTime = 0.5f;
    public Ease m_UIEase = Ease.OutCubic;
    public UIBaseType m_UIBaseType;
    public UIOperateType m_UIOperateType;
    public bool isAdd = true;                       // joins the stack of the screen manager
    public object? _data;

    private readonly List<PlayTransition> _playTransitions = [];
    private List<Widget> uiWidgets = [];
    private Func<Vector3, bool>? _hitCheck;

    public event Action<UIBaseView>? onDestory;

    /// <summary>How many screens have been made so far. A new one hears no events before its first frame, so messages wait.</summary>
    [field: Lasts(One.Run, "only ever grows")] public static int Made { get; private set; }

    /// <summary>Set by a module that opens the screen itself: opens it again after its template was saved.</summary>
    public Action? Remake { get; set; }

    /// <summary>Its rank among the open screens: that of its type or, if higher, that of the page from which it was opened.</summary>
    public UIBaseType StackRank { get; set; }

    /// <summary>The city cannot be seen below it.</summary>
    public virtual bool CoversTheCity => false;

    /// <summary>Lies over the others without being in their way, as a toast does.</summary>
    public virtual bool IsOverlay => m_UIBaseType >= UIBaseType.UITransitionEffect;

    /// <summary>The screen stays above a page that is loading, even if that page opens later.</summary>
    public virtual bool CoversLoading => false;

    /// <summary>The player may open it during a fight; it closes when the fight is decided.</summary>
    public virtual bool ClosesWithTheFight => false;

    /// <summary>Stays open while the player is on another tab of the city, or in a fight.</summary>
    public virtual bool StaysBehind => IsOverlay;

    /// <summary>Touch areas that may open under a finger that means something else: by default a page that closes on any tap.</summary>
    protected virtual IEnumerable<Box> Traps => Node.Get<Box>() is { } page ? [page] : [];

    /// <summary>The screen was told to close and will be gone in a moment.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>Adds a test that every touch of the screen's widgets must pass; null removes it again.</summary>
    public Func<Vector3, bool>? hitCheck
    {
        set
        {
            foreach (var widget in uiWidgets)
            {
                if (value != null) widget.HitChecks.Add(value);
                else widget.HitChecks.RemoveAll(check => check == _hitCheck);
            }
            _hitCheck = value;
        }
    }

    public virtual void SetData(object? data) => _data = data;

    [Op] public virtual void OnClose() { }

    /// <summary>Called when the page over this one has closed. That page may have changed something without raising an event.</summary>
    public virtual void OnInFront() { }

    /// <summary>Called when Escape was pressed while the screen lay in front, and none of its buttons took the key.</summary>
    public virtual void OnEscape() => OnClose();

    public virtual bool Hide() => true;

    /// <summary>Closes the screen and raises <paramref name="eventName"/>, even while game time stands still.</summary>
    public void CloseView(string? eventName = "", float delayTime = 0.2f)
    {
        if (!Node.Alive() || IsClosing) return;
        BeginClosing();
        if (StartClosingTransitions()) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(Announce, Node, CloseSeconds);
        else Announce();
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(DestroyScreen, Node, CloseSeconds);
        CommonTool.Destroy(Node, Math.Max(delayTime, 0));

        void Announce()
        {
            if (!string.IsNullOrEmpty(eventName)) DispatchMethod.dispatchEvent(eventName);
        }
    }

    [Op]
    public void HideView() =>
        DelayFixed.getInstance.RunFunctionForSeconds(() => Node.Shown = false, Node, StartClosingTransitions() ? CloseSeconds : 0);

    [Op]
    public void CloseTips()
    {
        BeginClosing();
        CommonTool.Destroy(Node, StartClosingTransitions() ? 0.2f : 0);
    }

    public void UpdatePanel() => UIManager.Instance.UpdatePanel(this);

    public void RemovePanel() => UIManager.Instance.RemovePanel(this);

    public void Parent(Node? go)
    {
        Node.Put(go);
        Node.WorldPosition = Vector3.Zero;
    }

    public void OnDoTweenZoomIn(float showTime) => Node.ScaleTo(new Vector3(0.1f), showTime);

    /// <summary>Lets the children pop in and adds the blurred background, as far as the screen asks for them.</summary>
    public void InitTransition()
    {
        if (m_isPlayTransition)
        {
            _playTransitions.Clear();
            _playTransitions.AddRange(Node.Children.Where(child => child.Shown).Select(child => child.Need<PlayTransition>()));
            foreach (var transition in _playTransitions) transition.OpeningInit();
        }

        if (blurMaskEnabled && ResourcesManager.Load2(nameof(ModuleType.Nothing), "UIBaseMask@01") is { } mask)
        {
            mask.Put(Node);
            mask.Get<Picture>()?.Image = BlurTextureMaker.Instance?.renderBuffer;
        }
    }

    protected override void OnMade()
    {
        Made++;
        OnAwake();
        Node.Put(UIManager.Instance.UIRoot);
        var isExpected = Pointer.IsAnswered || UIManager.Instance.IsAnyClosing;
        if (isAdd) UIManager.Instance.AddPanel(this);
        foreach (var trap in Traps) trap.Sudden = !isExpected;
        Node.Get<Panel>()?.ArriveWhole();
        PlayOpening();
        if (m_ShowLoading) Tips.CreateUITransitionEffect(m_PlayTweenDelayTime);
        if (!blurMaskEnabled) InitTransition();
    }

    protected override void OnFirst()
    {
        RegistEvent();
        LoadResource();
        InitPoolName();
        OnInit();
    }

    protected override void OnGone()
    {
        RemoveEvent();
        RemovePanel();
        if (isAutoClearPool) RemovePool();
        onDestory?.Invoke(this);
    }

    protected override void OnAwake() => uiWidgets = Node.Below<Widget>();

    /// <summary>Makes cards anew for news from the server, but not while the player may be dragging one of them.</summary>
    protected void OnceLetGo(Action show)
    {
        if (Pointer.Held) Later(() => OnceLetGo(show), 0);
        else show();
    }

    /// <summary>Called once, 0.2 s after the screen was made.</summary>
    protected virtual void OnDelayResetUI() { }

    private void PlayOpening()
    {
        Later(OnDelayResetUI, OpenDelay);
        isPlayTweenEnd = !m_PlayTween;
        if (!m_PlayTween) return;

        ShowOpened(0);
        var opening = Node.Change(0, 1, OpenSeconds, ShowOpened);
        opening.Wait = OpenDelay;
        opening.Ease = m_UIEase;
        opening.Real = true;                        // or a screen opened in a paused battle would never be seen
        opening.Done.Add(_ => isPlayTweenEnd = true);
    }

    private void ShowOpened(float share)
    {
        Node.Scale = new Vector3(share);
        Node.Position = Node.Position with { Y = OpenDrop * (1 - share) };
    }

    // While it closes, the screen ignores taps, but still keeps them from what lies below.
    private void BeginClosing()
    {
        IsClosing = true;
        foreach (var box in Node.Below<Box>()) box.Silent = true;
        foreach (var key in Node.Below<Shortcut>()) key.Enabled = false;
    }

    private bool StartClosingTransitions()
    {
        foreach (var transition in _playTransitions.Where(transition => transition.Alive())) transition.CloseingInit();
        return m_isPlayTransition;
    }

    private void InitPoolName()
    {
        var at = Node.Name.IndexOf('@');
        mPoolName = at >= 1 ? Node.Name[..at] : Node.Name.Replace("(Clone)", "");
    }

    private void DestroyScreen() => Node.Destroy();
}
