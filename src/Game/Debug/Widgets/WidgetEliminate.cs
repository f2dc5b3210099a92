/*
 * Ties a list of pictures to the lattice of the rules on the same node. OnMade fixes each
 * picture's row and column and passes its taps on; OnLate reads the lattice and the selection
 * back, so no game state is kept here.
 */
namespace Lantern.Game.Debug;

/// <summary>Shows the grid of <see cref="Eliminate"/> and hands it the taps.</summary>
public class WidgetEliminate : Component
{
    private static readonly string[] Signs = ["Race_001", "Race_002", "Race_003", "Race_004", "Star_005"];

    [Bound] public List<Picture> m_cells = [];

    private MyPoint3D[] _places = [];

    private Eliminate Rules => Node.Get<Eliminate>()!;

    protected override void OnMade()
    {
        var (rows, columns) = ((int)Eliminate.Size.X, (int)Eliminate.Size.Y);
        // Pictures are counted row by row: with 5 columns, index 7 is row 1, column 2.
        _places = [.. m_cells.Select((_, i) =>
            new MyPoint3D(i % columns, i / columns, 0) { _row = i / columns % rows, _col = i % columns })];
        foreach (var (cell, place) in m_cells.Zip(_places))
            cell.Node.Need<Listener>().onClick = _ => Rules.AddHaveSelectObject(new Vector2(place._row, place._col));
    }

    protected override void OnLate()
    {
        if (Rules.lattice.Length == 0) return;
        foreach (var (cell, place) in m_cells.Zip(_places))
        {
            // The lattice value is an index into Signs, so it must lie from 0 to 4.
            cell.Node.Find("sign")!.Get<Picture>()!.Name = Signs[Rules.lattice[place._row][place._col]];
            var chosen = Rules.haveSelectObject.Exists(one => one.selectPoint == new Vector2(place._row, place._col));
            cell.Node.Scale = new Vector3(chosen ? 0.85f : 1);
        }
    }
}
