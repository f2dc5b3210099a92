/*
 * Draws the laid-out text of a label letter by letter: first the shadows or rims, then the faces
 * with their gradient and underline. Paint has CutLetters fetch the glyph images, called cuts,
 * that match the layout, the sheets, the pixel density and the rim. The lists of cuts run index
 * for index with the letters of the layout. When only the size in pixels changes, the old cuts
 * stay in use until no new one is blank; then the two pairs of lists swap places.
 */
using System.Runtime.InteropServices;

namespace Lantern.Engine;

public partial class Label
{
    /// <summary>A text of up to so many letters, such as a clock's, changes at once; a longer one may come a little later.</summary>
    private const int ShortText = 12;

    // The letters that are shown, and those of another size that take their place once all of them are drawn.
    private List<Cut> _faces = [], _rims = [], _nextFaces = [], _nextRims = [];
    /// <summary>
    /// The first tells what the shown lists were cut for, the second what was last requested into
    /// the next lists. They differ while a new size is awaited, and the second keeps the same cuts
    /// from being requested in each frame.
    /// </summary>
    private (int Layout, int Generation, float Density, float Rim) _shownFor, _cutFor;
    private CutChoice _choice;
    private bool _isWhole;

    internal override void Paint(Painter painter)
    {
        if (Text.Length == 0) return;
        var (layout, corner) = (Layout, TextCorner);
        // Leaves half a letter size of room on each side, so that a label is not dropped while a
        // rim or shadow could still be seen.
        var reach = layout.Size + new Vector2(Size);
        if (!painter.Sees(new Rect(corner.X + layout.Size.X / 2, corner.Y - layout.Size.Y / 2, reach.X, reach.Y))) return;

        CutLetters(painter, layout, painter.TextDensity(ref _choice));
        // Must be the density of the shown cuts, not the one just asked for: old cuts may still be
        // in use, and their pixels convert to design units only by their own density.
        var density = _shownFor.Density;
        if (_choice.Exact) painter.Snap(corner);

        var first = painter.Vertices.Length;
        var letters = CollectionsMarshal.AsSpan(layout.Letters)[..Math.Min(Revealed, layout.Letters.Count)];
        // All shadows or rims come before any face, so none covers a neighbouring letter. A shadow
        // reuses the faces, moved right and down; only a rim has cuts of its own.
        if (Outline != Outline.None)
        {
            var shadow = Outline == Outline.Shadow;
            var from = shadow ? corner + OutlineDistance * new Vector2(1, -1) : corner;
            painter.Tint(OutlineColor with { A = OutlineColor.A * Alpha }, Gray);
            for (var i = 0; i < letters.Length; i++) painter.Glyph(shadow ? _faces[i] : _rims[i], Foot(letters[i], from, density), density);
        }
        for (var i = 0; i < letters.Length; i++) PaintLetter(painter, letters[i], _faces[i], Foot(letters[i], corner, density), density);

        // Hidden while letters are missing: words with gaps could be misread.
        _isWhole = _isWhole || !Lacks();
        if (!_isWhole) painter.HideWhile(Lacks, first);
    }

    private bool Lacks() => _faces.Exists(static cut => cut.Blank || cut.Pending) || _rims.Exists(static cut => cut.Blank || cut.Pending);

    private void PaintLetter(Painter painter, in Letter letter, Cut face, Vector2 foot, float density)
    {
        // A colour from the markup replaces both the label's colour and its gradient, but still
        // fades with Alpha.
        var marked = letter.Marks.Color;
        painter.Tint(marked is { } color ? color with { A = color.A * Alpha } : Color, Gray);
        if (marked == null && (Upper ?? Lower) != null)
        {
            // Pixels become letter sizes: an offset of 34 at density 2 and size 20 gives 0.85, the
            // full upper colour. A height of 38 puts the foot at -0.1, the full lower colour.
            var top = face.Offset.Y / density / letter.Size;
            painter.Glyph(face, foot, density, Shade(top), Shade(top - face.Height / density / letter.Size));
        }
        else
        {
            painter.Glyph(face, foot, density);
        }
        if (!letter.Marks.Underline) return;
        var from = foot - new Vector2(0, letter.Size * 0.14f);
        painter.Quad(painter.Plain, from, from + new Vector2(letter.Advance + 1, -MathF.Max(1, letter.Size / 16)), Vector2.Zero,
            Vector2.One);
    }

    // Height counts in letter sizes from the base line; Chinese letters reach from -0.1 to 0.85.
    private Color Shade(float height) => Color.Lerp(Lower ?? Color.White, Upper ?? Color.White, Math.Clamp((height + 0.1f) / 0.95f, 0, 1));

    // Letters stand on whole pixels; the rest of a pixel is part of their cut.
    private static Vector2 Foot(in Letter letter, Vector2 corner, float density) =>
        corner + new Vector2(MathF.Floor(letter.X * density), -MathF.Round(letter.Base * density)) / density;

    private void CutLetters(Painter painter, TextLayout layout, float density)
    {
        var sheets = painter.Sheets;
        var isRimmed = Outline is Outline.Outline or Outline.Outline8;
        // A distance of (1.5, 1.5) reaches about 2.12 for Outline8, but 1.5 for Outline.
        var reach = Outline == Outline.Outline8 ? OutlineDistance.Length() : MathF.Max(OutlineDistance.X, OutlineDistance.Y);
        var rim = isRimmed ? reach * density : 0;
        var wanted = (layout.Version, sheets.Generation, density, rim);
        if (_shownFor == wanted) return;
        if (_cutFor != wanted)
        {
            _cutFor = wanted;
            _nextFaces.Clear();
            _nextRims.Clear();
            var changes = _shownFor.Layout != 0 && layout.Letters.Count <= ShortText;
            foreach (var letter in layout.Letters)
            {
                var x = letter.X * density;
                // The fraction of a pixel is rounded down to thirds, so that nearby positions
                // share a cut: 10.5 pixels gives 1/3, and Foot places the letter at 10.
                var key = new GlyphKey(
                    letter.Glyph, letter.Size * density, MathF.Floor((x - MathF.Floor(x)) * 3) / 3, 0, letter.Marks.Italic);
                _nextFaces.Add(sheets.CutOf(key, changes));
                if (isRimmed) _nextRims.Add(sheets.CutOf(key with { Rim = rim }, changes));
            }
        }
        // Old cuts may stay only for the same letters with rims present or absent as before.
        // Otherwise Paint would index lists that do not match the layout, so the swap happens at
        // once and the gaps are hidden there.
        var isSameText = (_shownFor.Layout, _shownFor.Generation, _shownFor.Rim > 0) == (layout.Version, sheets.Generation, rim > 0);
        if (isSameText && !painter.IsSingle
            && (_nextFaces.Exists(static cut => cut.Blank) || _nextRims.Exists(static cut => cut.Blank))) return;
        (_shownFor, _isWhole) = (wanted, false);
        (_faces, _rims, _nextFaces, _nextRims) = (_nextFaces, _nextRims, _faces, _rims);
    }
}
