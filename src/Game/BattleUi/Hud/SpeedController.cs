namespace Lantern.Game.BattleUi;

/// <summary>A marker that creeps to the height that stands for the present speed, and sets the speed when it is dragged.</summary>
public class SpeedController : Component
{
    public const string ChangeSpeed = "SpeedControllerChangeSpeed";

    public float high = 200, low = -200;

    /// <summary>How far it creeps in a frame.</summary>
    public float MoveSpeed = 1;

    /// <summary>The handle that goes with the marker.</summary>
    public Node? drag;

    private static PianoInputController? RelayedDrums => Combat.IsRelayed ? GameData.pianoController : null;

    private static float Slowest => PVEManager.Instance.MinMusicSpeed;

    private static float RangeTime => PVEManager.Instance.MaxMusicSpeed - Slowest;

    private float RangeLong => high - low;

    private float targetHigh => low + Math.Clamp((getTimeScale() - Slowest) / RangeTime, 0, 1) * RangeLong;

    /// <summary>In a relayed fight only the music has a speed.</summary>
    public static float getTimeScale() => RelayedDrums?.getMusicTimeScale() ?? Now.Scale;

    public static void setTimeScale(float speed)
    {
        if (Combat.IsRelayed) RelayedDrums?.setMusicTimeScale(speed);
        else Now.Scale = speed;
    }

    public void OnChangeSpeed(object? _) => setTimeScale(Slowest + (Node.Position.Y - low) / RangeLong * RangeTime);

    protected override void OnFirst() => DispatchMethod.registerEvent(ChangeSpeed, OnChangeSpeed);

    protected override void OnFrame()
    {
        if (FilmHush.IsOn) return;
        var way = targetHigh - Node.Position.Y;
        if (Math.Abs(way) <= MoveSpeed) return;
        Node.Position += Vector3.UnitY * Math.Sign(way) * MoveSpeed;
        drag?.Position = Node.Position;
    }
}
