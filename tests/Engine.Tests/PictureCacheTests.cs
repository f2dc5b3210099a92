/*
 * Checks how the picture cache thins out its folder and writes and reads back one picture. The
 * free space is passed in as LeftFree less what is lacking, so the results do not hang on the real
 * disk. Each case has a temporary folder of its own, deleted in Dispose.
 */
namespace Lantern.Engine.Tests;

/// <summary>The cache is usually on the same disk as the save, and must leave room for it.</summary>
public sealed class PictureCacheTests : IDisposable
{
    private const int Size = 10;

    private readonly string _folder = Directory.CreateTempSubdirectory("lantern-test").FullName;

    /// <summary>
    /// Sorted, because GetFiles promises no order. Directories are not listed.
    /// </summary>
    private string Kept => string.Join(' ', Directory.GetFiles(_folder).Select(Path.GetFileName).Order());

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// "c.half" is the newest file but goes even when nothing is lacking. Its 10 bytes cover a lack
    /// of 10; a lack of 20 also takes "a", the oldest, and 30 takes "b" too.
    /// </summary>
    [Theory]
    [InlineData(0, "a b c")]
    [InlineData(Size, "a b c")]
    [InlineData(2 * Size, "b c")]
    [InlineData(3 * Size, "c")]
    [InlineData(100 * Size, "")]
    public void WhereTheDiskIsShortTheOldestPicturesGo_AndWhatIsHalfWrittenEverywhere(int lacking, string kept)
    {
        foreach (var (age, name) in new[] { "c.half", "c", "b", "a" }.Index())
        {
            File.WriteAllBytes(Path.Combine(_folder, name), new byte[Size]);
            File.SetLastWriteTimeUtc(Path.Combine(_folder, name), DateTime.UtcNow.AddDays(-age));
        }
        PictureCache.ThinOut(_folder, PictureCache.LeftFree - lacking);
        Assert.Equal(kept, Kept);
    }

    [Theory]
    [InlineData(0, false, "picture")]
    [InlineData(1, false, "")]
    [InlineData(0, true, "")]
    public void APictureIsKeptWholeOrNotAtAll(int lacking, bool fails, string kept)
    {
        var (path, cut) = (Path.Combine(_folder, "picture"), new Cut(new Sheet(Size, Size), new PixelBox(0, 0, Size, Size)));
        // A directory at the picture's path makes the write fail. Write must not throw then, nor
        // leave a partial file behind.
        if (fails) Directory.CreateDirectory(path);
        cut.Clear();
        PictureCache.Write(path, cut, PictureCache.LeftFree - lacking);
        Assert.Equal(kept, Kept);
        Assert.Equal(kept != "", PictureCache.Fill(path, cut));
    }
}
