/*
 * Holds one stage prop's row; its texts start empty, not null, and attributesID is separate from
 * the prop's Id.
 */
namespace Lantern.Game.Config;

/// <summary>A stage prop.</summary>
public class GearDBNode
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public int Level { get; set; }

    /// <summary>The prop's template.</summary>
    public string profabName { get; set; } = "";

    public int attributesID { get; set; }
}
