namespace Lantern.Game.World;

// Named readers of the property bag, and what the unit's actor knows of it in battle.
public partial class Entity
{
    /// <summary>Whether the script's expression context for this unit is prepared.</summary>
    public bool initExpContext;

    /// <summary>Seconds from death to revival.</summary>
    public virtual float resTime => mRole?.resTime ?? 0;

    public virtual float freshTime
    {
        get => mRole?.freshTime ?? 0;
        set => mRole?.freshTime = value;
    }

    /// <summary>The unit's controller in a battle that the client simulates.</summary>
    public FoeControl? Controller => mRole?.foeControl;

    /// <summary>The property that names the kind's attribute configuration, if it has one.</summary>
    protected virtual string? AttributeConfigProperty => null;

    public int getROLE_MODEL() => GetAttrValue(PropIDType.ROLE_MODEL);
    public int getPropertySpeed() => GetAttrValue(PropIDType.ROLE_MOVE_SPEED);
    public int getDBID() => GetAttrValue(PropIDType.UNIT_DBID);
    public int getLevel() => GetAttrValue(PropIDType.ROLE_LEVEL);
    public int getEvil() => GetAttrValue(PropIDType.ROLE_EVIL);
    public int getROLE_STATION() => GetAttrValue(PropIDType.ROLE_STATION);
    public int getArenaPoint() => GetAttrValue(PropIDType.PLAYER_ARENA_POINT);
    public ulong getPLAYER_EXP() => (uint)GetLong(PropIDType.PLAYER_EXP);
    public ulong getHp() => (uint)GetLong(PropIDType.ROLE_HP);
    public ulong getMaxHp() => (uint)GetLong(PropIDType.ROLE_MAX_HP);
    public ulong getAt() => (uint)GetLong(PropIDType.ROLE_AT);
    public ulong getDf() => (uint)GetLong(PropIDType.ROLE_DF);
    public float getRoleBrave() => GetFloat(PropIDType.ROLE_BRAVE);
    public float getRoleHope() => GetFloat(PropIDType.ROLE_HOPE);
    public float getRoleJustice() => GetFloat(PropIDType.ROLE_JUSTICE);
    public float getRoleFight() => GetFloat(PropIDType.ROLE_FIGHT);
    public float getParry() => GetFloat(PropIDType.ROLE_PARRY);
    public float getParryDef() => GetFloat(PropIDType.ROLE_PARRY_DF);
    public float getParryPower() => GetFloat(PropIDType.ROLE_PARRYPOWER);
    public float getCri() => GetFloat(PropIDType.ROLE_CRI);
    public float getCriDf() => GetFloat(PropIDType.ROLE_CRI_DF);
    public float getCriAdd() => GetFloat(PropIDType.ROLE_ADD_CRI);
    public float getDamageAdd() => GetFloat(PropIDType.ROLE_ADD_AT);
    public float getDefAdd() => GetFloat(PropIDType.ROLE_ADD_DF);
    public long getQuality() => GetLong(PropIDType.HERO_QUALITY);
    public bool getCaptain() => GetAttrValue("ROLE_TEAM_CAPTAIN") == 1;
    public int getBigSkill() => GetAttrValue("PLAYER_BIG_SKILL");
    public string getSkills() => GetAttrValueFromString(PropIDType.ROLE_SKILL);
    public bool isMonster() => this is MonsterEntity;

    /// <summary>The level that a monster on the main map is the door to, or that a fighter belongs to.</summary>
    public int LevelId => GetAttrValue("ROLE_LEVELID");

    /// <summary>The unit's hide state; no unit hides.</summary>
    public int isHide() => -1;

    /// <summary>The unit's side code: 0 left, 1 right, -1 without one.</summary>
    public int getTowards() => getProperty(PropIDType.ROLE_DIR) is { } side ? (int)ToLong(side) : -1;

    /// <summary>The skill on the unit's card: -1 when it is empty, 0 when the kind has none.</summary>
    public int getActiveSkill() => getProperty(PropIDType.ROLE_ACTIVE_SKILL) switch
    {
        "" => -1,
        string text => (int)ToLong(text),
        _ => 0,
    };

    public List<int> getSkillsList() => [.. SkillIds(getSkills()).Distinct()];

    /// <summary>The ids of a skill text "id|level,id|level".</summary>
    public static IEnumerable<int> SkillIds(string text) =>
        text.Split(',').Select(piece => piece.Split('|')[0]).Where(id => id != "").Select(id => (int)ToLong(id));

    /// <summary>A hero's state, health and pause flag; null for other kinds.</summary>
    public List<string>? getHeroFSMState() => this is HeroEntity ? [.. GetAttrValueFromString(PropIDType.ROLE_FSM_STATE).Split(',')] : null;

    public string getHeroFSMStateStr() => getHeroFSMState()?.FirstOrDefault() ?? "";
    public bool isHeroFSMState(string state) => getHeroFSMState() is [var first, ..] && first.Contains(state, StringComparison.Ordinal);
    public bool isHeroHealty() => getHeroFSMState() is [_, var illness, ..] && ToLong(illness) == -1;
    public bool isHeroPause() => getHeroFSMState() is [_, _, var paused, ..] && ToLong(paused) == 1;

    public virtual float getClientHP() => Controller?.foeData?.attribute_FoeData?.foeAttribute?.Hp ?? 0;

    public virtual float getClientMaxHP() => Controller?.foeData?.attribute_FoeData?.maxLife ?? 0;

    public virtual float getClientShield() => Controller?.foeData?.Shield ?? 0;

    public virtual bool isDead() => mRole?.isDead() ?? true;

    public virtual bool isClientDead() => Controller?.isDead() ?? (!GameData.IsRelayed || GetAttrValue(PropIDType.ROLE_HP) <= 0);

    public virtual void relive() => mRole?.relive();

    public void iniExpContext(int attriConfigID)
    {
        ScriptSystem.GetInstance().Call("initExpContext", m_unitID, _propSetId, attriConfigID);
        initExpContext = true;
    }

    /// <summary>Evaluates one of the unit's attribute expressions in the main script.</summary>
    public virtual object? getExpressionPropValue(string atrr)
    {
        if (!initExpContext && AttributeConfigProperty is { } property) iniExpContext(GetAttrValue(property));
        return ScriptSystem.GetInstance().Call("getExpressionValue", m_unitID, atrr)?.FirstOrDefault();
    }

    /// <summary>Gives the controller its full life back.</summary>
    protected void ReliveController()
    {
        if (Controller is not { } controller) return;
        controller.foeState = PVERoleState.Alive;
        controller.foeData?.attribute_FoeData?.foeAttribute?.Hp = getClientMaxHP();
        mRole?.updateBloodSlider(getClientHP(), getClientMaxHP());
        mRole?.setRoleState(RoleState.Idle, true, false);
    }
}
