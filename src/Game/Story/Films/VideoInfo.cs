namespace Lantern.Game.Story;

/// <summary>One of the game's own films, with what a screen needs to play it.</summary>
/// <param name="name">Without folder and ending.</param>
/// <param name="Title">The text that holds its title, and the part of that text.</param>
/// <param name="Time">Seconds until the player may go on.</param>
public sealed record VideoInfo(string name, int Title, int TitleIndex, float Time = VideoInfo.UsualTime)
{
    public const int Lessons = 740000;
    public const float UsualTime = 4;

    /// <summary>The file of the film. Players with two drums get the version with two drums, if there is one.</summary>
    public string Path => PathOf(PianoInputVo.OneButton ? name : name switch
    {
        "beat" => "two-drums",
        "weather" => "weather-drums",
        _ => name,
    });

    public static string PathOf(string name) => $"films/{name}.film";
}

/// <summary>A film that the tutorial shows the player. If he is looking at the films already, <c>Left</c> is called at once.</summary>
/// <param name="System">The video system among whose films it stands; 0 for the one that was set last.</param>
public sealed record Lesson(VideoInfo Film, int System, Action Left);

/// <summary>The film about a foe on the stage. If there is none, <c>Left</c> is called at once.</summary>
public sealed record FoeLesson(Node Foe, int Id, Action Left);
