namespace Lantern.Game.World;

/// <summary>A soldier of an army, or a summoned unit.</summary>
public class SoldierEntity(string resourceName, long id) : Entity(resourceName, id)
{
    protected override string AttributeConfigProperty => "SOLDIERATTRIBUTECONFIG_ID";

    public override string getType() => "soldierEntity";

    public override void relive()
    {
        base.relive();
        ReliveController();
    }
}
