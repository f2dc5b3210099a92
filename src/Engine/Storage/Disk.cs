namespace Lantern;

/// <summary>The disk of a folder. Engine and server each compile this, as they do <see cref="HeldFile"/>.</summary>
internal static class Disk
{
    /// <summary>The bytes that can still be written there.</summary>
    public static long FreeRoom(string folder)
    {
        try
        {
            return new DriveInfo(folder).AvailableFreeSpace;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue;                   // not known, so not limited
        }
    }
}
