namespace Lantern.Game.Legacy.Drum;

/// <summary>A shot: it flies in an arc, hits where it lands and for a moment also around that place, and then vanishes.</summary>
public class ArrowMove : Component
{
    /// <summary>Seconds after which a shot that has hit nothing vanishes.</summary>
    public const float LongestFlight = 5;

    private const float Weight = 0.7f, ArmedAfter = 0.2f, SpreadsAfter = 0.2f, SpreadSpeed = 10, ClearsBy = 1;

    public int team;
    public float speed = 1, gravity = 15;

    /// <summary>By how many of its own lengths the hit spreads.</summary>
    public float aroundRange = 0.5f;

    /// <summary>Seconds from landing to the puff.</summary>
    public float showTime = 0.1f;

    /// <summary>How far before its middle the spark of a hit shows.</summary>
    public float attackShowDistance = 0.3f;

    public string hitSoundName = "";
    [Bound] public Node? showMesh;
    [Bound] public Particles? showParticle;

    /// <summary>The trail behind it.</summary>
    [Bound] public Particles? showE;

    public Vector3 velocity;
    public bool isShow, canMove, isHarm, isFind;

    private PositionMove? positionMove;
    private Box boxCollider = null!;

    public event Action<Volume, Node>? triggerEvent;

    public void SetTeam(int side) => team = side;
    public void SetPositionMove(PositionMove shooter) => positionMove = shooter;

    /// <summary>Aims; every shot flies a little differently.</summary>
    public void SetVelocity(float x, float y, float z) => velocity = new Vector3(x * (1 - 0.1f * Chance.Int(-2, 2)), y + gravity, z);

    /// <summary>Aims at a place so far away and so much higher or lower. Answers the x at which the shot will land.</summary>
    public float Aim(float away, float up)
    {
        var rise = MathF.Max(gravity, 2 * MathF.Sqrt(gravity * MathF.Max(0, up + ClearsBy)));
        var flight = (rise + MathF.Sqrt(rise * rise - 4 * gravity * up)) / (2 * gravity);
        SetVelocity(away / flight, rise - gravity, 0);
        return Node.WorldPosition.X + velocity.X * flight;
    }

    public void SetShow(bool visible)
    {
        isShow = canMove = boxCollider.Enabled = visible;
        SetShowE(visible);
        if (!visible) return;
        StopRoutines();
        Cancel();
        Later(WaitTimeHarm, ArmedAfter);
        Later(Vanish, LongestFlight);
    }

    /// <summary>Shows or hides the shot and its trail.</summary>
    public void SetShowE(bool on)
    {
        showMesh?.Shown = on;
        ZGameClass.ChangeEmit(showE, on);
    }

    public void Move()
    {
        velocity.Y -= Now.GameStep * gravity * speed * 2 * Weight;
        Node.WorldPosition += velocity * Now.GameStep * speed * Weight;
        Node.Angles = new Vector3(0, 0, MathF.Atan2(velocity.Y, velocity.X) * 180 / MathF.PI);
    }

    protected override void OnMade()
    {
        boxCollider = Node.Get<Box>()!;
        SetShow(false);
    }

    protected override void OnFrame()
    {
        if (canMove) Move();
    }

    protected override void OnMeet(Volume mine, Volume other)
    {
        if (!isHarm) return;
        var isFloor = other.Node.Tag == "Floor";
        var unit = other.Solid || isFloor ? other.Node.Above<PlayersProperty>() : null;
        if (!isFloor && (unit == null || unit.team == team || unit.isDie)) return;
        if (unit != null && positionMove.Alive()) positionMove.Z7_TriggerEnter(other, ColliderEnter.Blow);
        positionMove?.ShowAttackEmit(Node.WorldPosition + Vector3.Normalize(velocity) * attackShowDistance);
        triggerEvent?.Invoke(other, Node);
        if (isFind) return;
        isFind = true;
        Run(WaitHitTime());
    }

    private void WaitTimeHarm() => isHarm = true;
    private void Vanish() => Node.Destroy();

    private IEnumerator<Rest> WaitHitTime()
    {
        if (ZGameClass.GameState == ZGameClass.Playing) ZSound.Effect(hitSoundName);
        canMove = false;
        yield return Rest.Seconds(showTime);
        showParticle?.Play();
        yield return Rest.Seconds(SpreadsAfter - showTime);
        SetShowE(false);
        Run(WaitTimeFind());
    }

    // The box grows around the landing place, and every unit that it touches is hit, too.
    private IEnumerator<Rest> WaitTimeFind()
    {
        var startSize = boxCollider.Size;
        for (var grown = 0f; grown < aroundRange; grown += Now.GameStep * SpreadSpeed)
        {
            boxCollider.Size = startSize * (grown + 1);
            yield return Rest.Frame;
        }
        isHarm = false;
        Node.Destroy(1);
    }
}

/// <summary>Shoots an arrow whenever the unit's motion calls for one.</summary>
public class ArrowBow : Component
{
    /// <summary>The template of what is shot.</summary>
    public string arrow = "DrumArrow@01";

    /// <summary>The template of the mark at the place where the shot will land; empty for none.</summary>
    public string mark = "";

    /// <summary>How far a shot without a target goes.</summary>
    public float reach = 7;

    public Vector3 from = new(0.4f, 1.2f, 0);

    private bool _hasWarned;

    protected override void OnFirst()
    {
        if (Node.Below<DrumFigure>(hidden: true).FirstOrDefault() is { } figure) figure.Shot += Shoot;
    }

    private void Shoot()
    {
        var shooter = Node.Get<PositionMove>()!;
        var way = shooter.enermyObject.Alive()
            ? shooter.enermyObject.Node.WorldPosition - Node.WorldPosition : new Vector3(reach, 0, 0);
        var shot = Content.Make(arrow, Node.Parent)!.Get<ArrowMove>()!;
        shot.Node.WorldPosition = Node.WorldPosition + from;
        shot.SetPositionMove(shooter);
        shot.SetTeam(shooter.playerProperty.team);
        var fallsAt = shot.Aim(way.X, way.Y);
        shot.SetShow(true);
        if (mark != "") Announce(shot, new Vector3(fallsAt, Node.WorldPosition.Y + way.Y, 0));
    }

    // The army always warns of the first shot; of later ones only when it has nothing else to say.
    private void Announce(ArrowMove shot, Vector3 place)
    {
        var sign = Content.Make(mark, Node.Parent)!;
        sign.WorldPosition = place;
        sign.Destroy(ArrowMove.LongestFlight);
        shot.triggerEvent += (_, _) => sign.Destroy();
        DrumBox.Find<ShowSay>()?.SetSayText(DrumText.Any(DrumText.BoulderText), force: !_hasWarned);
        _hasWarned = true;
    }
}
