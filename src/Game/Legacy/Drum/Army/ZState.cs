namespace Lantern.Game.Legacy.Drum;

/// <summary>A stored pose; templates write its place, and its size where it matters.</summary>
public class ObjectState
{
    public Vector3 position, scale = Vector3.One;
    public Quaternion rotaiton = Quaternion.Identity;
}

/// <summary>Poses that its node can take.</summary>
public class ZState : Component
{
    public List<ObjectState> haveState = [];

    /// <summary>Takes place and size; the turn stays.</summary>
    public void SetObjectState(ObjectState state) => (Node.Position, Node.Scale) = (state.position, state.scale);

    public void StartState()
    {
        if (haveState is [var first, ..]) SetObjectState(first);
    }

    public void AddState() => haveState.Add(GetNowState());
    public ObjectState? GetObjectState(int i) => haveState.ElementAtOrDefault(i);
    public List<ObjectState> GetObjectState() => haveState;
    public ObjectState GetNowState() => new() { position = Node.Position, rotaiton = Node.Turn, scale = Node.Scale };
}

/// <summary>Pops to the size of its second pose and eases back to that of the first, as the markers of the beat do.</summary>
public class ZChangeState : ZState
{
    /// <summary>The share of the way back that is gone in a second.</summary>
    public float speed = 1;

    public void Show() => Node.Scale = haveState[1].scale;

    protected override void OnFrame() =>
        Node.Scale = Vector3.Lerp(Node.Scale, haveState[0].scale, Math.Clamp(Now.GameStep * speed, 0, 1));
}
