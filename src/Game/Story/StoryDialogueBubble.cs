namespace Lantern.Game.Story;

/// <summary>A line of speech over an actor's head. An actor has one at a time.</summary>
public class StoryDialogueBubble : Component
{
    private const string Template = "StoryDialogueBubble@01";
    private const float UsualSeconds = 3, FadeSeconds = 0.25f;

    /// <summary>The paper around the text, and the room that the tail takes below it.</summary>
    private const float Margin = 18, Tail = 12, NarrowestPaper = 90;

    /// <summary>The bubble's edges stay this near to the middle of the screen.</summary>
    private const float HalfScreen = 630;

    private static readonly Dictionary<Role, StoryDialogueBubble> Speaking = [];

    [Bound] public Label m_dialogueTf = null!;
    [Bound] public Picture m_dialogueSp = null!;

    /// <summary>Takes the tap that lets a held game go on.</summary>
    [Bound] public Node m_curtain = null!;

    /// <summary>The bubble stands in the middle of the screen instead of following its actor.</summary>
    public bool isCenter;

    private Role _role = null!;
    private Vector3 _turnLeft, _turnStep, _growthLeft, _growthStep;
    private float _heldScale;

    public static StoryDialogueBubble? Of(Role? role) =>
        role != null && Speaking.GetValueOrDefault(role) is var bubble && bubble.Alive() ? bubble : null;

    /// <param name="showTime">Seconds; below 0 for the usual time.</param>
    /// <param name="isPlot">The voice belongs to a plot; with <paramref name="isBubble"/>, to a teacher.</param>
    public static void CreateDialogueBubble(Role role, string dialogue, float showTime, string? audio, bool isPlot, bool isBubble)
    {
        Of(role)?.Node.Destroy();
        if (ResourcesManager.Load(Template)?.Get<StoryDialogueBubble>() is not { } bubble) return;
        bubble.Node.Put(ScreenElements.getInstance?.mElements ?? AppConfig.Instance.mElements);
        (Speaking[role], bubble._role) = (bubble, role);
        bubble.Write(dialogue.Replace("\\n", "\n"));
        bubble.Follow();
        bubble.Close(showTime < 0 ? UsualSeconds : showTime);

        var channel = isPlot ? MusicSpaceType.plotSoundClip : isBubble ? MusicSpaceType.teacherAudioClip : MusicSpaceType.dialog;
        if (audio is { Length: > 0 } and not "0") GameMusicSpace.Static_PlayAudioByName(audio, channel);
    }

    public void Close(float delay)
    {
        Cancel(FadeAway);
        if (delay > 0) Later(FadeAway, delay);
        else Node.Destroy();
    }

    /// <summary>Turns by so many degrees, one step a frame.</summary>
    public void Turn(Vector3 angles, Vector3 step, bool centred) => (_turnLeft, _turnStep, isCenter) = (angles, Vector3.Abs(step), centred);

    public void Grow(Vector3 growth, Vector3 step, bool centred) =>
        (_growthLeft, _growthStep, isCenter) = (growth, Vector3.Abs(step), centred);

    /// <summary>Stops the game's time until the player taps.</summary>
    public void HoldGame()
    {
        if (m_curtain.Shown || Now.Scale == 0) return;
        (_heldScale, Now.Scale, m_curtain.Shown) = (Now.Scale, 0, true);
    }

    [Op]
    public void OnClick() => Close(0);

    protected override void OnLate()
    {
        if (!_role.Alive() || !_role.Node.Active)
        {
            Node.Destroy();
            return;
        }
        Follow();
        m_dialogueSp.Node.Angles += TakeStep(ref _turnLeft, _turnStep);
        m_dialogueSp.Node.Scale += TakeStep(ref _growthLeft, _growthStep);
    }

    protected override void OnGone()
    {
        if (_heldScale > 0) Now.Scale = _heldScale;
        if (_role != null && Speaking.GetValueOrDefault(_role) == this) Speaking.Remove(_role);
    }

    private void Write(string text)
    {
        m_dialogueTf.Text = text;
        m_dialogueSp.Width = Math.Max(NarrowestPaper, m_dialogueTf.TextWidth + 2 * Margin);
        m_dialogueSp.Height = m_dialogueTf.TextHeight + 1.5f * Margin + Tail;
        m_dialogueTf.Node.Position = new Vector3(m_dialogueSp.Width / 2, (m_dialogueSp.Height + Tail) / 2, 0);
    }

    private void Follow()
    {
        var half = m_dialogueSp.Width / 2;
        var head = isCenter ? -Vector3.UnitX * half : _role.figthPos + new Vector3(-2 * Margin, _role.Height - _role.Middle + Tail, 0);
        Node.Position = new Vector3(Math.Clamp(head.X, -HalfScreen, HalfScreen - 2 * half), head.Y, 0);
    }

    private void FadeAway() => Node.FadeTo(0, FadeSeconds).Done.Add(_ => Node.Destroy());

    private static Vector3 TakeStep(ref Vector3 left, Vector3 step)
    {
        var taken = Vector3.Clamp(left, -step, step);
        left -= taken;
        return taken;
    }
}
