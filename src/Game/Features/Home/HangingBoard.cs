namespace Lantern.Game.Features.Home;

/// <summary>The board of a shelf in the home: no wider than what lies on it. It hangs beside the companion's meters, or covers them when it must.</summary>
public class HangingBoard : Component
{
    private const float Margin = 76, Beside = 182, RoomBeside = 900, Across = 1264;

    [Bound] public Picture board = null!;

    /// <summary>Takes as many lines as the cells of the grid need; the height is that of the first.</summary>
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
