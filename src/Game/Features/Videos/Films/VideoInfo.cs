namespace Lantern.Game.Features.Videos;

/// <summary>A film of the game's own, as a screen is told to play it.</summary>
/// <param name="name">Without folder and ending.</param>
/// <param name="Title">The text that holds its title, and the part of that text.</param>
/// <param name="Time">Seconds until it is offered to go on.</param>
public sealed record VideoInfo(string name, int Title, int TitleIndex, float Time = VideoInfo.UsualTime)
{
    public const int Lessons = 740000;
    public const float UsualTime = 4;

    /// <summary>The lesson of a video system, which every land has: 100 times its number.</summary>
    public static VideoInfo? Of(string system) => VideoVo.Instance.VideoDic.TryGetValue(system, out var name)
        ? new VideoInfo(name, Lessons, VideoVo.Instance.VideoDicInt[system])
        : null;

    public static VideoInfo? OfLand(int land) => Of($"{VideoVo.SystemOf(land)}");

    public static string PathOf(string name) => $"films/{name}.film";
}
