namespace Lantern.Game.Story;

/// <summary>A line of speech over an actor's head. An actor has one at a time.</summary>
public class StoryDialogueBubble : Component
{
    /// <summary>The seconds for reading a line, and the value for a line that stays until it is tapped, removed or replaced.</summary>
    public const float ReadingSeconds = 3, Stays = -1;

    private const string Template = "StoryDialogueBubble@01";
    private const float FadeSeconds = 0.25f;

    /// <summary>The paper around the text, and the room that the tail takes below it.</summary>
    private const float Margin = 18, Tail = 12, NarrowestPaper = 90, IconRoom = 64, SwitchRise = 22;

    private const float HalfScreen = 630, OneStep = 60;

    /// <summary>So high the army leaps after a victory. A bubble just above its speaker's head would cover the faces of all around.</summary>
    private const float Leap = 50;

    /// <summary>The game is held after so many beats, even if the player doesn't drum, and goes on after so many seconds.</summary>
    private const float MostBeatsToHold = 8, MostSecondsHeld = 10;

    private static readonly Dictionary<Role, StoryDialogueBubble> m_dict = [];

    [Bound] public Label m_dialogueTf = null!;
    [Bound] public Picture m_dialogueSp = null!, m_dialogueIcon = null!, m_dialogueBg = null!;
    [Bound] public Node m_dialogueParent = null!, m_changeLanguage = null!, m_itemBg = null!;
    [Bound] public Floating place = null!;

    /// <summary>The curtain that takes the tap with which a held game goes on, and the sign that asks for the tap.</summary>
    [Bound] public Node m_curtain = null!, m_dialoguePlay = null!;

    /// <summary>Lets that sign nod.</summary>
    [Bound] public Tween nextTweenPosition = null!;

    /// <summary>The bubble stands in the middle of the screen instead of following its actor.</summary>
    public bool isCenter;

    public bool isZhCn, isGuest;

    private Role _role = null!;
    private BubbleMarkup m_dialogue = null!;
    private string m_engDialogue = "";
    private float _usualWrap;
    private Vector3 targetRotate, _rotateStep, targetScale, _scaleStep;
    private bool _holdsGame, _willHold, _isSlip;
    private float _signRoom;

    private float _holdsFrom, _secondsHeld;

    public static bool IsAnyoneSpeaking => m_dict.Values.Any(bubble => bubble.Alive());

    /// <summary>Whether anybody but this role is saying the line now.</summary>
    public static bool IsSaidBeside(Role? role, string dialogue) =>
        m_dict.Values.Any(bubble => bubble.Alive() && bubble._role != role && bubble.m_dialogue.Text == BubbleMarkup.Read(dialogue).Text);

    public static StoryDialogueBubble? Of(Role? role) =>
        role != null && m_dict.GetValueOrDefault(role) is var bubble && bubble.Alive() ? bubble : null;

    public static void CreateDialogueBubble(Role role, string dialogue, float showTime, string? audio, bool isPlot, bool isBubble) =>
        CreateDialogueBubble(role, dialogue, "", showTime, audio, isPlot, isBubble);

    /// <param name="dialogue">May hold the blocks of <see cref="BubbleMarkup"/>.</param>
    /// <param name="engDialogue">With one, the bubble has a switch between the two languages.</param>
    /// <param name="showTime">Seconds; 0 for the time to read it, below 0 until it is taken away.</param>
    /// <param name="isPlot">The voice belongs to a plot. The next two flags say the same of a teacher and of a visitor.</param>
    public static void CreateDialogueBubble(Role role, string dialogue, string engDialogue, float showTime, string? audio,
        bool isPlot, bool isBubble, bool isGuest = false)
    {
        Of(role)?.Node.Destroy();
        if (ResourcesManager.Load(Template)?.Get<StoryDialogueBubble>() is not { } bubble) return;
        bubble.Node.Put(ScreenElements.getInstance?.mElements ?? AppConfig.Instance.mElements);
        (m_dict[role], bubble._role, bubble.isGuest) = (bubble, role, isGuest);
        bubble.Show(BubbleMarkup.Read(dialogue), engDialogue);
        if (showTime >= 0) bubble.OnTweenFinished(showTime == 0 ? ReadingSeconds : showTime);

        var channel = isPlot ? MusicSpaceType.dialogAudioClip : isBubble ? MusicSpaceType.teacherAudioClip
            : isGuest ? MusicSpaceType.guestSoundClip : MusicSpaceType.dialog;
        if (audio is { Length: > 0 } and not "0") GameMusicSpace.Static_PlayAudioByName(audio, channel);
    }

    public static void HideDialogueBubble(Role? role, float delaytime) => Of(role)?.OnTweenFinished(delaytime);

    /// <summary>Turns the role's bubble by so many degrees, one step a frame.</summary>
    public static void RotateDialogueBubble(Role? role, Vector3 rotate, Vector3 rotateStep, bool isCenter)
    {
        if (Of(role) is not { } bubble) return;
        (bubble.targetRotate, bubble._rotateStep, bubble.isCenter) = (rotate, Vector3.Abs(rotateStep), isCenter);
    }

    public static void ScaleDialogueBubble(Role? role, Vector3 scale, Vector3 scaleStep, bool isCenter)
    {
        if (Of(role) is not { } bubble) return;
        (bubble.targetScale, bubble._scaleStep, bubble.isCenter) = (scale, Vector3.Abs(scaleStep), isCenter);
    }

    /// <summary>The role's bubble stops the game's time, between two commands, until the player taps.</summary>
    public static void showPanel(Role? role)
    {
        if (Of(role) is not { m_curtain.Shown: false } bubble || Now.Scale == 0) return;
        (bubble._willHold, bubble._holdsFrom) = (true, Beat.Count + MostBeatsToHold);
        bubble.HoldBetweenCommands();
    }

    public static void hidePanel(Role? role) => HideDialogueBubble(role, 0);

    /// <summary>Fades the bubble out after so many seconds, which a faster fight does not shorten; with 0 it goes at once.</summary>
    public void OnTweenFinished(float delay)
    {
        Cancel(FadeAway);
        if (delay > 0) Later(FadeAway, FightTime.ToRead(delay));
        else Node.Destroy();
    }

    [Op]
    public void OnClick() => OnTweenFinished(0);

    [Op]
    public void onChangeLanguageClick()
    {
        TipLanguage.IsChinese = isZhCn = !isZhCn;
        TipLanguage.MoveKnob(m_itemBg, isZhCn);
        Write();
    }

    protected override void OnMade() => _usualWrap = m_dialogueTf.Wrap;

    protected override void OnLate()
    {
        _willHold &= FightManager.Current is { isFighting: true };          // a victory doesn't wait for a tap
        if (FightTime.IsFollowed(this))
        {
            if (_willHold) HoldBetweenCommands();
            else if (_holdsGame && (_secondsHeld += Now.RealStep) >= MostSecondsHeld) LetGo();
        }
        if (!_role.Alive() || !_role.Node.Active)
        {
            Node.Destroy();
            return;
        }
        Follow();
        m_dialogueParent.Angles += TakeStep(ref targetRotate, _rotateStep);
        m_dialogueParent.Scale += TakeStep(ref targetScale, _scaleStep);
    }

    protected override void OnGone()
    {
        if (isGuest) GameMusicSpace.Static_StopAudioByType(MusicSpaceType.guestSoundClip);
        LetGo();
        if (_role != null && m_dict.GetValueOrDefault(_role) == this) m_dict.Remove(_role);
    }

    // The game stops one beat after the army has begun to answer, so the player has two more beats to find back into the music.
    private void HoldBetweenCommands()
    {
        var isAnswering = !Beat.IsPlayers(2) && Beat.IsPlayers(3);
        if (Beat.IsPlaying && !(Beat.Phase < 0.2f && (isAnswering || Beat.Count >= _holdsFrom))) return;

        // Puppets that dodge turn edge-on, so the units would be invisible while the player reads.
        var isDodging = RoleProbe.Instance.mTeam1.Exists(own => own.mRoleState == RoleState.Dodge);
        if (Beat.IsPlaying && isDodging && Beat.Count < _holdsFrom + MostBeatsToHold) return;
        _willHold = false;
        _holdsGame = m_curtain.Shown = m_dialoguePlay.Shown = true;
        nextTweenPosition.Restart();
        FightTime.Hold(this);
    }

    private void LetGo()
    {
        if (!_holdsGame) return;
        _holdsGame = m_curtain.Shown = m_dialoguePlay.Shown = false;
        FightTime.Release(this);
    }

    private void Show(BubbleMarkup dialogue, string engDialogue)
    {
        (m_dialogue, m_engDialogue, isZhCn) = (dialogue, engDialogue, engDialogue == "" || TipLanguage.IsChinese);
        (m_changeLanguage.Shown, m_itemBg.Position) = (engDialogue != "", TipLanguage.KnobPlace(isZhCn));
        if (dialogue.Icon is [var icon, ..]) m_dialogueIcon.Name = icon;
        _isSlip = _role.slip != default;
        if (_isSlip) m_dialogueSp.Name = "sheet";
        if (dialogue.Backdrop is [var backdrop, ..]) (m_dialogueBg.Name, m_dialogueSp.Node.Shown) = (backdrop, false);
        m_dialogueTf.Wrap = BubbleMarkup.Number(dialogue.Layout, 3) is > 0 and var width ? width : _usualWrap;
        if (BubbleMarkup.Number(dialogue.Layout, 4) is >= 1 and <= 3 and var side) m_dialogueTf.Align = (Align)(side - 1);
        Write();
        Follow();
    }

    // The paper is fitted to the text and the icon; the places in the blocks are offsets from where each would stand.
    private void Write()
    {
        m_dialogueTf.Text = isZhCn ? m_dialogue.Text : m_engDialogue;
        var iconRoom = m_dialogue.Icon.Length > 0 ? IconRoom : 0;
        var textRoom = m_dialogueTf.Text == "" ? 0 : m_dialogueTf.TextWidth;
        m_dialogueSp.Width = Math.Max(NarrowestPaper, iconRoom + textRoom + 2 * Margin);
        var tail = _isSlip ? 0 : Tail;
        m_dialogueSp.Height = Math.Max(m_dialogueTf.TextHeight, iconRoom - Margin) + 1.5f * Margin + tail;
        var middle = new Vector3(m_dialogueSp.Width / 2, (m_dialogueSp.Height + tail) / 2, 0);
        m_dialogueTf.Node.Position = middle + Vector3.UnitX * iconRoom / 2 + BubbleMarkup.PlaceOf(m_dialogue.Layout);
        m_dialogueIcon.Node.Position = middle - Vector3.UnitX * textRoom / 2 + BubbleMarkup.PlaceOf(m_dialogue.Icon);
        m_dialogueBg.Node.Position = middle + BubbleMarkup.PlaceOf(m_dialogue.Backdrop);
        m_changeLanguage.Position = middle with { Y = m_dialogueSp.Height + SwitchRise };
        m_dialoguePlay.Position = new Vector3(m_dialogueSp.Width - Margin, Tail, 0);
    }

    private void Follow()
    {
        var half = m_dialogueSp.Width / 2 * Math.Max(m_dialogueParent.Scale.X, 1);     // the bubble may be enlarged
        place.room = new Rect(half, m_dialogueSp.Height / 2, 2 * half, m_dialogueSp.Height);
        // A bubble that has risen above a sign stays there, or it would hop whenever the sign comes and goes.
        _signRoom = Math.Max(_signRoom, PVEManager.Instance.isPveGameOver ? Tail + Leap : _role.SignRoom);
        var head = isCenter ? -Vector3.UnitX * half
            : _isSlip ? _role.figthPos - _role.ToMiddle + _role.slip - new Vector3(half, m_dialogueSp.Height, 0)
            : _role.figthPos + new Vector3(-2 * Margin, _role.Height - _role.Middle + Math.Max(Tail, _signRoom), 0);
        // A unit that still walks in from beyond the edge of the screen shows its bubble once it is in the picture.
        m_dialogueParent.Shown = isCenter || _holdsGame || _willHold || MathF.Abs(head.X) < HalfScreen + OneStep;
        Node.Position = isCenter ? head : place.Near(head);
        m_dialogueSp.FlipX = !isCenter && !_isSlip && Node.Position.X + half < head.X;      // its tail points to the speaker
    }

    private void FadeAway() => Node.FadeTo(0, FadeSeconds).Done.Add(_ => Node.Destroy());

    private static Vector3 TakeStep(ref Vector3 left, Vector3 step)
    {
        var taken = Vector3.Clamp(left, -step, step);
        left -= taken;
        return taken;
    }
}
