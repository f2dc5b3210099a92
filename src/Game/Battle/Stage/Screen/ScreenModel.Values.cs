/*
 * Builds the RoleVo from which the view makes an actor. For a unit on the map, ValuesOf filters
 * the entities and _addRole reads their properties, with attribute rows from the configuration.
 * For a level monster that joins the army, _localFoe2Role goes the other way: it creates the
 * entity, fills the value object from the monster's row and present life, and writes the
 * properties to the entity. Both ways end in Announce, which records the unit in _addEntity, so
 * that ValuesOf passes it over until its id is removed.
 */
namespace Lantern.Game.Battle.Stage;

// From an entity, or from a foe that changes sides, to the value object of its actor.
public partial class ScreenModel
{
    /// <summary>
    /// A monster of another faction is refused by _localFoe2Role. The kind below goes into the id
    /// of the new unit.
    /// </summary>
    private const int HeroFaction = 1, SoldierFaction = 2;
    private const byte SoldierKind = 7, HeroKind = 8;

    /// <summary>Makes a level monster a soldier or hero of the army, and adds its value object to the list.</summary>
    public void _localFoe2Role(FoeControl foe, Vector3 creatPos, List<RoleVo> roleVos)
    {
        if (foe.foeData is not { levelNode: { } node, attribute_FoeData: var life } || SceneManager.curScene is not { } scene) return;
        if (ConfigManager.Instance.GetMonsterDBNode(node.monsterID) is not { faction: HeroFaction or SoldierFaction } row) return;
        var (kindName, kind) = row.faction == HeroFaction ? ("Hero", HeroKind) : ("Soldier", SoldierKind);
        // The number in the id follows the count of entities in the scene, taken before this one
        // enters: with 5 there, the new one gets 6.
        var id = Entity.createID(new _UnitId(1, scene.getScenesEntitys().Count + 1, kind, 0));
        if (EntityFactory.getInstance().createEntity(kindName, kindName, id) is not { } entity) return;
        scene.entityEnter(entity);
        (scene as FightSceneModel)?.cameOver.Add(entity);

        // Zero means that the caller named no place. The unit then stands beyond the foremost of
        // the army by half the sum of both radii: with that one at X 10 and radii of 2 and 1, it
        // stands at X 11.5.
        if (creatPos == Vector3.Zero)
        {
            // A place in the formation as it was at the start; the army may have marched on since.
            creatPos = Sides.mTeam1.MaxBy(own => own.Vo.posVec.X) is { } first
                ? first.Vo.posVec + Vector3.UnitX * (first.mRoleRadius + (foe.role?.mRoleRadius ?? 0)) / 2
                : foe.Node.Position;
        }
        // The drum commands will ask for the skills of the player's level.
        var level = RoleManager.Instance.GetLevel();
        // Without a row for this level an empty one is used, since its skills and speeds are read
        // below.
        var attributes = AttributeRow(row.attrConfigID, level) ?? new RoleAttributesDBNode();
        // Life, attack and defence come from the foe as it is now, cut to whole numbers, so a
        // wounded monster joins with the life it has left. Its position is one more than the
        // present size of the army.
        var vo = new RoleVo
        {
            id = id, dyId = id, dbId = row.id, name = row.name, oc = row.vocationType, resid = CommonTool.getRoleResID(row.modelID),
            team = Sides.team1Code, pos = TextOf(creatPos), position = Sides.mTeam1.Count + 1, ai = "0", Attributes = attributes,
            skills = attributes.skills, Feverskills = row.feverSkills, skillTimePoint = row.skillTimePoint,
            maxHp = (int)life.maxLife, currentHp = (int)life.foeAttribute.Hp,
            attack = (int)life.foeAttribute.At, defend = (int)life.foeAttribute.Df,
        };
        (string Name, object Value)[] properties =
        [
            ("ROLE_AI", vo.ai), ("ROLE_IDENTITY", vo.team), ("ROLE_LEVEL", level), ("UNIT_DBID", row.id),
            ("ROLE_MOVE_SPEED", attributes.moveSpeed), ("ROLE_GODRUN_RATE", attributes.godRunRate),
            ("ROLE_ATTACKMOVE_RATE", attributes.attackRunRate), ("ROLE_DODGEMOVE_RATE", attributes.dodgeRunRate),
            ("ROLE_ATTACKBACK_RATE", attributes.attackBackRate), ("ROLE_TEAM_CAPTAIN", 1),
            (PropIDType.ROLE_STATION, Sides.mTeam1.Max(own => own.mEntity?.getROLE_STATION() ?? 0) + 1),
            (PropIDType.ROLE_ACTIVE_SKILL, CardSkill(vo)),
        ];
        // The entity was created without these values, so they are copied to it from the value
        // object and the row. The station is one above the highest in the army, where actors
        // without an entity count as 0: stations 1, 2 and 4 give 5.
        foreach (var (name, value) in properties) entity.setProperty(name, value);
        // Announce hands the entity to listeners, so its properties have to be set before this
        // call.
        roleVos.Add(Announce(entity, vo));
    }

    /// <summary>The first active skill answers the drums, the second is cast by the unit's card.</summary>
    private static string CardSkill(RoleVo vo) => Entity.SkillIds(vo.skills)
        .Where(id => SkillSystem.getInstance.getSkillDBNodeBySkillId(id) is { SkillType: (int)SkillEnum.SkillType.ActiveSkills })
        .ElementAtOrDefault(1).ToString();

    /// <summary>The value objects of those entities that have none yet. Pets are left out, as they are shown elsewhere.</summary>
    private List<RoleVo> ValuesOf(IEnumerable<Entity> entities) =>
    [
        .. entities.Where(entity => entity is not PetEntity && entity.getModelId() != 0 && !_addEntity.Contains(entity.m_unitID))
            .Select(_addRole)
    ];

    /// <summary>
    /// Expects an entity that has passed the filter of ValuesOf; called directly for the same unit,
    /// it would build a second value object. The unit's id serves as dyId too, by which the view
    /// later finds the entity again.
    /// </summary>
    private RoleVo _addRole(Entity entity)
    {
        var vo = new RoleVo
        {
            id = entity.m_unitID,
            dyId = entity.m_unitID,
            dbId = entity.getDBID(),
            name = entity.GetAttrValueFromString(PropIDType.ROLE_NAME),
            resid = CommonTool.getRoleResID(entity.getModelId()),
            team = entity.getTowards(),
            dir = entity.GetAttrValue(PropIDType.ROLE_DIR),
            pos = PlaceOf(entity),
            position = entity.getROLE_STATION(),
            oc = entity.GetAttrValue(PropIDType.ROLE_PROFESSION),
            type = entity.GetAttrValue(PropIDType.ROLE_FACTION),
            attackDistance = entity.GetAttrValue("ROLE_AT_DIS"),
            vision = entity.GetAttrValue("ROLE_VIEW"),
            maxHp = entity.GetFloat(PropIDType.ROLE_MAX_HP),
            currentHp = entity.GetAttrValue(PropIDType.ROLE_HP),
            attack = entity.GetAttrValue(PropIDType.ROLE_AT),
            defend = entity.GetAttrValue(PropIDType.ROLE_DF),
            isFightingInGuild = entity.GetAttrValue(PropIDType.PLAYER_IS_GUILD_WAR_FIGHTING),
            ai = entity.GetAttrValueFromString("ROLE_AI"),
            skills = entity.getSkills(),
            Feverskills = entity.GetAttrValueFromString("ROLE_FEVER_SKILL"),
            isPlayer = entity is PlayerEntity,
        };
        vo.CopyAttributes(entity);
        TakeRows(entity, vo);
        // A player of the first team becomes a leader, and isLeader is what makes the view bind a
        // LeaderAI. Units of other teams that are not players lose the AI text of their entity;
        // the rest keep it.
        if (vo.isPlayer && vo.team == Sides.team1Code) (vo.isLeader, vo.ai) = (1, "TeamAI");
        else if (!vo.isPlayer && vo.team != Sides.team1Code) vo.ai = "";
        return Announce(entity, vo);
    }

    /// <summary>
    /// A player's row is found by its own attribute id, another unit's through its monster row. A
    /// MonsterEntity, or a unit without such a row, keeps the attributes it has.
    /// </summary>
    private static void TakeRows(Entity entity, RoleVo vo)
    {
        if (entity is PlayerEntity player)
        {
            vo.Attributes = AttributeRow(player.getAttributConfigID(), entity.getLevel());
        }
        else if (entity is not MonsterEntity && ConfigManager.Instance.GetMonsterDBNode(vo.dbId) is { } row)
        {
            vo.skillTimePoint = row.skillTimePoint;
            vo.Attributes = AttributeRow(row.attrConfigID, entity.getLevel());
        }
        // A soldier whose row has 0 for DefAttr takes over that of the player's own actor, if
        // there is one with attributes.
        if (entity is SoldierEntity && vo.Attributes is { DefAttr: 0 } shared
            && RoleManager.Instance.GetRole()?.mRoleVo?.Attributes is { } own)
        {
            // The row comes from the configuration and can be handed to other units of the same id
            // and level, so the change is made on a copy.
            vo.Attributes = CommonTool.Clone(shared);
            vo.Attributes.DefAttr = own.DefAttr;
        }
    }

    /// <summary>
    /// Both skill lists are joined and registered under the unit's id; skill ids of 0 or less are
    /// skipped.
    /// </summary>
    private RoleVo Announce(Entity entity, RoleVo vo)
    {
        foreach (var skill in Entity.SkillIds($"{vo.skills},{vo.Feverskills}").Where(id => id > 0))
            SkillSystem.getInstance.addSkillSOB(vo.id, skill);
        // From here on ValuesOf skips this unit. DynamicRemoveEntity takes the id out again.
        _addEntity.Add(entity.m_unitID);
        DispatchMethod.dispatchEvent(StageEvents.FamilyBattleReadyUI_UPDATE, entity);
        return vo;
    }

    // Tiles are too coarse for a line-up, so the exact point counts where the server has sent one.
    private static string PlaceOf(Entity entity)
    {
        var ofTile = entity.getPos();
        var exact = new Vector3(entity.GetFloat("ROLE_POSITION_X"), entity.GetFloat("ROLE_POSITION_Y"), 0);
        // X alone decides: a point with X 0 falls back to the tile, whatever its Y.
        return exact.X == 0 ? ofTile : TextOf(exact);
    }

    /// <summary>
    /// The form of RoleVo.pos, for example "12,3,0".
    /// </summary>
    private static string TextOf(Vector3 point) => $"{point.X},{point.Y},{point.Z}";

    /// <summary>
    /// The key joins id and level: id 20 at level 15 gives 20015. Levels must stay below 1000, or
    /// they would run into the rows of the next id. Null when there is no such row.
    /// </summary>
    private static RoleAttributesDBNode? AttributeRow(int configId, int level) =>
        ConfigManager.Instance.GetRoleAttributesDBNode(configId * 1000 + level);
}
