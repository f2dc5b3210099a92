using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Lantern.Engine;

/// <summary>The few calls of OpenGL 2.1 that the window needs, from the current context.</summary>
internal sealed unsafe class Gl
{
    public const uint Triangles = 0x0004, One = 1, OneMinusSourceAlpha = 0x0303, Blend = 0x0BE2, ScissorTest = 0x0C11, Dither = 0x0BD0;
    public const uint ColorBuffer = 0x4000, UnsignedByte = 0x1401, Float = 0x1406, Rgba8 = 0x8058, Bgra = 0x80E1, UnpackRowLength = 0x0CF2;
    public const uint Texture2D = 0x0DE1, MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803;
    public const uint Nearest = 0x2600, Linear = 0x2601, ClampToEdge = 0x812F, Renderer = 0x1F01, Version = 0x1F02, MaxTextureSize = 0x0D33;
    public const uint ArrayBuffer = 0x8892, StreamDraw = 0x88E0, FragmentShader = 0x8B30, VertexShader = 0x8B31, LinkStatus = 0x8B82;

    public readonly delegate* unmanaged<uint, void> Enable = (delegate* unmanaged<uint, void>)Find("glEnable");
    public readonly delegate* unmanaged<uint, void> Disable = (delegate* unmanaged<uint, void>)Find("glDisable");
    public readonly delegate* unmanaged<uint, void> Clear = (delegate* unmanaged<uint, void>)Find("glClear");
    public readonly delegate* unmanaged<uint, uint, void> BlendFunc = (delegate* unmanaged<uint, uint, void>)Find("glBlendFunc");
    public readonly delegate* unmanaged<uint, int, void> PixelStore = (delegate* unmanaged<uint, int, void>)Find("glPixelStorei");
    public readonly delegate* unmanaged<int, int, int, int, void> Viewport =
        (delegate* unmanaged<int, int, int, int, void>)Find("glViewport");
    public readonly delegate* unmanaged<int, int, int, int, void> Scissor =
        (delegate* unmanaged<int, int, int, int, void>)Find("glScissor");
    public readonly delegate* unmanaged<uint, int, int, void> DrawArrays = (delegate* unmanaged<uint, int, int, void>)Find("glDrawArrays");

    public readonly delegate* unmanaged<float, float, float, float, void> ClearColor =
        (delegate* unmanaged<float, float, float, float, void>)Find("glClearColor");

    public readonly delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels =
        (delegate* unmanaged<int, int, int, int, uint, uint, void*, void>)Find("glReadPixels");

    public readonly delegate* unmanaged<int, uint*, void> GenTextures = (delegate* unmanaged<int, uint*, void>)Find("glGenTextures");
    public readonly delegate* unmanaged<int, uint*, void> DeleteTextures = (delegate* unmanaged<int, uint*, void>)Find("glDeleteTextures");
    public readonly delegate* unmanaged<uint, byte> IsTexture = (delegate* unmanaged<uint, byte>)Find("glIsTexture");
    public readonly delegate* unmanaged<uint, uint, void> BindTexture = (delegate* unmanaged<uint, uint, void>)Find("glBindTexture");
    public readonly delegate* unmanaged<uint, uint, uint, void> TexParameter =
        (delegate* unmanaged<uint, uint, uint, void>)Find("glTexParameteri");

    public readonly delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void> TexImage =
        (delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void>)Find("glTexImage2D");

    public readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage =
        (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Find("glTexSubImage2D");

    public readonly delegate* unmanaged<uint, int, int, int, int, int, int, int, void> CopySubImage =
        (delegate* unmanaged<uint, int, int, int, int, int, int, int, void>)Find("glCopyTexSubImage2D");

    public readonly delegate* unmanaged<int, uint*, void> GenBuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenBuffers");
    public readonly delegate* unmanaged<uint, uint, void> BindBuffer = (delegate* unmanaged<uint, uint, void>)Find("glBindBuffer");
    public readonly delegate* unmanaged<uint, void> EnableAttribute = (delegate* unmanaged<uint, void>)Find("glEnableVertexAttribArray");

    public readonly delegate* unmanaged<uint, nint, void*, uint, void> BufferData =
        (delegate* unmanaged<uint, nint, void*, uint, void>)Find("glBufferData");

    public readonly delegate* unmanaged<uint, int, uint, byte, int, nint, void> AttributePointer =
        (delegate* unmanaged<uint, int, uint, byte, int, nint, void>)Find("glVertexAttribPointer");

    public readonly delegate* unmanaged<uint, uint> CreateShader = (delegate* unmanaged<uint, uint>)Find("glCreateShader");
    public readonly delegate* unmanaged<uint, void> CompileShader = (delegate* unmanaged<uint, void>)Find("glCompileShader");
    public readonly delegate* unmanaged<uint> CreateProgram = (delegate* unmanaged<uint>)Find("glCreateProgram");
    public readonly delegate* unmanaged<uint, uint, void> AttachShader = (delegate* unmanaged<uint, uint, void>)Find("glAttachShader");
    public readonly delegate* unmanaged<uint, void> LinkProgram = (delegate* unmanaged<uint, void>)Find("glLinkProgram");
    public readonly delegate* unmanaged<uint, void> UseProgram = (delegate* unmanaged<uint, void>)Find("glUseProgram");
    public readonly delegate* unmanaged<uint, uint, int*, void> GetProgram =
        (delegate* unmanaged<uint, uint, int*, void>)Find("glGetProgramiv");
    public readonly delegate* unmanaged<uint, byte*, int> UniformLocation =
        (delegate* unmanaged<uint, byte*, int>)Find("glGetUniformLocation");
    public readonly delegate* unmanaged<int, float, float, void> Uniform2 =
        (delegate* unmanaged<int, float, float, void>)Find("glUniform2f");

    public readonly delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource =
        (delegate* unmanaged<uint, int, byte**, int*, void>)Find("glShaderSource");

    public readonly delegate* unmanaged<uint, uint, byte*, void> BindAttribute =
        (delegate* unmanaged<uint, uint, byte*, void>)Find("glBindAttribLocation");

    public readonly delegate* unmanaged<void> Flush = (delegate* unmanaged<void>)Find("glFlush");
    public readonly delegate* unmanaged<void> Finish = (delegate* unmanaged<void>)Find("glFinish");

    // Where there is this newer call, the driver lets other contexts draw while it finds the memory.
    private readonly delegate* unmanaged<uint, int, uint, int, int, void> _texStorage =
        (delegate* unmanaged<uint, int, uint, int, int, void>)(
            SDL_GL_ExtensionSupported("GL_ARB_texture_storage") ? Find("glTexStorage2D") : 0);

    public bool IsSoftware => Text(Renderer).StartsWith("llvmpipe", StringComparison.Ordinal);

    /// <summary>What the driver says of itself.</summary>
    public static string Text(uint name) => Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)Find("glGetString"))(name)) ?? "";

    /// <summary>The longest side of a texture, in pixels.</summary>
    public int LongestSide
    {
        get
        {
            int side;
            ((delegate* unmanaged<uint, int*, void>)Find("glGetIntegerv"))(MaxTextureSize, &side);
            return side;
        }
    }

    /// <summary>Makes and binds an empty texture of a sheet's size.</summary>
    public uint NewTexture(Sheet sheet) => NewTexture(sheet.Width, sheet.Height);

    public uint NewTexture(int width, int height)
    {
        uint texture;
        GenTextures(1, &texture);
        BindTexture(Texture2D, texture);
        Filter(Linear);
        TexParameter(Texture2D, WrapS, ClampToEdge);
        TexParameter(Texture2D, WrapT, ClampToEdge);
        // Keep the sized format: with plain RGBA, Mesa 22's software driver takes a fast path that paints tints wrongly.
        if (_texStorage != null) _texStorage(Texture2D, 1, Rgba8, width, height);
        else TexImage(Texture2D, 0, Rgba8, width, height, 0, Bgra, UnsignedByte, null);
        return texture;
    }

    /// <summary>Sets how the bound texture is read between its pixels.</summary>
    public void Filter(uint filter)
    {
        TexParameter(Texture2D, MinFilter, filter);
        TexParameter(Texture2D, MagFilter, filter);
    }

    /// <summary>Copies a part of a sheet to the bound texture.</summary>
    public void Copy(Sheet sheet, PixelBox box)
    {
        PixelStore(UnpackRowLength, sheet.Width);
        fixed (uint* pixels = &sheet.Pixels[box.Top * sheet.Width + box.Left])
            TexSubImage(Texture2D, 0, box.Left, box.Top, box.Right - box.Left, box.Bottom - box.Top, Bgra, UnsignedByte, pixels);
    }

    // Without a graphics driver, as on a remote desktop, Windows only has OpenGL 1.1.
    private static nint Find(string name) =>
        SDL_GL_GetProcAddress(name) is not 0 and var address ? address : throw new MachineException($"""
            显卡的 OpenGL 太旧，缺少 {name}。请安装显卡驱动；在 Windows 上，也可以安装微软的 OpenGL 兼容包。
            The display's OpenGL is too old: it lacks {name}. Install the driver of your graphics card;
            on Windows, Microsoft's OpenGL Compatibility Pack will also do.
            """);
}
