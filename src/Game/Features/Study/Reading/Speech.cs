namespace Lantern.Game.Features.Study;

/// <summary>The pass mark of reading aloud, and the evaluator's answer.</summary>
public static class Speech
{
    public const int PassScore = 60;

    /// <summary>The floored score; none when the evaluation failed or was given up.</summary>
    public static int? ScoreOf(object? answer) => answer is List<object> and [_, float score, ..] ? (int)MathF.Floor(score) : null;
}
