/*
 * Holds one row of plain columns with no logic; the texts start empty, so one that is never set
 * reads as "", not null.
 */
namespace Lantern.Game.Config;

/// <summary>The look of a quality.</summary>
public class DescQualityDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public int nameid { get; set; }
    public string frame { get; set; } = "";
    public string background { get; set; } = "";
    public string icon { get; set; } = "";
    public string fontColor { get; set; } = "";
    public string qualityTypeFontColor { get; set; } = "";
}
