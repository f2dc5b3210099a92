namespace Lantern.Game.Battle.Units;

public enum PlotRoleType { none, cat, dog }

public enum PlotRoleState { none, normal, shock }

/// <summary>What a plot's role shows in one state.</summary>
public class StateItem
{
    public PlotRoleState state;
    public Node? obj;
}

/// <summary>A role of the home that plots move.</summary>
public interface IPlotRole
{
    RoleMotionType Motion { get; }

    /// <summary>Its motion has ended.</summary>
    bool IsStill { get; }

    /// <summary>Plays a motion; <see cref="RoleMotionType.frame_none"/> lets the role act by itself again.</summary>
    void Play(RoleMotionType motion, bool loop);
}

/// <summary>Shows the node of a role's state. The dog also follows the states that plots call out.</summary>
public class PlotRoleBase : Component, IPlotRole
{
    public PlotRoleType type;
    public List<StateItem> stateArray = [];

    private readonly Ears _ears = new();
    private PlotRoleState state;

    public RoleMotionType Motion { get; private set; } = RoleMotionType.idle;
    public bool IsStill => Puppet.Loops || !Puppet.Playing;

    private Puppet Puppet => field ??= Node.Below<Puppet>(hidden: true)[0];

    public void Play(RoleMotionType motion, bool loop)
    {
        Motion = motion == RoleMotionType.frame_none ? RoleMotionType.idle : motion;
        Puppet.Play($"{Motion}");
    }

    /// <summary>Walks to a place, and there turns to the left or to the right.</summary>
    public void Walk(Vector3 place, float seconds, bool left)
    {
        Face(place.X < Node.Position.X);
        Play(RoleMotionType.walk, true);
        Node.MoveTo(place, seconds);
        Later(() =>
        {
            Face(left);
            Play(RoleMotionType.idle, true);
        }, seconds);
    }

    public void Face(bool left) => Puppet.Node.Scale = Puppet.Node.Scale with { X = MathF.Abs(Puppet.Node.Scale.X) * (left ? -1 : 1) };

    public PlotRoleState getState() => state;

    public void changeState(PlotRoleState newState)
    {
        hideState(state);
        showState(state = newState);
    }

    protected override void OnShown()
    {
        if (type == PlotRoleType.dog) _ears.Hear(PlotCommand.ChangeWeierState, wanted => changeState(wanted as PlotRoleState? ?? state));
    }

    protected override void OnHidden() => _ears.Close();

    private void showState(PlotRoleState cstate) => NodeOf(cstate)?.Shown = true;

    private void hideState(PlotRoleState cstate) => NodeOf(cstate)?.Shown = false;

    private Node? NodeOf(PlotRoleState cstate) => stateArray.FindLast(item => item.state == cstate)?.obj;
}
