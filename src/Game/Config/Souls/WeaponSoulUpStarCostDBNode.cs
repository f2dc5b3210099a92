namespace Lantern.Game.Config;

/// <summary>The cost of the soul weapon star that is the key.</summary>
public class WeaponSoulUpStarCostDBNode
{
    public int id { get; set; }
    public int Star { get; set; }

    /// <summary>"0" marks the row after the last star.</summary>
    public string Consume { get; set; } = "";
}
