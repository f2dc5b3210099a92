using static SDL.SDL3;

namespace Lantern.Engine;

public static partial class Device
{
    /// <summary>The system's clipboard; a stage without a window has one of its own.</summary>
    public static string Clipboard
    {
        get => Stage.Current.HasWindow ? SDL_GetClipboardText() ?? "" : Stage.Current.Service<Clipping>().Text;
        set
        {
            if (Stage.Current.HasWindow) SDL_SetClipboardText(value);
            else Stage.Current.Service<Clipping>().Text = value;
        }
    }

    private sealed class Clipping
    {
        public string Text { get; set; } = "";
    }
}
