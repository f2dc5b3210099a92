namespace Lantern.Game.Features.Home;

/// <summary>
/// The board of a shelf in the home, as wide as its items need. It hangs beside the companion's meters, or over them if it is too wide.
/// </summary>
public class HangingBoard : Component
{
    private const float Margin = 76, Beside = 182, RoomBeside = 900, Across = 1264;

    [Bound] public Picture board = null!;

    /// <summary>Sizes the board for the grid's cells. The given height is that of a board with one line of them.</summary>
    public void Fit(Grid cells, float height)
    {
        var (count, line) = (cells.Node.Children.Count(cell => cell.Shown), cells.PerLine > 0 ? cells.PerLine : int.MaxValue);
        board.Height = height + Math.Max((count - 1) / line, 0) * cells.Cell.Y;
        Widen(Math.Min(count, line) * cells.Cell.X + Margin);
    }

    protected override void OnMade() => Widen(board.Width);

    private void Widen(float width)
    {
        board.Width = width > RoomBeside ? Across : width;
        Node.Position = new Vector3(width > RoomBeside ? 0 : Beside, 0, 0);
    }
}
