namespace Lantern.Game.Features.Home;

/// <summary>Yuanxiao's puppet at home: strolls, chats, shows on his face how he is, and does what he is told.</summary>
public class CompanionFigure : HomePiece, IPlotRole
{
    private const float Pace = 130, SpeechSeconds = 4, Reach = 80, MealSeconds = 2.4f, TrickSeconds = 3;
    private const int Greeting = 1, HungryLine = 9, RainLine = 12, SleepLine = 19, GoodNight = 20;

    [Bound] public Puppet puppet = null!;
    [Bound] public Picture head = null!;
    [Bound] public Node speech = null!, snore = null!;
    [Bound] public Label words = null!;

    /// <summary>From where to where he strolls, along x.</summary>
    public Vector2 roomWalk, gardenWalk;
    public Vector3 bedPlace;

    // Motions that his puppet has under another name, or that a similar one replaces.
    private static readonly Dictionary<string, string> Alike = new()
    {
        ["victory"] = "dance", ["speak"] = "hello", ["chatter"] = "hello", ["skill"] = "cast", ["stroke"] = "giggle",
        ["coquettish"] = "giggle",
        ["prone"] = "sleep", ["ill"] = "sleep", ["watchingTV"] = "sit", ["doing_homework"] = "sit", ["recover"] = "jump", ["drug"] = "eat",
    };

    [Lasts(One.Login)] private static bool _hasGreeted;

    private Vector2 _walk;
    private float _floor;
    private bool _isBusy, _isOutdoors, _wasAsleep;
    private Clip? _lastVoice;

    /// <summary>The companion of the open home.</summary>
    public static CompanionFigure? Current { get => field.Alive() ? field : null; private set; }

    public bool IsActing => _isBusy;
    public bool IsEating { get; private set; }
    public RoleMotionType Motion { get; private set; } = RoleMotionType.idle;
    public bool IsStill => puppet.Loops || !puppet.Playing;
    public bool IsSpeaking => speech.Shown;

    public void Enter(bool outdoors)
    {
        (_isOutdoors, _walk) = (outdoors, outdoors ? gardenWalk : roomWalk);
        Node.Position = new Vector3((_walk.X + _walk.Y) / 2, _floor, 0);
        Hush();
        Settle();
    }

    /// <summary>Says a row of the table of bubbles, in English aloud if it has a recording.</summary>
    public void Say(int bubbleId)
    {
        if (ConfigManager.Instance.GetBubbleDBNode(bubbleId) is { } row)
            Say(DisplayLanguage.Pick(row.DialogueBubble, row.Eng), SpeechSeconds, Content.English ? row.Bgm : "");
    }

    /// <param name="voice">
    /// The line's recording, for when no page lies over the home and nobody else speaks. The bubble does not go before it has ended.
    /// </param>
    public void Say(string text, float seconds, string voice = "")
    {
        (speech.Shown, words.Text) = (true, text);
        speech.Get<ScaleTween>()!.Restart();

        // The recording of the line before must not go on under this one.
        var speaker = GameMusicSpace.Static_GetAudioSource(MusicSpaceType.dialogAudioClip);
        if (speaker?.Clip == _lastVoice) speaker?.Stop();
        if (UIManager.Instance.IsTopBelowGuide(UIBaseType.HomeView) && GameMusicSpace._Instance is { SpeaksWords: false }
            && GameMusicSpace.Static_GetAudioByName(voice, MusicSpaceType.dialogAudioClip) is { } clip)
        {
            GameMusicSpace.Static_PlayAudioByName(voice, MusicSpaceType.dialogAudioClip);
            (_lastVoice, seconds) = (clip, Math.Max(seconds, clip.Length));
        }
        Cancel(Hush);
        Later(Hush, seconds);
    }

    public void Chat() => Say(Companion.IsAsleep ? SleepLine : Companion.IsHungry ? HungryLine : Remark());

    /// <summary>Plays a motion with a face, then goes back to his own business.</summary>
    public void Act(string motion, string face = "joy", float seconds = 1.6f) => Begin(Acting(motion, face, seconds));

    /// <summary>Plays a motion, then another, until he is told something else.</summary>
    public void Play(string motion, bool loops, string? next, bool nextLoops) => Begin(Playing(motion, loops, next, nextLoops));

    public void Play(RoleMotionType motion, bool loop)
    {
        if (motion == RoleMotionType.frame_none || !puppet.Has(NameOf($"{motion}"))) Settle();
        else Begin(Playing($"{Motion = motion}", loop, null, false));
    }

    /// <summary>Walks to the bowl, which has moved, and does something there.</summary>
    public void Visit(float bowlX, RoleMotionType walk, RoleMotionType arrival, Action done) => Begin(Visiting(bowlX, walk, arrival, done));

    /// <summary>Walks to the bowl and empties it.</summary>
    public void Eat(float bowlX, Action done) => Begin(Eating(bowlX, done));

    protected override void OnMade() => (Current, _floor, _walk) = (this, Node.Position.Y, roomWalk);

    protected override void OnShown()
    {
        Hear(HomeEvents.CC_Hero_State, OnState);
        Hear(PlotCommand.ChangeWeierState, state => head.Name = "yuanxiao-head" + (state is PlotRoleState.shock ? "-afraid" : Mood));
        Hear(HomeEvents.C_Hero_Cast, _ => Act("cast", "proud", 2));
        Settle();
        if (Companion.IsAsleep) return;
        if (_hasGreeted) Chat();
        else Say(Greeting);
        _hasGreeted = true;
    }

    private static string Mood => Companion switch
    {
        { IsAsleep: true } => "-sleepy",
        { IsSick: true } => "-sick",
        { IsHungry: true } => "-hungry",
        _ => Companion["ROLE_SENTIMENT"] switch { < -20 => "-sad", > 70 => "-love", _ => "" },
    };

    private static string NameOf(string motion)
    {
        var name = motion.Replace("_in", "", StringComparison.Ordinal);
        return Alike.GetValueOrDefault(name, name);
    }

    private void OnState(object? _)
    {
        if (Companion.IsAsleep && !_wasAsleep) Say(GoodNight);
        if (_isBusy) return;
        if (Companion.IsAsleep && !_wasAsleep && !_isOutdoors) Begin(GoingToBed());
        else if (Companion.IsAsleep != _wasAsleep) Settle();
        else head.Name = "yuanxiao-head" + Mood;
    }

    // He speaks of rain only while it rains.
    private static int Remark()
    {
        var line = Chance.Int(Greeting + 1, SleepLine);
        return line == RainLine && WeatherModule.currentWeahter is not (WeatherModule.Rain or WeatherModule.Thunder) ? RainLine + 1 : line;
    }

    private void Hush() => speech.Shown = false;

    private void Begin(IEnumerator<Rest> act)
    {
        StopRoutines();
        (_isBusy, snore.Shown) = (true, false);
        Run(act);
    }

    private void Settle()
    {
        StopRoutines();
        IsEating = false;
        (_isBusy, _wasAsleep, snore.Shown, head.Name) = (false, Companion.IsAsleep, Companion.IsAsleep, "yuanxiao-head" + Mood);
        Node.Position = _wasAsleep && !_isOutdoors ? bedPlace : Node.Position with { Y = _floor };
        var motion = _wasAsleep ? RoleMotionType.sleep : RoleMotionType.idle;
        puppet.Play($"{motion}");
        if (motion != Motion) DispatchMethod.dispatchEvent(PlotCommand.DazeDoChangeBeg, Motion = motion);
        if (!_wasAsleep) Run(Strolling());
    }

    private IEnumerator<Rest> Strolling()
    {
        while (true)
        {
            yield return Rest.Seconds(Chance.Float(5, 10));
            if (!Companion.IsSick) yield return Rest.For(Run(Walking(Chance.Float(_walk.X, _walk.Y), Pace)));
            if (Chance.Int(0, 3) == 0 && !IsSpeaking) Chat();
        }
    }

    private IEnumerator<Rest> Walking(float x, float pace, string motion = "walk")
    {
        Face(x);
        puppet.Play(motion);
        while (MathF.Abs(x - Node.Position.X) > 1)
        {
            Node.Position += new Vector3(Math.Clamp(x - Node.Position.X, -pace * Now.GameStep, pace * Now.GameStep), 0, 0);
            yield return Rest.Frame;
        }
        puppet.Play("idle");
    }

    private IEnumerator<Rest> GoingToBed()
    {
        yield return Rest.For(Run(Walking(bedPlace.X, 3 * Pace)));
        Settle();
    }

    private IEnumerator<Rest> Acting(string motion, string face, float seconds)
    {
        head.Name = "yuanxiao-head-" + face;
        puppet.Play(motion);
        yield return Rest.Seconds(seconds);
        Settle();
    }

    private IEnumerator<Rest> Playing(string motion, bool loops, string? next, bool nextLoops)
    {
        while (TipsTeacher.curr.Alive()) yield return Rest.Frame;           // the prompt would hide what he does
        puppet.Play(NameOf(motion));
        for (var end = Now.Game + TrickSeconds; loops || (puppet.Playing && Now.Game < end);) yield return Rest.Frame;
        if (!loops && !puppet.Loops) yield return Rest.Seconds(1);
        if (next != null) yield return Rest.For(Run(Playing(next, nextLoops, null, false)));
        Settle();
    }

    private IEnumerator<Rest> Eating(float bowlX, Action done)
    {
        IsEating = true;
        head.Name = "yuanxiao-head-love";
        yield return Rest.For(Run(Walking(bowlX - Reach, 3 * Pace)));
        Face(bowlX);
        puppet.Play("eat");
        yield return Rest.Seconds(MealSeconds);
        done();
        DispatchMethod.dispatchEvent(ActorsEvents.DazeDoChangeEnd, (int)RoleMotionType.eat);
        Act("jump");
    }

    private IEnumerator<Rest> Visiting(float bowlX, RoleMotionType walk, RoleMotionType arrival, Action done)
    {
        var place = bowlX + MathF.CopySign(Reach, Node.Position.X - bowlX);
        if (MathF.Abs(Node.Position.X - bowlX) > Reach) yield return Rest.For(Run(Walking(place, Pace, NameOf($"{walk}"))));
        Face(bowlX);
        done();
        yield return Rest.For(Run(Playing($"{arrival}", false, null, false)));
    }

    private void Face(float x) =>
        puppet.Node.Scale = puppet.Node.Scale with { X = MathF.CopySign(puppet.Node.Scale.X, x - Node.Position.X) };
}
