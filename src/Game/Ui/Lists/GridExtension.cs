namespace Lantern.Game.Ui;

/// <summary>Brings the rows of a grid in from the left, one after the other.</summary>
public static class GridExtension
{
    private const float Way = 150, Seconds = 0.25f, Stagger = 0.02f;

    public static void SetAlpha0(this Grid grid)
    {
        foreach (var area in grid.Node.Below<Area>().Where(area => area.Node != grid.Node)) area.Alpha = 0;
    }

    /// <summary>Returns the seconds it takes; then <paramref name="finishedCb"/> is called, even if the grid is gone.</summary>
    public static float PlayTween(this Grid grid, Action? finishedCb = null)
    {
        grid.LayOut();
        foreach (var (place, row) in grid.Node.Children.Where(row => row.Shown).Index())
        {
            var home = row.Position;
            row.Position = home with { X = home.X - Way };
            row.MoveTo(home, Seconds).Wait = place * Stagger;
            foreach (var area in row.Below<Area>()) area.Node.FadeTo(1, Seconds).Wait = place * Stagger;
        }

        var total = grid.Node.Children.Count * Stagger + Seconds;
        if (finishedCb != null) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(finishedCb, DelayFixed.getInstance.Node, total);
        return total;
    }
}
