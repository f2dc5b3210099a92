/*
 * Shows how a series stands and animates the streak banner. Each call of setSerail rebuilds the
 * figures hidden, and routines then reveal them one by one. At 4 and 8 the running routines are
 * stopped and a chain starts: badge with sound, unrolling banner, then figures and looping
 * pictures side by side. Other streaks from 5 up only reveal their new figures, and below 4 an
 * open banner rolls up. The routines share NumList and runXH, so they check both after waiting.
 */
namespace Lantern.Game.Features.Study;

/// <summary>The standing of a series: misses still allowed, progress, and the streak from its fourth answer on.</summary>
public class TopObject : Component
{
    private const int BlueStreak = 4, PurpleStreak = 8, MostShown = 99;

    // The banner's pictures: it unrolls with the first ones, and then the others take turns.
    private const int LastOpening = 5, FirstLooping = 6, LastLooping = 10;

    private const float FrameSeconds = 0.1f, GrowSeconds = 1, FigureSeconds = 0.5f;
    private const float FigureStep = 80, UnitPlace = -38, TenPlace = -78;

    [Bound] public Slider LeftProgress = null!;
    [Bound] public Label LeftNum = null!, progressText = null!;
    [Bound] public Picture BgSprite = null!, BlueSprite = null!, PurpleSprite = null!;
    [Bound] public Node NumSprite = null!, LianJiLabel = null!;

    /// <summary>The figures of the streak, tens first.</summary>
    public readonly List<Node> NumList = [];

    /// <summary>
    /// True while the banner's pictures take turns; setting it to false ends that loop at its next
    /// check.
    /// </summary>
    public bool runXH;

    /// <summary>
    /// The divisor is at least 1, so an empty series shows 0 progress; 3 right of 10 gives 0.3 and
    /// "3/10".
    /// </summary>
    public void refresh(int left, int right, int sum) =>
        (LeftProgress.Value, LeftNum.Text, progressText.Text) = ((float)right / Math.Max(1, sum), $"{left}", $"{right}/{sum}");

    public void setSerail(int run)
    {
        // Above 99 nothing is touched, so the figures already on show stay.
        if (run > MostShown) return;
        NumSprite.clearAllChild();
        NumList.Clear();
        LianJiLabel.Shown = false;
        if (run < BlueStreak)
        {
            StopRoutines();
            runXH = false;
            if (BgSprite.Node.Shown) Run(Close());
            return;
        }

        ShowAllNum(run);
        if (run is not (BlueStreak or PurpleStreak)) Run(ShowSerailNum());
        else
        {
            StopRoutines();
            runXH = false;
            Run(run == BlueStreak ? ShowSerailBlue() : ShowSerailPurple());
        }
    }

    private void ShowAllNum(int run)
    {
        // A single figure sits at -38 and the label at 42. For 12 the figures sit at -78 and 2,
        // and the label at 82.
        var place = run < 10 ? UnitPlace : TenPlace;
        foreach (var figure in $"{run}")
        {
            var picture = NumSprite.AddRow<Picture>("StreakFigure@01");
            // NumList holds the figures added so far, so this is true for the last one: 5 gives
            // "b5", 12 gives "p1" and "p2".
            var isUnit = NumList.Count == $"{run}".Length - 1;
            picture.Name = $"{(isUnit && run < PurpleStreak ? "b" : "p")}{figure}";
            (picture.Node.Position, picture.Node.Shown) = (new Vector3(place, 0, 0), false);
            NumList.Add(picture.Node);
            place += FigureStep;
        }
        LianJiLabel.Position = new Vector3(place, -20, 0);
    }

    private IEnumerator<Rest> ShowSerailBlue() => ShowBadge(BlueSprite, "4Quadra_streak");
    private IEnumerator<Rest> ShowSerailPurple() => ShowBadge(PurpleSprite, "8Holy_streak");

    private IEnumerator<Rest> ShowBadge(Picture badge, string sound)
    {
        (BgSprite.Node.Shown, badge.Node.Shown) = (true, true);
        Grow(badge.Node, 0);
        GameMusicSpace.Static_PlayAudioByName(sound, MusicSpaceType.questionAudioClip);
        var sounds = GameMusicSpace.Static_GetPlayingAudioTime(MusicSpaceType.questionAudioClip);
        // Waits for as long as the sound lasts, or one second when no playing time is reported.
        yield return Rest.Seconds(sounds > 0 ? sounds : GrowSeconds);
        badge.Node.Shown = false;
        Run(ShowSerailAnim());
    }

    private IEnumerator<Rest> ShowSerailAnim()
    {
        for (var frame = 1; frame <= LastOpening; frame++)
        {
            yield return Rest.Seconds(FrameSeconds);
            ShowFrame(frame);
        }
        runXH = true;
        Run(ShowSerailNum());
        Run(NormalSerailAnim());
    }

    private IEnumerator<Rest> NormalSerailAnim()
    {
        for (var frame = FirstLooping; runXH; frame = frame == LastLooping ? FirstLooping : frame + 1)
        {
            yield return Rest.Seconds(FrameSeconds);
            ShowFrame(frame);
        }
    }

    private IEnumerator<Rest> Close()
    {
        foreach (var badge in (Picture[])[BlueSprite, PurpleSprite]) badge.Node.Shown = false;
        for (var frame = LastOpening; frame > 0; frame--)
        {
            ShowFrame(frame);
            yield return Rest.Seconds(FrameSeconds);
        }
        BgSprite.Node.Shown = false;
    }

    private IEnumerator<Rest> ShowSerailNum()
    {
        // Walks a copy, because setSerail may clear and refill NumList during a wait; a figure
        // that is gone ends the routine.
        foreach (var figure in NumList.ToList())
        {
            if (!figure.Alive()) yield break;
            figure.Shown = true;
            Grow(figure, 1.5f);
            yield return Rest.Seconds(FigureSeconds);
        }
        // The list may belong to a newer streak by now. If its last figure is still hidden, the
        // label is left to the routine that reveals it.
        if (NumList.Count == 0 || !NumList[^1].Shown) yield break;
        LianJiLabel.Shown = true;
        Grow(LianJiLabel, 1.5f);
    }

    private void ShowFrame(int number) => BgSprite.Name = $"DoubleHit{number:D2}";

    private static void Grow(Node node, float from)
    {
        node.Scale = new Vector3(from);
        node.ScaleTo(Vector3.One, GrowSeconds, Ease.OutBack);
    }
}
