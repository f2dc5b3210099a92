namespace Lantern.Game.Legacy.Drum;

/// <summary>A place, a turn and a size in the world.</summary>
public record struct PoseValue(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static PoseValue Of(Node node) => new(node.WorldPosition, node.WorldTurn, node.Scale);

    public static PoseValue Lerp(PoseValue from, PoseValue to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return new(Vector3.Lerp(from.Position, to.Position, share), Quaternion.Slerp(from.Rotation, to.Rotation, share),
            Vector3.Lerp(from.Scale, to.Scale, share));
    }

    public readonly void Apply(Node node) => (node.WorldPosition, node.WorldTurn, node.Scale) = (Position, Rotation, Scale);
}

/// <summary>Remembers poses of its node and brings it back to them, at once or little by little.</summary>
public class ShowValue : Component
{
    public List<PoseValue> showValue = [];
    public int showValueIndext;
    public bool canMove;
    public float changeSpeed = 1;

    private PoseValue _start;
    private float startTime;

    public int GetShowValueCount => Math.Max(1, showValue.Count);

    public void AddPoint() => showValue.Add(PoseValue.Of(Node));
    public void GetValue(int i) => showValue[i] = PoseValue.Of(Node);
    public void SetValue(int i) => showValue[i].Apply(Node);

    /// <summary>Goes to a pose in 1 / <paramref name="speed"/> seconds, and stays there.</summary>
    public void SetToValue(int i, float speed) =>
        (showValueIndext, changeSpeed, canMove, _start, startTime) = (i, speed, true, PoseValue.Of(Node), Now.Game);

    protected override void OnFrame()
    {
        if (canMove) PoseValue.Lerp(_start, showValue[showValueIndext], (Now.Game - startTime) * changeSpeed).Apply(Node);
    }
}
