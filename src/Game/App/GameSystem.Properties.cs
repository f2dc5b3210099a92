/*
 * Carries changed entity properties into the game. onEntityUpdate turns the changed ids into names
 * and hands them one by one to updateProperty, which does the player's work, then the unit's, then
 * tunes the actor, and at last raises the event named after the property. Listeners to that last
 * event therefore find the work done. The last values and change reasons of the currencies are
 * kept here too, and a stored change empties its list of reasons.
 */
namespace Lantern.Game.App;

// Every changed property raises an event of its own name; some need more than that.
public partial class GameSystem
{
    private const int LowGold = 100;

    /// <summary>The value of each currency at its last change.</summary>
    [Lasts(One.Login)] public int m_lastGold, m_lastDiamond, m_lastPhysicalPower;

    /// <summary>Why a currency is about to change; features add a reason before their request.</summary>
    [Lasts(One.Login)] public readonly List<string> m_goldChangeReason = [], m_diamoneChangeReason = [], m_physicalPowerChangeReason = [];

    /// <summary>These are announced before their extra work as well as after it.</summary>
    private static readonly IReadOnlySet<string> AnnouncedTwice = new HashSet<string>
    {
        PropIDType.PLAYER_GUILDCONTRIBUTION, PropIDType.PLAYER_ARENA_TIMES, PropIDType.PLAYER_ARENA_COIN, PropIDType.PLAYER_EXP,
        PropIDType.PLAYER_PVP_ENERGY, PropIDType.PLAYER_PVE_ENERGY, PropIDType.PLAYER_SOLDIER_LIST, PropIDType.PLAYER_VIP,
        PropIDType.ROLE_FIGHT, PropIDType.PLAYER_EXCHANGE_GOLD, PropIDType.PLAYER_IS_GUILD_WAR_FIGHTING,
        PropIDType.PLAYER_MONEY, PropIDType.PLAYER_GOLD, PropIDType.PLAYER_POWER,
    };

    /// <summary>
    /// Reasons pile up until the next gold change reaches KeepGoldToSdk, so one must be added
    /// before the change arrives.
    /// </summary>
    public void AddGoldChangeReason(string reason) => m_goldChangeReason.Add(reason);
    public void AddDiamondChangeReason(string reason) => m_diamoneChangeReason.Add(reason);
    public void AddPhysicalPowerChangeReason(string reason) => m_physicalPowerChangeReason.Add(reason);

    /// <summary>
    /// Clearing the list ties the reasons to this change alone; any left over would be counted
    /// towards the next one.
    /// </summary>
    public void KeepGoldToSdk(int value)
    {
        m_goldChangeReason.Clear();
        m_lastGold = value;
    }

    public void KeepDiamondToSdk(int value)
    {
        m_diamoneChangeReason.Clear();
        m_lastDiamond = value;
    }

    public void KeepPhysicalPowerToSdk(int value)
    {
        m_physicalPowerChangeReason.Clear();
        m_lastPhysicalPower = value;
    }

    public void onEntityUpdate(object? payload)
    {
        if (payload is not Entity entity) return;
        // Works on a copy, because a handler may change the collection during the loop, which
        // would otherwise throw.
        foreach (var update in entity._propertiesUpdateTime.ToList())
        {
            // An id without a text "aliasName" in its property row is passed over, and no event is
            // raised for it.
            if (entity.getProps((int)update.propID)?.GetValueOrDefault("aliasName") is string name) updateProperty(entity, name);
        }
    }

    public void updateProperty(Entity entity, string name)
    {
        // Listeners to these names are called twice for one change, first before the work below
        // and again after it, so they must bear being repeated. ROLE_LEVEL of a player is also
        // announced twice, through UpdatePlayer.
        if (AnnouncedTwice.Contains(name)) DispatchMethod.dispatchEvent(name, entity);
        UpdatePlayer(entity, name);
        UpdateUnit(entity, name);
        // The value is read only now, after the unit's work; an entity without an actor skips the
        // tuning but still gets its final event.
        if (entity.mRole is { } role) TuneActor(role, name, entity.GetFloat(name));
        DispatchMethod.dispatchEvent(name, entity);
    }

    private void UpdatePlayer(Entity entity, string name)
    {
        var player = RoleManager.Instance;
        switch (name)
        {
            // Money is the diamond currency here. The amount is read from RoleManager, not from
            // the entity that brought the change.
            case PropIDType.PLAYER_MONEY:
                KeepDiamondToSdk(player.GetMoney());
                SDKDataManager.userSet();
                break;
            case PropIDType.PLAYER_GOLD:
                // The lesson also speaks of the harvest.
                if (player.GetGold() <= LowGold && !LockFunction.Instance.IsLock(ModuleType.AdventureModule))
                    GuideObserveUtils.StartOnce(GuideOccasion.LowGold);
                KeepGoldToSdk(player.GetGold());
                SDKDataManager.userSet();
                break;
            case PropIDType.PLAYER_POWER:
                KeepPhysicalPowerToSdk(player.GetPower());
                break;
            case PropIDType.ROLE_LEVEL when entity is PlayerEntity:
                DispatchMethod.dispatchEvent(name, entity);
                SDKDataManager.TakePlayerLevelUp(player.GetAttrValue(name));
                if (entity._isMyRole) SDKManager.updateRole();
                break;

            // For the player this property holds the drum layout; for heroes and soldiers it is their faction.
            case PropIDType.ROLE_FACTION when entity._isMyRole && entity.GetAttrValue(name) is 0 or 1:
                // 0 chooses one key and 1 chooses four; the guard above leaves the layout alone
                // for any other value.
                UseDrumLayout(isOneKey: entity.GetAttrValue(name) == 0);
                break;
        }
    }

    /// <summary>
    /// Mode, key count and drum sound must change together. For one key they become true, 1 and
    /// true; for four keys false, 4 and false. The rank request follows once they are set.
    /// </summary>
    private void UseDrumLayout(bool isOneKey)
    {
        PVEManager.Instance.newMode = isOneKey;
        PianoInputVo.keyCount = isOneKey ? 1 : 4;
        GameMusicSpace.Static_IsPlayNewSound = isOneKey;
        DispatchMethod.dispatchEvent(StageEvents.CS_ReqLevelPassRank);
    }

    private static void UpdateUnit(Entity entity, string name)
    {
        switch (name)
        {
            case PropIDType.ROLE_STATE:
                DispatchMethod.dispatchEvent(StageEvents.SC_ChangeEntityState, entity);
                break;
            case PropIDType.ROLE_HP:
                // Health above zero brings a unit back to life; zero does not mark it dead here.
                if (entity.GetAttrValue(name) > 0) entity.setIsDead(false);
                DispatchMethod.dispatchEvent(WorldEvents.SCREEN_ROLE_HP_UPDATE, entity);
                break;
            case PropIDType.ROLE_FSM_STATE:
                DispatchMethod.dispatchEvent(WorldEvents.CC_Hero_State_ChangeInfo, entity.getHeroFSMState());
                break;
            // Builds the entity anew only when the model really differs, then announces it like a
            // newly added role. Without the guard, an unchanged model would be set up again.
            case PropIDType.ROLE_MODEL when entity.getROLE_MODEL() != entity.getModelId():
                entity.init(entity.getROLE_MODEL());
                DispatchMethod.dispatchEvent(WorldEvents.SCREEN_DYNAMIC_ADD_ROLE, entity);
                break;
            case PropIDType.UNIT_POS:
                entity.moveToByServer();
                break;
            // The own role's direction is not taken from this property, so an update cannot turn
            // the player's figure.
            case PropIDType.UNIT_DIR when !entity._isMyRole:
                entity.setDir(entity.GetAttrValue(name));
                break;
            case PropIDType.ROLE_MOVE_SPEED:
                var isRunning = entity is PlayerEntity && entity.GetAttrValue(PropIDType.ROLE_ACTION_STATE) == GameConstant.Run;
                // The run bonus is a percentage: a base speed of 200 with a bonus of 150 gives 200
                // * 150 / 100 = 300 for a running player, and 200 for anyone else.
                entity.setSpeed(entity.getPropertySpeed() * (isRunning ? entity.GetAttrValue("PLAYER_ADD_RUN_SPEED") : 100) / 100);
                break;
        }
    }

    private static void TuneActor(Role role, string name, float value)
    {
        switch (name)
        {
            case PropIDType.ROLE_TIMESCALE: role.timeScale = value; break;
            case PropIDType.ROLE_SKILLRUNSCALE: role.skillRunTimeScale = value; break;
            case PropIDType.ROLE_MOVETIMESCALE: role.moveTimeScale = value; break;
            case PropIDType.ROLE_MOVEBACKSCALE: role.movebackTimeScale = value; break;
            case PropIDType.ROLE_ATTACKBACKSCALE: role.attackBackTimeScale = value; break;
            case PropIDType.PLAYER_MUSICTIMESCALE: role.musicPlayTimeScale = value; break;
            case PropIDType.ROLE_MASS: role.mass = value; break;
            case PropIDType.ROLE_DRAG: role.drag = value; break;
            case PropIDType.ROLE_FORCE: role.forcebate = value; break;
            // The size multiplies the present scale, while the other cases overwrite: a model
            // scale of 2 with the value 1.5 becomes 3. The actor's field and its node are scaled
            // by the same factor.
            case PropIDType.ROLE_MODELSIZE:
                role.modelScale *= value;
                role.Node.ScaleTo(role.Node.Scale * value, 1);
                break;
        }
    }
}
