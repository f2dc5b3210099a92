using System.Text.RegularExpressions;

namespace Lantern.Game.Features.Videos;

/// <summary>The film that may hang on a comment.</summary>
public partial class AppraiseInfo
{
    private const float MiB = 1 << 20, KiB = 1 << 10;

    /// <summary>Bytes, and thousandths of a second.</summary>
    public int videoSize, videoLength;

    /// <summary>Other links lead out of the game and are no films.</summary>
    public bool IsHasVideo => VideoLocalName != "";

    /// <summary>The film's own file name; "" for an address that does not end in a plain one.</summary>
    public string VideoLocalName => PlainEnd().Match(url) is { Success: true } end ? end.Groups[1].Value : "";

    /// <summary>Films that the game's own server keeps are named without it.</summary>
    public string Address => url.StartsWith('/') ? $"http://{AppConfig.Instance.homeServer}{url}" : url;

    public string LocalPath => Path.Combine(URLSaveFile.Folder, VideoLocalName);
    public bool IsHasLocalVideo => IsHasVideo && File.Exists(LocalPath);

    /// <summary>Robots' films are the game's own.</summary>
    public bool IsOwnFilm => IsHasVideo && url == VideoInfo.PathOf(Path.GetFileNameWithoutExtension(VideoLocalName));

    public string videoLengthDes => CommonTool.GetTimeToString2(videoLength / 1000);

    public string videoSixeDes =>
        videoSize > MiB ? $"{videoSize / MiB:0.0}MB" : videoSize > KiB ? $"{videoSize / KiB:0.0}KB" : videoSize < 2 ? "" : $"{videoSize:0.0}kB";

    [GeneratedRegex(@"[/=]([A-Za-z0-9_-]{1,64}\.film)\z")]
    private static partial Regex PlainEnd();
}
