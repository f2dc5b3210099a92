using Lantern.Game.Battle.Units.Tasks;

namespace Lantern.Game.Features.Home;

/// <summary>What a plot's role shows in one state.</summary>
public class StateItem
{
    public PlotRoleState state;
    public Node? obj;
}

/// <summary>Shows the node of a role's state. The dog also follows the states that plots call out.</summary>
public class PlotRoleBase : HomePiece
{
    public PlotRoleType type;
    public List<StateItem> stateArray = [];

    private PlotRoleState state;

    public PlotRoleState getState() => state;

    public void changeState(PlotRoleState newState)
    {
        Show(state, false);
        Show(state = newState, true);
    }

    protected override void OnShown()
    {
        if (type == PlotRoleType.dog) Hear(HomeEvents.ChangeWeierState, wanted => changeState(wanted as PlotRoleState? ?? state));
    }

    private void Show(PlotRoleState which, bool shown) => stateArray.FindLast(item => item.state == which)?.obj?.Shown = shown;
}
