namespace Lantern.Game.Config;

/// <summary>A question of the study's own question bank.</summary>
public class QuestionNode
{
    public int id { get; set; }
    public string question_text { get; set; } = "";
    public string question_image { get; set; } = "";
    public string question_audio { get; set; } = "";
    public string key_a { get; set; } = "";
    public string key_b { get; set; } = "";
    public string key_c { get; set; } = "";
    public string key_d { get; set; } = "";

    /// <summary>The right option, counted from 0.</summary>
    public int answer { get; set; }

    /// <summary>An <see cref="SQuestionType"/>.</summary>
    public int optionsType { get; set; }

    public int dialogue { get; set; }

    /// <summary>The word or the sentence that it asks for.</summary>
    public string teaches { get; set; } = "";

    /// <summary>The series within the chapter.</summary>
    public int trail { get; set; }

    public int chapter { get; set; }
}

/// <summary>How the options of a question are given.</summary>
public enum SQuestionType
{
    None = 0,
    Content = 1,
    Image = 2,
    Audio = 3,
}
