/*
 * Pairs the text of one banned word with its id.
 */
namespace Lantern.Game.Config;

/// <summary>A banned word.</summary>
public class FilterWordsDBNode
{
    public int id { get; set; }
    public string content { get; set; } = "";
}
