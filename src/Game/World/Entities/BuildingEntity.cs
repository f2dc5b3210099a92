namespace Lantern.Game.World;

/// <summary>A building, such as a tower of the guild war.</summary>
public class BuildingEntity(string resourceName, long id) : Entity(resourceName, id)
{
    public override string getType() => "BuildingEntity";
}
