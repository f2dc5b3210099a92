/*
 * Holds one buff for a slot: refresh fills and shows it, reset empties and hides it, and a tap
 * passes the row and end time to the dialog of the BuffModel above.
 */
namespace Lantern.Game.Features.MainCity;

/// <summary>One slot of the buff bar; an empty one is not seen.</summary>
public class BuffItem : Component
{
    [Bound] public Picture texture = null!;
    [Bound] public Label? label;
    public long end;

    public BuffDBNode? Row { get; private set; }

    public void refresh(BuffDBNode row, int num, long end)
    {
        (Row, this.end, texture.Name, Node.Shown) = (row, end, row.IconId, true);
        label?.Text = num > 1 ? $"{num}" : "";
    }

    public void reset() => (Row, Node.Shown) = (null, false);

    [Op]
    public void clickItem()
    {
        if (Row != null) Node.Above<BuffModel>()?.dialog.refresh(Row, end);
    }
}
