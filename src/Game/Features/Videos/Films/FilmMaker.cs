using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.IO.Compression;
using System.Text.RegularExpressions;

namespace Lantern.Game.Features.Videos;

/// <summary>Makes a film of the game's own kind from any other video, with the program "ffmpeg" of the machine. One at a time.</summary>
public static partial class FilmMaker
{
    public const string Kind = ".film";
    public const int LongestSeconds = 600;

    private const string Program = "ffmpeg";
    private const int Rate = 12;

    // No playlists: one could name other files on the machine, whose contents would then show in the film.
    private const string Formats =
        "mov,mp4,matroska,webm,avi,asf,flv,mpeg,mpegts,mpegvideo,m4v,h264,hevc,ivf,ogg,gif,apng,dv,rm,mxf,nut,wtv";

    /// <summary>The pictures' width and quality, and the most bytes that one takes. The better, the shorter the film has to be.</summary>
    private static readonly (int Width, int Quality, int Bytes)[] Looks =
        [(960, 4, 110_000), (640, 4, 55_000), (640, 8, 37_000), (512, 14, 17_000), (384, 20, 9_000)];

    private static Process? _running;

    static FilmMaker() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Stop();

    public enum Outcome { Made, Cut, NoVideo, NoProgram }

    public static bool IsBusy { get; private set; }

    /// <summary>How much is done, 0 to 1.</summary>
    public static float Progress { get; private set; }

    /// <summary>Calls back with the film's path, whose name is the video's.</summary>
    public static void Make(string video, Action<Outcome, string> done)
    {
        (IsBusy, Progress) = (true, 0);
        var stage = Engine.Stage.Current;
        var film = URLSaveFile.PathOf(Path.Combine("own", Path.GetFileNameWithoutExtension(video) + Kind));
        Task.Run(() =>
        {
            var outcome = Try(video, film);
            stage.Post(() =>
            {
                IsBusy = false;
                done(outcome, film);
            });
        });
    }

    private static Outcome Try(string video, string film)
    {
        var folder = "";
        try
        {
            folder = Directory.CreateTempSubdirectory("lantern-film-").FullName;
            string[] input = ["-hide_banner", "-nostdin", "-protocol_whitelist", "file",
                "-format_whitelist", Formats, "-i", "file:" + Path.GetFullPath(video)];
            var seconds = 0f;
            Run(input, line =>
            {
                // TimeSpan refuses 24 hours and more. A short recording may claim them if its time stamps don't begin at 0.
                if (Duration().Match(line) is { Success: true } found)
                    seconds = TimeSpan.TryParse(found.Groups[1].Value, CultureInfo.InvariantCulture, out var length)
                        ? (float)length.TotalSeconds : float.MaxValue;
            });
            var frames = Rate * Math.Clamp(seconds, 1, LongestSeconds);
            var (width, quality, _) = Array.Find(Looks, look => look.Bytes * frames <= URLUpLoadFile.Largest) is { Width: > 0 } look
                ? look : Looks[^1];
            Run([
                .. input, "-nostats", "-progress", "pipe:2",
                "-map", "0:v:0", "-t", $"{LongestSeconds}", "-vf", $"fps={Rate},scale='min({width},min(iw,{2 * width}*iw/ih))':-2",
                    "-q:v", $"{quality}", Path.Combine(folder, "%05d.jpg"),
                "-map", "0:a:0?", "-t", $"{LongestSeconds}", "-ac", "2", "-ar", "48000",
                    "-c:a", "libvorbis", "-q:a", "1", Path.Combine(folder, "track.ogg"),
            ], line =>
            {
                if (line.StartsWith("frame=") && int.TryParse(line[6..], out var frame)) Progress = Math.Min(frame / frames, 1);
            });
            // A silent video leaves an empty track behind, or none.
            var track = new FileInfo(Path.Combine(folder, "track.ogg"));
            if (track is { Exists: true, Length: 0 }) track.Delete();
            if (!File.Exists(Path.Combine(folder, "00001.jpg"))) return Outcome.NoVideo;
            File.WriteAllText(Path.Combine(folder, "rate.txt"), $"{Rate}");
            if (Directory.Exists(Path.GetDirectoryName(film))) Directory.Delete(Path.GetDirectoryName(film)!, true);
            URLSaveFile.CreateFolderEnd(film);
            ZipFile.CreateFromDirectory(folder, film, CompressionLevel.NoCompression, includeBaseDirectory: false);
            return seconds > LongestSeconds ? Outcome.Cut : Outcome.Made;
        }
        catch (Win32Exception)
        {
            return Outcome.NoProgram;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            MyDebug.Log($"No film was made: {error.Message}");
            return Outcome.NoVideo;
        }
        finally
        {
            Discard(folder);
        }
    }

    private static void Discard(string folder)
    {
        try
        {
            if (folder != "") Directory.Delete(folder, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another program still reads a picture in it. The film is made all the same.
        }
    }

    // Each argument reaches the program as it is: no shell reads them.
    private static void Run(IEnumerable<string> arguments, Action<string> tell)
    {
        using var program = _running = Process.Start(
            new ProcessStartInfo(Program, arguments) { RedirectStandardError = true, CreateNoWindow = true })!;
        while (program.StandardError.ReadLine() is { } line) tell(line);
        program.WaitForExit();
        _running = null;
    }

    private static void Stop()
    {
        try
        {
            _running?.Kill();
        }
        catch (InvalidOperationException)
        {
            // The program has just ended by itself.
        }
    }

    [GeneratedRegex(@"^\s*Duration: (\d+:\d\d:\d\d\.\d\d)")]
    private static partial Regex Duration();
}
