namespace Lantern.Game.Story;

/// <summary>
/// What all views of a step share: the mask, a copy of the target above it, the finger, what Yuanxiao says, and two ways out.
/// </summary>
public abstract partial class GuideOverlay : UIBaseView
{
    private const float PaperMargin = 22, LowestPaper = 84, LowestStrip = 72;

    // The strip over a stage: its upper edge, also below the row of commands of two drums and of the automatic fight, its place, its
    // margin, how much wider than a speech it is, and the sizes of what stands beside the words.
    private const float StripTop = 278, StripTopUnderCommands = 226, StripX = 102, StripMargin = 8, StripWidening = 212;
    // Beside a weather, whose lamp hangs at its left, the strip is shorter.
    private const float StripWideningBesideWeather = 92;
    private const float StripIcon = 0.72f, StripFinger = 0.6f;

    // On a wider button the finger points at the right end, and leaves what is written above its middle in sight.
    private const float WideButton = 300;

    [Bound] public Picture m_Model = null!, m_rizizIcon = null!, paper = null!;
    [Bound] public Label m_descripTf = null!;
    [Bound] public Node m_descripObj = null!, m_fingerSp = null!, halo = null!, copies = null!, btnLater = null!, btnDecline = null!;

    /// <summary>The real target, and its copy.</summary>
    public Node? m_OriginObj, m_CloneObj;

    /// <summary>The mask catches all taps beside the copy, and darkens what lies below it.</summary>
    public bool m_IsLock, m_isBG;

    protected Action? m_OnClickTarget;

    /// <summary>The names of the further things to lift above the mask, until they are found.</summary>
    private List<string> m_objList = [];

    private UIBaseType _screen;
    private bool _mustBeOnTop, _isStrip;
    private GuideDBNode? _step;

    /// <summary>Asks whether to skip all lessons.</summary>
    private TipsBox? _question;

    /// <summary>Called when the step's screen was closed or covered, or its target has gone.</summary>
    public Action? Displaced { get; set; }

    /// <summary>Ends the whole tutorial; null hides its button.</summary>
    public Action? Decline
    {
        get;
        set => btnDecline.Shown = (field = value) != null && m_IsLock;
    }

    public bool IsPassedOver { get; private set; }

    private bool IsDisplaced => (m_OriginObj != null && !(m_OriginObj.Alive() && m_OriginObj.Active))
        || (_screen > 0 && (_mustBeOnTop ? !UIManager.Instance.IsTopBelowGuide(_screen) : !UIManager.Instance.HasView(_screen)));

    /// <summary>Ends the step, whether or not the player did what it asks.</summary>
    [Op]
    public void OnDone()
    {
        if (Hide()) m_OnClickTarget?.Invoke();
    }

    /// <summary>Skips the step.</summary>
    [Op]
    public void OnLater()
    {
        IsPassedOver = true;
        OnDone();
    }

    /// <summary>Asks first, since declined lessons never come back. A fight waits for the answer, even if this lesson closes.</summary>
    [Op]
    public void OnDecline()
    {
        _question = Tips.CreateTipsBox(() => Decline?.Invoke(), DisplayLanguage.Pick(
            "后面的教学也都跳过吗？\n只想跳过这一课，就取消，再点它的 ×。", "Skip all further lessons, too?\nTo skip just this one, cancel and click ×."));
        _question.Node.Add<FightHold>();
        _question.m_UIBaseType = UIBaseType.TurnningVideo;       // above the lesson
        _question.UpdatePanel();
    }

    /// <summary>Destroys the view; false when it had gone before.</summary>
    public override bool Hide()
    {
        if (!Node.Alive()) return false;
        if (_screen == UIBaseType.ScreenModule) GuideObserveUtils.NoteWords();
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.guideAudioClip);
        Node.Shown = false;
        Node.Destroy();
        RemovePanel();
        return true;
    }

    protected override void OnShown() => ShieldRay.isShield = true;

    protected override void OnHidden()
    {
        ShieldRay.isShield = false;
        DispatchMethod.dispatchEvent(StoryEvents.PVE_SHOW_INPUT_RING);
    }

    protected override void OnFrame()
    {
        if (m_IsLock && m_objList.Count > 0) m_objList.RemoveAll(TryLift);
    }

    protected override void OnLate()
    {
        if (_isStrip) Node.Alpha = BattleUIView.isDazhao ? 0 : 1;       // an ultimate's ribbon takes the strip's place
        if (_isStrip && PVEManager.Instance.isPveGameOver)
        {
            OnDone();                                                   // what is said about a fight ends with it
            return;
        }

        // The question covers the screen, too, but after a "no" the player goes on with this lesson.
        if (_question != null)
        {
            if (!_question.Alive()) _question = null;
        }
        else if (IsDisplaced)
        {
            Hide();
            Displaced?.Invoke();
        }
        else if (m_OriginObj != null)
        {
            ResetUIPosition(m_OriginObj);
        }
    }

    protected void Open(UIBaseType screen, bool mustBeOnTop, bool isLocked, Action done)
    {
        (_screen, _mustBeOnTop, m_IsLock, m_OnClickTarget) = (screen, mustBeOnTop, isLocked, done);
        m_Model.Node.Shown = btnLater.Shown = isLocked;
    }

    protected void Open(GuideDBNode step, Node? target, Action done)
    {
        Open((UIBaseType)Math.Max(step.viewType, 0), step.isOnlyView == 1, step.isEnforce == 1, done);
        (_step, m_objList) = (step, [.. step.finishInfo.Split(',').Skip(1).Where(name => name != target?.Name)]);
        m_isBG = step.isBg == 1;
        if (step.is3DObject == 1) ShieldRay.isShield = false;           // its target stands on the stage
        if (!m_isBG) m_Model.Name = "";
        if (step.diaLocationWidth > 0) m_descripTf.Wrap = step.diaLocationWidth;
        if (!m_IsLock && _screen == UIBaseType.ScreenModule) BecomeStrip();
        m_descripObj.Shown = BaseViewGuideObserve.IsSet(step.descripe) && (_isStrip || step.diaLocationVector != Vector2.Zero);
        if (!_isStrip) m_descripObj.Position = new Vector3(step.diaLocationVector, 0);
        m_rizizIcon.Name = target == null ? "yuanxiao-happy" : "yuanxiao-talk";
        Say(DisplayLanguage.Pick(step.descripe, step.descripeEN));
        PointAt(target);
    }

    protected void Say(string text)
    {
        m_descripTf.Text = text;
        paper.Height = Math.Max(_isStrip ? LowestStrip : LowestPaper, m_descripTf.TextHeight + 2 * (_isStrip ? StripMargin : PaperMargin));
        if (!_isStrip) return;
        var top = PianoInputVo.OneButton && BattleUIView.HasDrums ? StripTop : StripTopUnderCommands;
        m_descripObj.Position = new Vector3(StripX, top - paper.Height / 2, 0);
    }

    /// <summary>
    /// While a fight goes on, the words take the place of its line of advice: a wide, low strip between the HUD and the tallest unit.
    /// </summary>
    private void BecomeStrip()
    {
        _isStrip = true;
        var widening = WeatherOnClick.FirstOnStage() == null ? StripWidening : StripWideningBesideWeather;
        paper.Width += widening;
        paper.Node.Position -= Vector3.UnitX * widening / 2;
        m_descripTf.Wrap += widening;
        m_descripTf.Node.Position -= Vector3.UnitX * widening;
        m_rizizIcon.Node.Position -= Vector3.UnitX * widening;
        m_rizizIcon.Node.Scale *= StripIcon;
    }

    /// <summary>Reads the step's text aloud, where there is a recording. That ends what is just being said in a bubble.</summary>
    protected static void ReadAloud(GuideDBNode step, bool chinese)
    {
        var voice = chinese ? step.audioID : step.audioIDEN;
        if (!BaseViewGuideObserve.IsSet(voice)) return;
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.dialogAudioClip);
        GameMusicSpace.Static_PlayAudioByName(voice, MusicSpaceType.guideAudioClip);
    }

    /// <summary>Lifts a copy of the target above the mask. The finger comes from above or below, wherever there is room.</summary>
    protected void PointAt(Node? target)
    {
        m_CloneObj?.Destroy();
        (m_OriginObj, m_CloneObj) = (target, target != null && m_IsLock ? Lift(target) : null);
        (halo.Shown, m_fingerSp.Shown) = (m_CloneObj != null, target != null);
        if (m_CloneObj?.Get<InputKeyButtonArea>() is { } keyButton)
        {
            // Only the drum of this step shows a ring.
            DispatchMethod.dispatchEvent(BattleUiEvents.PVE_HIDE_INPUT_RING);
            keyButton.PlayYellowRing();
        }
        if (target == null) return;
        ResetUIPosition(target);
        m_fingerSp.Angles = new Vector3(0, 0, m_fingerSp.Position.Y < 0 ? 180 : 0);
        if (_isStrip) m_fingerSp.Scale = Vector3.One * StripFinger;
    }

    /// <summary>The copy, its glow and the finger stand where the target stands now.</summary>
    private void ResetUIPosition(Node target)
    {
        halo.Position = m_fingerSp.Position = PlaceOf(target);
        m_CloneObj?.Position = halo.Position;
        if (target.Get<Area>() is { Width: > WideButton and var width }) m_fingerSp.Position += Vector3.UnitX * width / 3;
    }

    /// <summary>A copy that only shows the target and takes touches, without the components that would act.</summary>
    protected Node Lift(Node target)
    {
        copies.Shown = false;
        var copy = target.Copy(copies);
        foreach (var part in copy.Below<Component>(hidden: true).Where(part => part is not (Area or Box or InputKeyButtonArea)))
            part.Destroy();
        if (copy.Get<Area>() is { } area) area.Left = area.Right = area.Top = area.Bottom = default;
        (copy.Position, copy.Scale) = (PlaceOf(target), target.WorldScale / Node.WorldScale);
        copies.Shown = true;
        UpdatePanel();
        return copy;
    }

    private Vector3 PlaceOf(Node target) => Node.FromWorld(target.WorldPosition) with { Z = 0 };
}
