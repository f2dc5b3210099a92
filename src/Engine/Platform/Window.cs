using System.Runtime;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lantern.Engine;

/// <summary>
/// Shows a stage on the desktop, plays its frames and hands it the player's input. F11 switches to the full screen and back.
/// </summary>
public sealed unsafe partial class Window(Stage stage, string title)
{
    private const string FullScreenKey = "fullScreen";
    private const double Nanoseconds = 1e9, SwapNanoseconds = 3e6, ShortestSleep = 5;
    private const float MostFrames = 185;
    private const int LeastWidth = Stage.Width / 4, LeastHeight = Stage.Height / 4;

    private SDL_Window* _window;
    private PixelBox _view;
    private int _width, _height;
    private ulong _frameBegan, _due;
    private long _swept;
    private double _slept = double.NaN;

    /// <summary>Plays frames as fast as they can be drawn, for measuring.</summary>
    public bool Unpaced { get; init; }

    /// <summary>The program's own name, by which a Linux desktop knows whose window it is.</summary>
    public string? Program { get; init; }

    /// <summary>A PNG file with the window's icon on a Linux desktop; elsewhere the icon is in the program's file.</summary>
    public byte[]? Icon { get; init; }

    /// <summary>Told when a frame has been played and turned into triangles; the rest of it is the display driver's work.</summary>
    public Calls<Window> Painted { get; } = new();

    /// <summary>Told after each frame has been shown and its time is over.</summary>
    public Calls<Window> Drawn { get; } = new();

    /// <summary>It fills the whole screen.</summary>
    internal bool FillsScreen
    {
        get => HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            SDL_SetWindowFullscreen(_window, value);
            SDL_SyncWindow(_window);        // until then the flag is the old one, and a second F11 would ask for the same again
            Prefs.Set(FullScreenKey, value ? 1 : 0);
        }
    }

    /// <summary>Plays until the window is closed or <see cref="Device.Quit"/> is called.</summary>
    /// <exception cref="MachineException">There is no display, or it has no OpenGL.</exception>
    public void Run() => Run(() =>
    {
        while (!stage.QuitAsked)
        {
            Step();
            if (!Unpaced) NoticeSleep();
        }
    });

    /// <summary>Keeps the window open during a call. It shows every frame of the stage, whoever plays it.</summary>
    internal void Run(Action play)
    {
        PictureCache.Open();
        Task.Run(Drawing.WarmUp);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");

        if (Program != null) SDL_SetHint(SDL_HINT_APP_ID, Program);

        // Without that folder there is no Wayland, and looking for it would only print errors.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null or "")
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw Failure("There is no display");
        try
        {
            SDL_SetX11EventHook(&HearClickOnce, 0);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
            OutliveErrors();
            _window = Open(SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
                | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
            if (_window == null) throw Failure("No window can be opened");
            SDL_SetWindowMinimumSize(_window, LeastWidth, LeastHeight);
            MakeRoomForFrame();
            if (Icon != null && OperatingSystem.IsLinux()) ShowIcon(Icon);
            var context = SDL_GL_CreateContext(_window);
            if (context == null) throw Failure("The display has no OpenGL");
            SDL_GL_SetSwapInterval(Unpaced ? 0 : 1);
            Play(play);
            SDL_GL_DestroyContext(context);
        }
        finally
        {
            if (_window != null) SDL_DestroyWindow(_window);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        }
    }

    /// <summary>Plays one frame, with the input and the time that have come since the last.</summary>
    internal void Step()
    {
        Fit();
        TakeEvents();
        KeepSize();
        var (last, now) = (_frameBegan, _frameBegan = SDL_GetTicksNS());
        stage.Frame((float)((now - last) / Nanoseconds));
    }

    // A machine wakes before its screen, and a fight would go on unseen. In a sleep only the wall clock runs on, in a hitch both do.
    private void NoticeSleep()
    {
        var (before, now) = (_slept, _slept = (DateTime.UtcNow - DateTime.UnixEpoch).TotalSeconds - SecondsAwake());
        if (now - before > ShortestSleep) stage.IsUnattended = true;
    }

    // On Windows, SDL's clock runs on in a sleep, too.
    private static double SecondsAwake()
    {
        if (!OperatingSystem.IsWindows()) return SDL_GetTicksNS() / Nanoseconds;
        QueryUnbiasedInterruptTime(out var ticks);
        return TimeSpan.FromTicks(ticks).TotalSeconds;
    }

    [LibraryImport("kernel32")]
    [DefaultDllImportSearchPaths(DllImportSearchPath.System32)]
    private static partial int QueryUnbiasedInterruptTime(out long ticks);

    /// <summary>Tells the player why the game cannot run, in a message box of the system.</summary>
    public static void Complain(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);

    private void ShowIcon(byte[] png)
    {
        fixed (byte* file = png)
        {
            var picture = SDL_LoadPNG_IO(SDL_IOFromConstMem((nint)file, (nuint)png.Length), true);
            SDL_SetWindowIcon(_window, picture);
            SDL_DestroySurface(picture);
        }
    }

    // Without a handler, the X library ends the game at once if a display driver does not start, and no player learns why.
    private static void OutliveErrors()
    {
        if (SDL_GetCurrentVideoDriver() == "x11" && NativeLibrary.TryLoad("libX11.so.6", out var library))
            ((delegate* unmanaged<delegate* unmanaged<nint, nint, int>, nint>)NativeLibrary.GetExport(library, "XSetErrorHandler"))(&GoOn);
    }

    [UnmanagedCallersOnly]
    private static int GoOn(nint display, nint error) => 0;

    private static MachineException Failure(string what) => new($"{what}: {SDL_GetError()}");

    private void Play(Action play)
    {
        var (gl, sheets) = (new Gl(), stage.Service<Painter>().Sheets);
        using var loader = new GlLoader(gl, _window);
        var canvas = new GlCanvas(gl, loader);
        (stage.Display, sheets.Load, _frameBegan, _due) = (() => Show(canvas, gl), loader.Load, SDL_GetTicksNS(), SDL_GetTicksNS());
        sheets.LongestSide = Math.Min(sheets.LongestSide, gl.LongestSide - 1);
        if (gl.IsSoftware) DriverMemory.Provide();
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        if (Prefs.Int(FullScreenKey) != 0) FillsScreen = true;
        stage.Shown = this;
        Fit();
        try
        {
            play();
        }
        finally
        {
            (stage.Display, stage.Shown, sheets.Load) = (null, null, null);
        }
    }

    private void Show(GlCanvas canvas, Gl gl)
    {
        if (_typedInto != null && _typedInto == Typed) PlaceCandidates(_typedInto);
        if (!HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
        {
            var painter = stage.Service<Painter>();
            var late = stage.IsFrameFull && !stage.WantsCapture;
            painter.Paint(stage, _view.Right - _view.Left, _view.Bottom - _view.Top, single: false, late);
            if (stage.Surround is { } cloth && (_view.Left > 0 || _view.Top > 0)) painter.Surround(cloth, _view, _width, _height);
            Painted.Tell(this);
            if (!Unpaced) Listen();
            if (stage.KeepsPicture) canvas.TakePixels(painter);
            else
            {
                canvas.Fill(painter, _view, _width, _height);
                if (stage.WantsCapture) stage.ServeCaptures(canvas.Read(_view, _height));
                gl.Flush();

                // While a swap waits for the screen no input is heard, so most of the waiting is done before it.
                if (!Unpaced) RestUntil(_due - (ulong)SwapNanoseconds);
                SDL_GL_SwapWindow(_window);
            }
        }
        if (!stage.PicturesPending) Rehearsal.Start();
        if (!Unpaced) KeepPace();
        Drawn.Tell(this);
    }

    // A swap that waits for the screen sets the pace, and the next frame is due a little early, so as never to hold it up. Where the swap
    // does not wait, the driver may queue the frames, and each in the queue delays all later ones by one picture of the screen's. So the
    // game then keeps a little below the screen's rate: the queue runs empty, and every few seconds a picture is shown twice.
    private void KeepPace()
    {
        const ulong Margin = 1_000_000;
        var waited = SDL_GetTicksNS() + Margin > _due;
        RestUntil(_due);
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
        var pace = PaceOn(mode != null && mode->refresh_rate >= 30 ? mode->refresh_rate : 60);
        _due = waited ? SDL_GetTicksNS() + (ulong)(Nanoseconds / (pace + 1)) : _due + (ulong)(Nanoseconds / (pace * 0.998f));
    }

    /// <summary>Frames a second for a screen of that rate. Very fast ones show each frame two or three times, to save power.</summary>
    internal static float PaceOn(float rate) => rate / MathF.Ceiling(rate / MostFrames);

    private void RestUntil(ulong due)
    {
        Listen();
        Sweep(due);
        for (var now = SDL_GetTicksNS(); now < due; now = SDL_GetTicksNS())
        {
            SDL_DelayNS(Math.Min(due - now, 1_000_000));
            Listen();
        }
    }

    // Collects the last frames' garbage while the game waits, a little at a time. Otherwise the next page may open with a long pause.
    private void Sweep(ulong due)
    {
        const long Portion = 2_000_000;
        const ulong Room = 5_000_000;
        var allocated = GC.GetTotalAllocatedBytes();
        if (allocated < _swept + Portion || SDL_GetTicksNS() + Room > due) return;
        GC.Collect(1);
        _swept = allocated;
    }

    // Handles a press the moment it comes, and not with the next frame: a drum must sound when it is hit.
    private void Listen()
    {
        TakeEvents();
        stage.HandlePress();
    }

    private void Fit()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        (_view, _width, _height) = (Fit(width, height, stage.Margins), width, height);
    }

    /// <summary>Where a window that is so many pixels large shows the stage: as large as it fits between the margins.</summary>
    internal static PixelBox Fit(int width, int height, (float Top, float Bottom) margins)
    {
        var unit = MathF.Min((float)width / Stage.Width, (float)height / Stage.Height);
        float above = margins.Top * unit, room = height - above - margins.Bottom * unit;
        var scale = MathF.Min(unit, room / Stage.Height);
        int across = Math.Max(1, (int)MathF.Round(Stage.Width * scale)), down = Math.Max(1, (int)MathF.Round(Stage.Height * scale));
        int left = (width - across) / 2, top = (int)(above + (room - down) / 2);
        return new PixelBox(left, top, left + across, top + down);
    }

    private bool HasFlag(SDL_WindowFlags flag) => (SDL_GetWindowFlags(_window) & flag) != 0;
}
