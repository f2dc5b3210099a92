/*
 * Holds one row of plain columns with no logic; the text columns start as empty strings, so one
 * that is never set reads as "", not null.
 */
namespace Lantern.Game.Config;

/// <summary>A thing to take on a discovery.</summary>
public class ExploretItemDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public int ItemID { get; set; }

    /// <summary>Its selling price.</summary>
    public int needDo { get; set; }

    public int promoteID { get; set; }
    public string buffId { get; set; } = "";
    public int number { get; set; }
    public string description { get; set; } = "";
    public int mapID { get; set; }
    public int useItem { get; set; }
}
