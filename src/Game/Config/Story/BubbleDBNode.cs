/*
 * Holds one bubble's columns as they are set; unlike DialogueDBNode, it neither splits texts nor
 * looks them up by id.
 */
namespace Lantern.Game.Config;

/// <summary>A speech bubble.</summary>
public class BubbleDBNode
{
    public int id { get; set; }
    public int TeamType { get; set; }
    public int TargetId { get; set; }
    public string DialogueBubble { get; set; } = "";
    public int HeadId { get; set; }
    public string Eng { get; set; } = "";
    public string Bgm { get; set; } = "";
    public string Loop { get; set; } = "";
}
