using System.Text;

namespace Lantern.Engine;

/// <summary>Fills a painter's triangles with OpenGL: one buffer a frame, one call a batch.</summary>
internal sealed unsafe class GlCanvas
{
    private const string Corners = """
        #version 120
        uniform vec2 view;
        attribute vec2 place, point;
        attribute vec4 color, extra;
        varying vec2 at;
        varying vec4 tint, more;
        void main() {
            gl_Position = vec4(2.0 * place.x / view.x - 1.0, 1.0 - 2.0 * place.y / view.y, 0.0, 1.0);
            at = point; tint = color; more = extra;
        }
        """;

    // Nearly everything is painted with this one, which a software driver runs far faster than the next.
    private const string PlainPixels = """
        #version 120
        uniform sampler2D sheet;
        varying vec2 at;
        varying vec4 tint;
        void main() { gl_FragColor = texture2D(sheet, at) * tint; }
        """;

    private const string ExtraPixels = """
        #version 120
        uniform sampler2D sheet;
        varying vec2 at;
        varying vec4 tint, more;
        void main() {
            vec4 texel = texture2D(sheet, at);
            texel.rgb = mix(texel.rgb, dot(texel.rgb, vec3(0.299, 0.587, 0.114)) * vec3(0.97, 0.885, 0.75), more.a);
            gl_FragColor = texel * tint + vec4(more.rgb * texel.a, 0.0);
        }
        """;

    private const int Rehearsals = 9;

    private static readonly (string Name, int Size, uint Type, int Offset)[] Attributes =
        [("place", 2, Gl.Float, 0), ("point", 2, Gl.Float, 8), ("color", 4, Gl.UnsignedByte, 16), ("extra", 4, Gl.UnsignedByte, 20)];

    private readonly Gl _gl;
    private readonly GlLoader _loader;
    private readonly (uint Program, int View) _plain, _extra;
    private int _rehearsed;

    // Textures of half and a quarter of the view's size, for what is blurred.
    private readonly uint[] _smaller = new uint[2];
    private (int Across, int Down) _smallerOf;

    public GlCanvas(Gl gl, GlLoader loader)
    {
        (_gl, _loader) = (gl, loader);
        (_plain, _extra) = (Link(PlainPixels), Link(ExtraPixels));
        uint buffer;
        _gl.GenBuffers(1, &buffer);
        _gl.BindBuffer(Gl.ArrayBuffer, buffer);
        for (var i = 0u; i < Attributes.Length; i++)
        {
            var (_, size, type, offset) = Attributes[i];
            _gl.EnableAttribute(i);
            _gl.AttributePointer(i, size, type, 1, sizeof(Vertex), offset);
        }
        _gl.Disable(Gl.Dither);
        _gl.Enable(Gl.Blend);
        _gl.BlendFunc(Gl.One, Gl.OneMinusSourceAlpha);
        _gl.ClearColor(Painter.Backdrop.R, Painter.Backdrop.G, Painter.Backdrop.B, 1);
    }

    /// <summary>Takes over a frame's new pixels, which would otherwise pile up while the window keeps an earlier picture.</summary>
    public void TakePixels(Painter painter)
    {
        foreach (var unused in painter.Sheets.Unused)
        {
            if (!_loader.Delete(unused)) _gl.DeleteTextures(1, &unused);
        }
        painter.Sheets.Unused.Clear();

        // Also those that are hidden just now: if a stage was built behind the loading page, its pixels must not all come in one frame.
        foreach (var sheet in painter.Sheets.Shared) Upload(sheet);
        foreach (var sheet in painter.Sheets.Own)
        {
            if (Upload(sheet) && !painter.Sheets.LettersWait) sheet.Forget();
        }
    }

    /// <summary>Draws into a part of a window that is so many pixels large.</summary>
    public void Fill(Painter painter, PixelBox view, int width, int height)
    {
        TakePixels(painter);
        int across = view.Right - view.Left, down = view.Bottom - view.Top;
        _gl.Viewport(view.Left, height - view.Bottom, across, down);
        if (_rehearsed < Rehearsals) Rehearse(_rehearsed++, view, height);
        fixed (Vertex* vertices = painter.Vertices)
            _gl.BufferData(Gl.ArrayBuffer, painter.Vertices.Length * sizeof(Vertex), vertices, Gl.StreamDraw);
        if (painter.Softened > 0) DrawSoftly(painter, view, height);
        else Clear();
        Draw(painter, painter.Softened, painter.Surrounding, view, height, 1);
        if (painter.Surrounding == painter.Batches.Count) return;
        _gl.Viewport(0, 0, width, height);
        Draw(painter, painter.Surrounding, painter.Batches.Count, new PixelBox(0, 0, width, height), height, 1);
    }

    /// <summary>What was just drawn.</summary>
    public Image Read(PixelBox view, int height)
    {
        int across = view.Right - view.Left, down = view.Bottom - view.Top;
        var pixels = new uint[across * down];
        fixed (uint* into = pixels) _gl.ReadPixels(view.Left, height - view.Bottom, across, down, Gl.Bgra, Gl.UnsignedByte, into);

        // The rows come from the bottom up.
        Array.Reverse(pixels);
        for (var y = 0; y < down; y++) pixels.AsSpan(y * across, across).Reverse();
        foreach (ref var pixel in pixels.AsSpan()) pixel |= 0xFF000000;
        return Image.FromPixels(pixels, across, down);
    }

    private void Clear()
    {
        _gl.Disable(Gl.ScissorTest);
        _gl.Clear(Gl.ColorBuffer);
        _gl.Enable(Gl.ScissorTest);
    }

    /// <summary>Draws some batches, <paramref name="smaller"/> times smaller than the view, into its lower left corner.</summary>
    private void Draw(Painter painter, int from, int to, PixelBox view, int height, int smaller)
    {
        int across = view.Right - view.Left, down = view.Bottom - view.Top;
        bool? extra = null;
        for (var i = from; i < to; i++)
        {
            var batch = painter.Batches[i];
            if (extra != batch.HasExtra)
            {
                var (program, size) = (extra = batch.HasExtra) == true ? _extra : _plain;
                _gl.UseProgram(program);
                _gl.Uniform2(size, across, down);
            }
            var clip = batch.Clip;
            _gl.Scissor(view.Left + clip.Left / smaller, height - view.Bottom + (down - clip.Bottom) / smaller,
                (clip.Right - clip.Left + smaller - 1) / smaller, Math.Max(0, clip.Bottom - clip.Top + smaller - 1) / smaller);
            _gl.BindTexture(Gl.Texture2D, batch.Sheet.Texture);

            // An exact batch looks the same without a filter, and a software driver then fills it in half the time.
            _gl.Filter(batch.IsExact && smaller == 1 ? Gl.Nearest : Gl.Linear);
            _gl.DrawArrays(Gl.Triangles, batch.First, batch.Count);
        }
    }

    // Blurs what lies behind a veil: draws it at half its size, halves that again, and spreads it over the view. That is also faster.
    private void DrawSoftly(Painter painter, PixelBox view, int height)
    {
        int across = view.Right - view.Left, down = view.Bottom - view.Top, left = view.Left, bottom = height - view.Bottom;
        MakeSmaller(across, down);
        Clear();
        _gl.Viewport(left, bottom, across / 2, down / 2);
        Draw(painter, 0, painter.Softened, view, height, 2);
        _gl.Scissor(left, bottom, across, down);
        _gl.UseProgram(_plain.Program);
        _gl.Uniform2(_plain.View, across, down);
        for (var i = 0; i < _smaller.Length; i++)
        {
            _gl.BindTexture(Gl.Texture2D, _smaller[i]);
            _gl.CopySubImage(Gl.Texture2D, 0, 0, 0, left, bottom, across / (2 << i), down / (2 << i));
            if (i == 0) _gl.Viewport(left, bottom, across / 4, down / 4);
            else _gl.Viewport(left, bottom, across, down);
            _gl.DrawArrays(Gl.Triangles, painter.WholeViewFirst, Painter.WholeView);
        }
    }

    private void MakeSmaller(int across, int down)
    {
        if (_smallerOf == (across, down)) return;
        _smallerOf = (across, down);
        fixed (uint* textures = _smaller) _gl.DeleteTextures(_smaller.Length, textures);
        for (var i = 0; i < _smaller.Length; i++) _smaller[i] = _gl.NewTexture(across / (2 << i), down / (2 << i));
    }

    // A software driver compiles a program when it first draws with it, once for textures whose sides are powers of two and once for
    // others, each with and without a filter, and one more when it first copies. That takes up to 30 ms, which would delay the frame of the
    // first grey button or the first veil. So the first frames do it, one part each, while their pictures are still being drawn.
    private void Rehearse(int part, PixelBox view, int height)
    {
        int across = view.Right - view.Left, down = view.Bottom - view.Top;
        if (part == Rehearsals - 1)
        {
            MakeSmaller(across, down);
            _gl.BindTexture(Gl.Texture2D, _smaller[0]);
            _gl.CopySubImage(Gl.Texture2D, 0, 0, 0, view.Left, height - view.Bottom, across / 2, down / 2);
            return;
        }
        var (program, size) = part < 4 ? _plain : _extra;
        var texture = _gl.NewTexture(2 + part % 2, 2 + part % 2);
        if (part % 4 >= 2) _gl.Filter(Gl.Nearest);
        var corners = stackalloc Vertex[3];
        _gl.BufferData(Gl.ArrayBuffer, 3 * sizeof(Vertex), corners, Gl.StreamDraw);
        _gl.UseProgram(program);
        _gl.Uniform2(size, across, down);
        _gl.DrawArrays(Gl.Triangles, 0, 3);
        _gl.DeleteTextures(1, &texture);
    }

    private bool Upload(Sheet sheet)
    {
        if (sheet.Fresh.Count == 0 || sheet.Awaited) return false;
        if (sheet.Texture == 0) sheet.Texture = _gl.NewTexture(sheet);
        else _gl.BindTexture(Gl.Texture2D, sheet.Texture);
        foreach (var box in sheet.Fresh) _gl.Copy(sheet, box);
        sheet.Fresh.Clear();
        return true;
    }

    private (uint Program, int View) Link(string pixels)
    {
        var program = _gl.CreateProgram();
        foreach (var (kind, source) in new[] { (Gl.VertexShader, Corners), (Gl.FragmentShader, pixels) })
        {
            var shader = _gl.CreateShader(kind);
            fixed (byte* text = Terminated(source)) _gl.ShaderSource(shader, 1, &text, null);
            _gl.CompileShader(shader);
            _gl.AttachShader(program, shader);
        }
        for (var i = 0u; i < Attributes.Length; i++)
        {
            fixed (byte* name = Terminated(Attributes[i].Name)) _gl.BindAttribute(program, i, name);
        }
        _gl.LinkProgram(program);
        int linked;
        _gl.GetProgram(program, Gl.LinkStatus, &linked);
        if (linked == 0) throw new MachineException("The display's OpenGL refuses the shaders; version 2.1 is needed.");
        fixed (byte* name = Terminated("view")) return (program, _gl.UniformLocation(program, name));
    }

    private static byte[] Terminated(string text) => Encoding.UTF8.GetBytes(text + '\0');
}
