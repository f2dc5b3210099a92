using System.Collections.Concurrent;
using SDL;
using static SDL.SDL3;

namespace Lantern.Engine;

/// <summary>
/// Makes textures on a thread of its own, in a second context that shares them with the window's. A software driver needs milliseconds for
/// each megabyte of a new texture, mostly to get its memory from the system and to give it back. No frame should wait for that.
/// </summary>
internal sealed unsafe class GlLoader : IDisposable
{
    // The driver keeps the window from drawing while it copies, so it is given little at a time.
    private const int BandHeight = 32;

    // A texture is deleted only when there has been none to make for so long.
    private const int RestMilliseconds = 20;

    // A stack, so that the newest comes first: a shared sheet, for which letters wait, must not queue behind all pictures of a new stage.
    private readonly BlockingCollection<(Sheet Sheet, TaskCompletionSource<uint> Made)> _orders =
        new(new ConcurrentStack<(Sheet, TaskCompletionSource<uint>)>());
    private readonly ConcurrentQueue<uint> _unused = [];
    private readonly SDL_Window* _hidden;
    private readonly SDL_GLContextState* _context;
    private readonly Thread _thread;
    private volatile bool _works;

    /// <summary>The window's context must be current, and is so again afterwards.</summary>
    public GlLoader(Gl gl, SDL_Window* window)
    {
        var shown = SDL_GL_GetCurrentContext();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 1);
        _hidden = SDL_CreateWindow("", 1, 1, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        _context = _hidden == null ? null : SDL_GL_CreateContext(_hidden);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);

        // Some Windows drivers fail to share textures between contexts, and do not say so: this one tests it.
        var probe = _context == null ? 0 : gl.NewTexture(2, 2);
        gl.Finish();
        SDL_GL_MakeCurrent(window, shown);
        var shares = gl.IsTexture(probe) != 0;
        if (shares) gl.DeleteTextures(1, &probe);
        _thread = new Thread(() => Serve(gl, shares)) { IsBackground = true, Name = "Textures" };
        _thread.Start();
    }

    /// <summary>
    /// A texture with a sheet's pixels; any thread may ask. It is 0 where there is no second context, or no longer:
    /// the window then makes the texture when it needs it.
    /// </summary>
    public Task<uint> Load(Sheet sheet)
    {
        var made = new TaskCompletionSource<uint>(TaskCreationOptions.RunContinuationsAsynchronously);
        lock (_orders)
        {
            if (_orders.IsAddingCompleted)
            {
                made.SetResult(0);
                return made.Task;
            }
            sheet.Hold();
            _orders.Add((sheet, made));
        }
        return made.Task;
    }

    /// <summary>Has a texture deleted. False where there is no second context: the window then does it.</summary>
    public bool Delete(uint texture)
    {
        if (_works) _unused.Enqueue(texture);
        return _works;
    }

    public void Dispose()
    {
        lock (_orders) _orders.CompleteAdding();
        _thread.Join();
        if (_context != null) SDL_GL_DestroyContext(_context);
        if (_hidden != null) SDL_DestroyWindow(_hidden);
    }

    private static uint Make(Gl gl, Sheet sheet)
    {
        sheet.Touch();
        var texture = gl.NewTexture(sheet);
        for (var top = 0; top < sheet.Height; top += BandHeight)
            gl.Copy(sheet, new PixelBox(0, top, sheet.Width, Math.Min(sheet.Height, top + BandHeight)));
        gl.BindTexture(Gl.Texture2D, 0);
        gl.Finish();
        return texture;
    }

    private void Serve(Gl gl, bool shares)
    {
        _works = shares && SDL_GL_MakeCurrent(_hidden, _context);
        while (!_orders.IsCompleted)
        {
            if (_orders.TryTake(out var order, RestMilliseconds))
            {
                var texture = _works && !_orders.IsAddingCompleted ? Make(gl, order.Sheet) : 0;
                order.Sheet.Release();
                order.Made.SetResult(texture);
            }
            else if (_unused.TryDequeue(out var unused))
            {
                gl.DeleteTextures(1, &unused);
                gl.Flush();
            }
        }
        if (_works) SDL_GL_MakeCurrent(_hidden, null);
    }
}
