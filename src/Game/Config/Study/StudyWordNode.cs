namespace Lantern.Game.Config;

/// <summary>A word that can be learnt in a story, in a question or at home.</summary>
[Table("study_words")]
public class StudyWordNode
{
    public int id { get; set; }
    public string word { get; set; } = "";

    /// <summary>As "Chinese|English".</summary>
    public string meaning { get; set; } = "";

    /// <summary>A picture among the item icons; empty for most words.</summary>
    public string icon { get; set; } = "";
}
