namespace Lantern.Game.Config;

/// <summary>A race to choose from when making a role.</summary>
public class CharacterRaceDBNode : BaseDBNode
{
    public int name { get; set; }
    public string picture { get; set; } = "";
    public string icon { get; set; } = "";

    /// <summary>The id of the text that holds the name of the race's introduction picture.</summary>
    public int introduce { get; set; }

    public int dialogueBigIcon { get; set; }
}
