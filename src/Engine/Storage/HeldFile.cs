namespace Lantern;

/// <summary>
/// Waits for files that other programs hold: on Windows, virus scanners and backups lock a file while they read it. Engine and server do
/// not reference each other, so each compiles this file, as the program does.
/// </summary>
internal static class HeldFile
{
    private const int TriesASecond = 10;

    /// <summary>Tries again for so many seconds while another program holds the file.</summary>
    public static T Patiently<T>(Func<T> use, int seconds = 2)
    {
        for (var left = seconds * TriesASecond; ; left--)
        {
            try
            {
                return use();
            }
            // Windows reports denied access if the file that is to be replaced is held.
            catch (Exception error) when (left > 0 &&
                (IsHeld(error) || OperatingSystem.IsWindows() && error is UnauthorizedAccessException))
            {
                Thread.Sleep(1000 / TriesASecond);
            }
        }
    }

    public static void Patiently(Action use) => Patiently(() =>
    {
        use();
        return true;
    });

    // The numbers are those of Windows, Linux and macOS.
    public static bool IsHeld(Exception error) => error is IOException && (error.HResult & 0xFFFF) is 32 or 33 or 11 or 35;
}
