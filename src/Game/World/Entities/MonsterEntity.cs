namespace Lantern.Game.World;

/// <summary>A foe in battle; on the main map, the door to a level.</summary>
public class MonsterEntity(string resourceName, long id) : Entity(resourceName, id)
{
    public override float resTime => Controller?.resTime ?? 0;

    public override float freshTime
    {
        get => Controller?.freshTime ?? 0;
        set => Controller?.freshTime = value;
    }

    protected override string AttributeConfigProperty => PropIDType.ROLE_ATTRIBUTECONFIG_ID;

    public override string getType() => "MonsterEntity";

    public MonsterDB? getMonsterDB() => EntityManager.getInstance().getMonsterDBByID(getDBID());

    public override bool isDead() => base.isClientDead();

    /// <summary>A skill unit has no life of its own: it lasts as long as its master.</summary>
    public override bool isClientDead()
    {
        var judged = Scene.isMonsterSkillEntity(this) ? CurrentScene?.getBelongMonster(this) : this;
        return judged?.Controller?.isDead() ?? true;
    }

    public override void relive()
    {
        base.relive();
        ReliveController();
    }
}
