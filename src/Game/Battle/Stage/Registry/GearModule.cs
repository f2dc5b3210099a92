namespace Lantern.Game.Battle.Stage;

/// <summary>Turns table rows into the data of a gear, once for each level node.</summary>
public class GearModule
{
    private readonly Dictionary<LevelNode, GearData> _GearDic = [];

    public GearData? GetGearDataByLevelNode(LevelNode levelNode) => _GearDic.GetValueOrDefault(levelNode);

    public GearData? GetGearDataByGearID(int gearID, int attributeID, LevelNode levelNode)
    {
        if (GetGearDataByLevelNode(levelNode) is { } known) return known;
        var rows = EntityManager.getInstance();
        if (rows.getGearDBNodeByItemId(gearID) is not { } gear) return null;
        if (rows.getGearAttributeDBNodeByItemId(attributeID) is not { } attributes) return null;
        return _GearDic[levelNode] = new GearData { levelNode = levelNode, basic_Gear = gear, attribute_Gear = attributes };
    }
}
