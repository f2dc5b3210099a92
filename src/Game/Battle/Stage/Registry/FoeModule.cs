namespace Lantern.Game.Battle.Stage;

/// <summary>Turns table rows into the data of a level unit.</summary>
public class FoeModule
{
    public FoeData? GetFoeDataByFoeIDAndAttributeID(int foeID, int attributeID, LevelNode? levelNode)
    {
        if (EntityManager.getInstance().getFoeDBNodeByItemId(foeID) is not { } row)
        {
            MyDebug.LogError("敌人数据无法读取，检查敌人表ID：" + foeID);
            return null;
        }
        var data = new FoeData { basic_FoeData = row.Clone(), levelNode = levelNode };
        if (EntityManager.getInstance().getFoeAttributeDBNodeByItemId(attributeID) is { } attributes) data.SetAttributeFoe(attributes);
        else MyDebug.LogError("敌人属性数据无法读取，检查敌人属性表格ID：" + attributeID);
        data.InitSkillList(ConfigManager.Instance.GetFoeLevelupDBNode(foeID * 1000 + 1)?.skillIds);
        return data;
    }
}
