/*
 * Plays its puppet repeat_num times, then picks a follower and gives it to the callback passed to
 * Play. OnFrame watches the progress and counts the runs down, showNext chooses a frame later, and
 * hiding the node cancels both.
 */
namespace Lantern.Game.Battle.Actors;

/// <summary>One flip-book motion of a set: plays its puppet a number of times, then chooses what follows.</summary>
public class RoleFrameAnimItem : Component
{
    private const int StayIdlePercent = 95;

    public RoleMotionType type;
    public List<RoleMotionType> next = [];
    public int repeat_num = 1;

    private Puppet? anim;
    private Action<RoleMotionType>? overCallFunc;
    private bool _isLoop;
    private int left_num;

    public bool isPlay { get; private set; }

    public Puppet? GetAnim() => anim ??= Node.Get<Puppet>();

    public void Play(bool isLoop, Action<RoleMotionType>? func)
    {
        _isLoop = isLoop;
        overCallFunc = func;
        left_num = repeat_num;
        Play();
    }

    public void Play()
    {
        isPlay = true;
        GetAnim()?.Play(type.ToString(), loop: false);
    }

    public IEnumerator<Rest> showNext()
    {
        yield return Rest.Frame;
        var chosen = next.Count > 0 ? next[Chance.Int(0, next.Count)] : RoleMotionType.frame_none;
        // Idle repeats itself on draws of 0 to 94 and moves on with 95 to 99, whatever _isLoop
        // says; other motions repeat only when looping with nothing to follow.
        var again = type == RoleMotionType.daze_idle_normal
            ? Chance.Int(0, 100) < StayIdlePercent
            : chosen == RoleMotionType.frame_none && _isLoop;
        overCallFunc?.Invoke(again ? type : chosen);
    }

    protected override void OnFrame()
    {
        if (!isPlay || GetAnim() is { Progress: < 1 })
            return;
        isPlay = false;
        // With repeat_num 3 the count goes 2, 1, 0 and the motion runs three times; 0 or less
        // still gives one run.
        if (--left_num > 0)
            Play();
        else
            Run(showNext());
    }

    protected override void OnHidden()
    {
        isPlay = false;
        GetAnim()?.Stop();
        StopRoutines();
    }
}
