namespace Lantern.Game.World;

/// <summary>A player's figure. On the main map it keeps out of the monsters' areas and finds the monster that it would fight.</summary>
public partial class PlayerEntity(string resourceName, long id) : Entity(resourceName, id)
{
    /// <summary>How often a long step through a monster's area is cut into probes before it is refused.</summary>
    private const int MaxProbeDepth = 8;

    /// <summary>The light that follows the player, and its place when it was attached.</summary>
    public Node? light;
    public Vector3 lightInitPos;

    /// <summary>The monster that the fight button would attack.</summary>
    public Entity? triggerMonster;

    protected override string AttributeConfigProperty => PropIDType.ROLE_ATTRIBUTECONFIG_ID;

    public override void init(int modelID)
    {
        base.init(modelID);
        setSpeed(getPropertySpeed());
    }

    public override string getType() => "playerEntity";

    public int getAttributConfigID() => GetAttrValue("PLAYER_ATTR_CONFIG_ID");

    public void setTriggerMonster(Entity? entity) => triggerMonster = entity;

    /// <summary>The stored trigger monster or, to choose anew, the near one with the lowest row id.</summary>
    public Entity? getTriggerMonster(bool isNewTriggerMonster = false, List<Role>? monsters = null)
    {
        if (!isNewTriggerMonster) return triggerMonster;
        return (monsters ?? getNearMonsters()).MinBy(monster => monster.foeControl?.foeData?.basic_FoeData?.Id)?.mEntity ?? triggerMonster;
    }

    /// <summary>The visible monsters that have noticed the player, and would fight.</summary>
    public List<Role> getNearMonsters()
    {
        if (CurrentScene is not { } scene || mRole is not { } player) return [];
        return scene.getEntitys<MonsterEntity, MonsterEntity, MonsterEntity>(
            (monster, _) => monster.mRole!.alpha != 0 && scene.IsOpen(monster)
                && monster.Controller is { AlertRadius: > 0 } watch && watch.Alert(player.Node));
    }

    public override void setPoint3D(Vector3 point, bool needTrigger = false)
    {
        if (mRole != null && _roleBaseAI.Alive() && !_roleBaseAI.getCanMove()) return;
        if (GameData.mainScene && !_isMyRole)
        {
            // Another player's figure, which meets no monsters here.
            base.setPoint3D(point, needTrigger);
            return;
        }
        var isStep = !IsAt(point) && TileOf(Point) == TileOf(point);    // it walks, and is not placed there
        if (isStep && CurrentScene is { } scene && scene._bornTile != Vector2.Zero && TileOf(point) == scene._bornTile)
        {
            DispatchMethod.dispatchEvent(WorldEvents.CC_ActiveLevelProgress, false);
        }
        base.setPoint3D(point, needTrigger);
        DispatchMethod.dispatchEvent(WorldEvents.CC_PlayerMoveStartGuide, this);
        if (light.Alive()) light.Position = lightInitPos + new Vector3(0, 0, point.Z);
        LookForMonsters(needTrigger);
    }

    public override bool IsMoveTileStatue(Scene scene, Vector3 step, Vector3 probe) => CanStep(scene, step, probe, MaxProbeDepth);

    private void LookForMonsters(bool chooseAnew)
    {
        var near = getNearMonsters();
        if (near.Count == 0)
        {
            if (triggerMonster != null) DispatchMethod.dispatchEvent(WorldEvents.CC_BattleTriggerUI);
            return;
        }
        if (CurrentScene is { IsFightOffered: true }) return;

        // A walk by tap doesn't choose anew. But if the remembered monster is none of those nearby, another one must be chosen.
        triggerMonster = getTriggerMonster(chooseAnew || !near.Any(monster => monster.mEntity == triggerMonster), near);
        DispatchMethod.dispatchEvent(WorldEvents.CC_BattleTriggerUI, triggerMonster);
    }

    private bool CanStep(Scene scene, Vector3 step, Vector3 probe, int depth)
    {
        if (depth == 0 || !base.IsMoveTileStatue(scene, step, probe)) return false;
        var (here, landing, probed) = (CurrentTile, TileOf(Point + step), TileOf(Point + probe));
        if (scene.getTileStatus(here) != GameConstant.HotPoint) return !IsGuarded(scene, landing);
        if (step.Length() < probe.Length()) return !IsGuarded(scene, IsGuarded(scene, here) ? probed : landing);
        return getMoveNextTile(step, probed).All(next => CanStep(scene, step - probe, next, depth - 1));
    }

    /// <summary>Whether a tile is a hot point that some monster claims in its text "x,x,x|y,y,y".</summary>
    private static bool IsGuarded(Scene scene, Vector2 tile) =>
        scene.getTileStatus(tile) == GameConstant.HotPoint
        && scene.getScenesEntitysFormList().OfType<MonsterEntity>().Any(monster =>
            monster.GetAttrValueFromString("MONSTER_HOTPOT").Split('|') is [var xs, var ys, ..]
            && xs.Split(',').Zip(ys.Split(',')).Contains(($"{(int)tile.X}", $"{(int)tile.Y}")));
}
