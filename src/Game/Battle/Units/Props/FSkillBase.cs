/*
 * Runs a cast as a set of deadlines in game time. mPlay sets them all at once, and OnFrame acts on
 * each in the first frame that reaches it, so the delays count from the cast and not from one
 * another. While the cast lasts, the box is fitted to the camera's view; what it meets goes out as
 * an event that carries the skill itself.
 */
namespace Lantern.Game.Battle.Units;

/// <summary>A skill over the whole screen: some time into the cast, its volume opens for a second and reports what it touches.</summary>
public class FSkillBase : Component
{
    public const string COLLIDER_ENEMY = "SkillPlayManagerCOLLIDER_ENEMY";

    /// <summary>
    /// NotDue marks a deadline that is not set.
    /// </summary>
    private const float OpenSeconds = 1, Depth = 100, NotDue = -1;

    [Bound] public Node? mTarget;
    [Bound] public Camera? mCamera3D;

    public string mStartAudio = "", mAttackAudio = "", mOverAudio = "";
    public float mStartDelay, mColliderDelay = 2, mOverAudioDelay = 2, mOverDelay = 3;
    public float mAttack, mCool;
    public int mTeam;

    private float _coolEndLife = NotDue, _startEndTime = NotDue, _colliderEndTime = NotDue, _closeTime = NotDue;
    private float _overAudioEndTime = NotDue, _overEndTime = NotDue;

    /// <summary>What the volume last met.</summary>
    public Node? mEnemy { get; private set; }

    public bool mIsPlay { get; private set; }
    public bool mIsCooling => Now.Game <= _coolEndLife;
    public virtual bool canPlay => false;
    public virtual bool isLock => true;

    public virtual void mPlay()
    {
        // With the default delays, a cast at 10 opens the volume at 12 and stops at 13.
        var now = Now.Game;
        (mIsPlay, _coolEndLife, _startEndTime, _colliderEndTime) = (true, now + mCool, now + mStartDelay, now + mColliderDelay);
        (_overAudioEndTime, _overEndTime) = (now + mOverAudioDelay, now + mOverDelay);
        updateColliderSize();
    }

    public virtual void mStop() => (mIsPlay, _coolEndLife, _overEndTime) = (false, NotDue, NotDue);

    /// <summary>
    /// The world point at the screen's zero corner; getSize doubles its distance from the camera,
    /// so 400 across gives a width of 800.
    /// </summary>
    public Vector3 getMinPos() => mCamera3D?.ToWorld(Vector3.Zero) ?? default;

    /// <summary>How much of the world the camera sees.</summary>
    public Vector3 getSize() => mCamera3D is { } camera ? 2 * Vector3.Abs(camera.Node.WorldPosition - getMinPos()) : default;

    public void updateColliderSize()
    {
        if (mCamera3D == null) return;
        Node.Get<Box>()?.Size = getSize() with { Z = Depth };
        // Keeps its own Z, so only X and Y follow the camera.
        Node.WorldPosition = mCamera3D.Node.WorldPosition with { Z = Node.WorldPosition.Z };
    }

    protected virtual void mStart() => playSound(mStartAudio);

    /// <summary>Plays a sound, in the skills that have any.</summary>
    protected virtual void playSound(string name) { }

    protected override void OnMade() => Node.Get<Box>()?.Enabled = false;

    protected override void OnFrame()
    {
        if (HasCome(ref _colliderEndTime)) Open();
        if (HasCome(ref _closeTime)) Node.Get<Box>()?.Enabled = false;
        if (HasCome(ref _startEndTime)) mStart();
        if (HasCome(ref _overAudioEndTime)) playSound(mOverAudio);
        if (HasCome(ref _overEndTime)) mStop();
        if (mIsPlay) updateColliderSize();
    }

    protected override void OnMeet(Volume mine, Volume other)
    {
        // Set before the event goes out, as listeners get only the skill and the next contact
        // overwrites this.
        mEnemy = other.Node;
        DispatchMethod.dispatchEvent(COLLIDER_ENEMY, this);
    }

    private static bool HasCome(ref float due)
    {
        if (due == NotDue || Now.Game < due) return false;
        // Clearing the deadline makes it fire once per cast.
        due = NotDue;
        return true;
    }

    private void Open()
    {
        Node.Get<Box>()?.Enabled = true;
        // Counts from the frame that really opened the box, so a late frame doesn't shorten the
        // second.
        _closeTime = Now.Game + OpenSeconds;
        playSound(mAttackAudio);
    }
}
