namespace Lantern.Game.Features.Videos;

/// <summary>A film of the game's own, as a screen is told to play it.</summary>
/// <param name="name">Without folder and ending.</param>
/// <param name="Title">The text that holds its title, and the part of that text.</param>
/// <param name="Time">Seconds until it may be left.</param>
public sealed record VideoInfo(string name, int Title, int TitleIndex, float Time = VideoInfo.UsualTime)
{
    public const int Lessons = 740000;
    public const float UsualTime = 4;

    /// <summary>The lesson of a land.</summary>
    public static VideoInfo? OfLand(int land) => VideoVo.Instance.VideoDic.TryGetValue($"{VideoVo.SystemOf(land)}", out var name)
        ? new VideoInfo(name, Lessons, VideoVo.Instance.VideoDicInt[$"{VideoVo.SystemOf(land)}"])
        : null;

    public static string PathOf(string name) => $"films/{name}.film";
}
