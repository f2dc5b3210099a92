using System.Text.RegularExpressions;

namespace Lantern.Game.Features.Videos;

/// <summary>The film that may hang on a comment.</summary>
public partial class AppraiseInfo
{
    public const int UnderReview = 0, Passed = 1, Refused = 2;

    private const float MiB = 1 << 20, KiB = 1 << 10;

    /// <summary>Bytes, and thousandths of a second.</summary>
    public int videoSize, videoLength;

    /// <summary>The verdict of the server's owner on the film: one of the three above.</summary>
    public int status = Passed;

    /// <summary>The server has let the player see it.</summary>
    public bool isHaveBuyVideo;

    /// <summary>Gets the film's picture as soon as there is one.</summary>
    public Action<Image>? OnTextrueCallBack;

    public bool IsHasVideo => VideoLocalName != "";

    /// <summary>The comment has a link that leads out of the game.</summary>
    public bool IsLink => !IsHasVideo && (url.StartsWith("http://") || url.StartsWith("https://"));

    /// <summary>The film's own file name; "" for an address that does not end in a plain one.</summary>
    public string VideoLocalName => NameIn(url);

    /// <summary>The film's full address. That of a film on the game's own server comes without the host.</summary>
    public string Address => url.StartsWith('/') ? $"http://{AppConfig.Instance.homeServer}{url}" : url;

    /// <summary>Where it can be played from: robots' films are the game's own.</summary>
    public string LocalPath => IsOwnFilm ? url : URLSaveFile.PathOf(VideoLocalName);

    public bool IsHasLocalVideo => IsHasVideo && (IsOwnFilm || File.Exists(LocalPath));

    /// <summary>Coins that the server takes once for seeing it.</summary>
    public int downloadCost => ConfigManager.Instance.getEvaluateDBNoteById(evaluate)?.downloadCost ?? 0;

    public bool IsHaveBuyVideo => isHaveBuyVideo || AppraiseVO.Instance.HaveBuyVideoMap.Contains(UUID);

    public string videoLengthDes => CommonTool.GetTimeToString2(videoLength / 1000);

    public string videoSixeDes =>
        videoSize > MiB ? $"{videoSize / MiB:0.0}MB" : videoSize > KiB ? $"{videoSize / KiB:0.0}KB"
            : videoSize < 2 ? "" : $"{videoSize:0.0}kB";

    private bool IsOwnFilm => IsHasVideo && url == VideoInfo.PathOf(Path.GetFileNameWithoutExtension(VideoLocalName));

    public static string NameIn(string address) => PlainEnd().Match(address) is { Success: true } end ? end.Groups[1].Value : "";

    /// <summary>Takes a picture of a film that lies on the machine, unless there is one.</summary>
    public void SaveJpg()
    {
        if (!IsHasLocalVideo || SaveToJPG.GetJPGById(VideoLocalName) != null) return;
        SaveToJPG.SaveJPGByID2(LocalPath, length =>
        {
            videoLength = (int)(1000 * length);
            StartLoadPic();
        });
    }

    public void StartLoadPic()
    {
        if (SaveToJPG.GetJPGById(VideoLocalName) is { } picture) OnTextrueCallBack?.Invoke(picture);
    }

    [GeneratedRegex(@"[/=]([A-Za-z0-9_-]{1,64}\.film)\z")]
    private static partial Regex PlainEnd();
}
