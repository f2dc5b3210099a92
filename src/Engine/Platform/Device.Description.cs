using System.Reflection;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Lantern.Engine;

public static partial class Device
{
    /// <summary>The program's version and what it runs on, in one line. Without a window nothing is said of drivers.</summary>
    public static string Description
    {
        get
        {
            var version = Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion;
            var (system, processor) = (RuntimeInformation.OSDescription, RuntimeInformation.ProcessArchitecture);
            var text = $"Version {version}, {system} {processor}, {RuntimeInformation.FrameworkDescription}";
            if (Stage.Known is not { HasWindow: true }) return text;
            var (video, sound) = (SDL_GetCurrentVideoDriver(), SDL_GetCurrentAudioDriver() ?? "none yet");
            return $"{text}, video {video}, sound {sound}, OpenGL {Gl.Text(Gl.Version)} by {Gl.Text(Gl.Renderer)}";
        }
    }
}
