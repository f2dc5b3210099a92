namespace Lantern.Game.Config;

/// <summary>A line of the companion's chat.</summary>
public class SmartDialogueDBNode
{
    public int Id { get; set; }
    public string Text { get; set; } = "";
    public string Note { get; set; } = "";
    public string Speaker { get; set; } = "";
    public string CurrentType { get; set; } = "";
    public string NextType { get; set; } = "";

    /// <summary>"1": the player reads the line aloud.</summary>
    public string Speak { get; set; } = "";

    public string Next { get; set; } = "";
}
