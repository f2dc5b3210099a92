namespace Lantern.Engine;

// Fills what a window of another shape than the stage leaves free around it.
internal sealed partial class Painter
{
    /// <summary>Hangs cloth around the view, in a window of the given size.</summary>
    public void Surround(Image cloth, PixelBox view, int width, int height)
    {
        Surrounding = _batches.Count;
        (Transform, _tint, _color, _extra, Unseen) = (Matrix3x2.Identity, Color.White, uint.MaxValue, 0, false);
        var cut = Sheets.CutOf(cloth, new Vector2(_scale));
        foreach (var room in (ReadOnlySpan<PixelBox>)[new(0, 0, view.Left, height), new(view.Right, 0, width, height),
            new(0, 0, width, view.Top), new(0, view.Bottom, width, height)])
        {
            // Starts at a multiple of the cloth's size, so that its folds run on from one side to the next.
            _clip = room;
            for (var y = room.Top - room.Top % cut.Height; y < room.Bottom; y += cut.Height)
                for (var x = room.Left - room.Left % cut.Width; x < room.Right; x += cut.Width)
                    Quad(cut, new Vector2(x, y), new Vector2(x + cut.Width, y + cut.Height), Vector2.Zero, Vector2.One);
        }
    }
}
