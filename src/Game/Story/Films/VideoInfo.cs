namespace Lantern.Game.Story;

/// <summary>A film of the game's own, as a screen is told to play it.</summary>
/// <param name="name">Without folder and ending.</param>
/// <param name="Title">The text that holds its title, and the part of that text.</param>
/// <param name="Time">Seconds until it is offered to go on.</param>
public sealed record VideoInfo(string name, int Title, int TitleIndex, float Time = VideoInfo.UsualTime)
{
    public const int Lessons = 740000;
    public const float UsualTime = 4;

    /// <summary>Its file. Who plays with two drums sees two drums, where there is such a film.</summary>
    public string Path => PathOf(PianoInputVo.OneButton ? name : name switch
    {
        "beat" => "two-drums",
        "weather" => "weather-drums",
        _ => name,
    });

    public static string PathOf(string name) => $"films/{name}.film";
}

/// <summary>A lesson that the tutorial has the player see. He leaves it at once when its films are open already.</summary>
/// <param name="System">The video system among whose films it stands; 0 for the one that was set last.</param>
public sealed record Lesson(VideoInfo Film, int System, Action Left);

/// <summary>The lesson that a foe on the stage teaches. Where it has none, the player leaves it at once.</summary>
public sealed record FoeLesson(Node Foe, int Id, Action Left);
