using System.Text;

namespace Lantern.Engine;

/// <summary>Writes files so that a kill at any moment leaves the old content or the new, never a part.</summary>
public static class SafeFile
{
    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>With <paramref name="secret"/> only the user can read the file.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool secret = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var beside = $"{path}.{Environment.ProcessId}.new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (secret && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var file = new FileStream(beside, options))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            HeldFile.Patiently(() => File.Move(beside, path, overwrite: true));
        }
        finally
        {
            if (File.Exists(beside)) File.Delete(beside);
        }
    }
}
