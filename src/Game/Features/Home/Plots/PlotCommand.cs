namespace Lantern.Game.Features.Home;

/// <summary>The events that may begin a plot of the home, or move its roles.</summary>
public static class PlotCommand
{
    public const string LevelChange = "LevelChange";
    public const string UseGoods = "UserGoods";
    public const string RefreshPlot = "RefreshPlot";
    public const string BrokenRoom = "BrokeRoom";
    public const string ChangeWeierState = "ChangeWeierState";
    public const string DazeDoChangeBeg = "DazeDoChangeBeg";
}
