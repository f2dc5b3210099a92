/*
 * Reads a unit's mystery parameter from its level node and accepts bubble and drop calls, which
 * have no effect.
 */
namespace Lantern.Game.Battle.Units;

public class DropData { public enum DropType { None } }

public partial class FoeControl
{
    /// <summary>
    /// Null without a level node, and also when the index lies outside the list: with three
    /// entries, index 3 gives null instead of throwing.
    /// </summary>
    public string? MysteryParameter => Foe_Data_LevelNode is { } node ? node.mysteryParams.ElementAtOrDefault(node.mysteryRandomIndex) : null;
    public void checkBubble() { }
    public void Drop(float dropPercent, DropData.DropType dropType, List<int>? list) { }
}
