namespace Lantern.Game.World;

/// <summary>A pet that follows a player.</summary>
public class PetEntity(string resourceName, long id) : Entity(resourceName, id)
{
    public long OwnerId => GetLong("PET_MASTER");

    protected override string AttributeConfigProperty => PropIDType.ROLE_ATTRIBUTECONFIG_ID;
}
