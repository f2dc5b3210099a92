/*
 * Picks the name by language at each read: nameEN if the content is English and nameEN is filled,
 * otherwise the stored name.
 */
namespace Lantern.Game.Config;

/// <summary>A fate of a soldier.</summary>
public class FateDBNode
{
    public int id { get; set; }
    public string name { get => Content.English && nameEN != "" ? nameEN : field; set; } = "";
    public string nameEN { get; set; } = "";
    public string description { get; set; } = "";
    public int icon { get; set; }
    public int attributeID { get; set; }
}
