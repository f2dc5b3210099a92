namespace Lantern.Game.BattleUi;

/// <summary>Shows the drums or the pads, as the player has chosen, and hides parts of the HUD for stories and guides.</summary>
public class BattleGuideHide : Component
{
    [Bound] public Node m_commonObject = null!, m_pveObject = null!;

    /// <summary>The two layouts.</summary>
    [Bound] public Node m_drums = null!, m_pads = null!;

    /// <summary>How each command is drummed; while Yuanxiao drums, a button for each command.</summary>
    [Bound] public Node m_hints = null!;

    /// <summary>What moves down to make room while the hints are shown.</summary>
    [Bound] public List<Node> m_underHints = [];

    /// <summary>Tiko and Zum.</summary>
    [Bound] public Node m_blueBtn = null!, m_redBtn = null!;

    /// <summary>Shows the beat, and whose turn it is.</summary>
    [Bound] public Node jiezou = null!;

    [Bound] public BattleUISkillCombo m_skillCombo = null!;

    /// <summary>A glow around the ultimate in each layout, and the guide's button; a HUD may have none of them.</summary>
    [Bound] public Node? m_daZhaoEffects, m_daZhaoEffects_clone, m_TeachBtn;

    /// <summary>The heads of both sides; a fight between two players has none.</summary>
    [Bound] public Node? m_headIcon;

    /// <summary>What stays during a conversation, and is hidden only for the result page.</summary>
    [Bound] public List<Node> m_untilTheEnd = [];

    /// <summary>The hidden pieces of a level's HUD, and whether each was shown before.</summary>
    private readonly Dictionary<Node, bool> m_DicpveObject = [];

    private bool _controlsShown = true, _hintsHaveRoom;

    /// <summary>Neither layout is shown while a story has hidden the controls, or while the player does not drum.</summary>
    private (bool Pads, bool Drums) Layout =>
        _controlsShown && BattleUIView.HasDrums && PianoInputVo.OneButton is var pads ? (pads, !pads) : default;

    public InputKeyButtonArea _leftButtonArea => m_blueBtn.Get<InputKeyButtonArea>()!;

    public InputKeyButtonArea _rightButtonArea => m_redBtn.Get<InputKeyButtonArea>()!;

    /// <summary>Hides the HUD for a story or a lesson. The heads stay, unless the payload is true, as for the result page.</summary>
    public void HideBattleUIView(object? withHeads)
    {
        m_commonObject.Shown = false;
        // The HUD may be hidden twice in a row: the state before the first time is kept.
        foreach (var piece in m_pveObject.Children)
        {
            m_DicpveObject.TryAdd(piece, piece.Shown);
            piece.Shown = false;
        }
        m_headIcon?.Shown = withHeads is not true;
        foreach (var piece in m_untilTheEnd) piece.Shown = withHeads is not true;
    }

    public void ShowBattleUIView(object? _)
    {
        m_commonObject.Shown = true;
        foreach (var (piece, shown) in m_DicpveObject.Where(entry => entry.Key.Alive())) piece.Shown = shown;
        m_DicpveObject.Clear();
        m_headIcon?.Shown = true;
        foreach (var piece in m_untilTheEnd) piece.Shown = true;
    }

    public void HideConttrolBtn(object? _)
    {
        _controlsShown = false;
        LayOut();
    }

    public void ShowConttrolBtn(object? _)
    {
        _controlsShown = true;
        LayOut();
        if (!BattleUIView.isDazhao) DispatchMethod.dispatchEvent(BattleUiEvents.UI_SHOW_CONTRROL_BTN);
    }

    public void HideConttrolBtnRing(object? _) => Rings().ForEach(ring => ring.HideYellowRing());

    public void ShowConttrolBtnRing(object? _) => Rings().ForEach(ring => ring.PlayYellowRing());

    public void ControlDaZhaoEffects(object? on) => (PianoInputVo.OneButton ? m_daZhaoEffects_clone : m_daZhaoEffects)?.Shown = on is true;

    /// <summary>Explains the ways to drum, since another may be easier for the player.</summary>
    [Op] public void OnTeach() => UIManager.Instance.OpenPanel(NoviceTips.Template);

    public void OnTeachView(object? _) => m_TeachBtn?.Parent!.Shown = m_TeachBtn.Shown = true;

    protected override void OnFirst()
    {
        foreach (var (name, handler) in Handlers()) DispatchMethod.registerEvent(name, handler);
        ShowConttrolBtn(null);
    }

    // During a battle, the drums may pass to somebody else, and the pause menu may change the layout.
    protected override void OnFrame()
    {
        if ((m_pads.Shown, m_drums.Shown) != Layout) LayOut();
        m_hints.Shown = BattleUIView.HasDrums ? m_drums.Shown : Beat.IsPlaying && !BattleKeyInput.LooksOn;
        if (_hintsHaveRoom != m_hints.Shown)
        {
            _hintsHaveRoom = m_hints.Shown;
            foreach (var node in m_underHints)
                node.Position += Vector3.UnitY * (_hintsHaveRoom ? -HudEdge.RoomForCommands : HudEdge.RoomForCommands);
        }
    }

    private void LayOut()
    {
        (m_pads.Shown, m_drums.Shown) = Layout;
        jiezou.Shown = m_pads.Shown || m_drums.Shown;
        m_skillCombo.ShowSkillOrder();
    }

    private List<InputKeyButtonArea> Rings() => [_leftButtonArea, _rightButtonArea, .. m_pads.Below<InputKeyButtonArea>(hidden: true)];

    private (string, MethodDelgate)[] Handlers() =>
    [
        (BattleUiEvents.UI_HIDE_BATTLEUIVIEW, HideBattleUIView),
        (BattleUiEvents.UI_SHOW_BATTLEUIVIEW, ShowBattleUIView),
        (StoryEvents.HIDE_CONTRROL_BTN, HideConttrolBtn),
        (StoryEvents.SHOW_CONTRROL_BTN, ShowConttrolBtn),
        (BattleUiEvents.PVE_HIDE_INPUT_RING, HideConttrolBtnRing),
        (StoryEvents.PVE_SHOW_INPUT_RING, ShowConttrolBtnRing),
        (BattleUIModel.DAZHAO_EFFECTS, ControlDaZhaoEffects),
        (BattleUIModel.TeachView, OnTeachView),
    ];
}
