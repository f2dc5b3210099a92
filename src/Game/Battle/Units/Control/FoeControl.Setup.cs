namespace Lantern.Game.Battle.Units;

// Where a unit's data come from: a level node, a monster's rows, or the properties of an own unit.
public partial class FoeControl
{
    private const int RowsPerUnit = 1000;

    /// <summary>Builds the data of a level unit and counts it into the level's totals.</summary>
    public void InitData(int id, int attributeID, LevelNode? levelNode)
    {
        foeData = (PVEManager.Instance.foeModule ?? new FoeModule()).GetFoeDataByFoeIDAndAttributeID(id, attributeID, levelNode);
        if (foeData == null) return;
        if (levelNode != null)
        {
            canAttackAll = levelNode.canAttackAll;
            CountIntoLevel(levelNode.monsterType);
        }
        role?.setRoleState(RoleState.Idle);
        initSkillPrefab(foeData.skillList);
        InitAttributeHandler();
        foeData.Execute();
    }

    /// <summary>Builds the data of a unit that the server has sent.</summary>
    /// <param name="needNewFoeData">False when a unit that already stands on the stage is taken over.</param>
    public void InitRole(Role? role, bool needNewFoeData)
    {
        if (role == null) return;
        (this.role, mdb) = (role, role.monsterDBNode);
        var level = role.mEntity?.getLevel() ?? 1;
        var levelRow = role.Vo.dbId * RowsPerUnit + level;
        if (needNewFoeData)
        {
            foeData = new FoeData();
            if (role.mEntity is MonsterEntity) ReadMonster(foeData, role.Vo.dbId, level);
            else if (role.mEntity is { } entity) foeData.SetAttributeFoe(EntityAttributes.Read(entity));
        }
        if (foeData?.basic_FoeData is { } foe) role.Tint = new Color(foe.ColorChangeR, foe.ColorChangeG, foe.ColorChangeB);
        if (mdb != null) foeData?.InitSkillList(ConfigManager.Instance.GetPartnerLevelupDB(levelRow)?.skillIds);
        InitRoleActionEvent();
        if (foeData != null) initSkillPrefab(foeData.skillList);
    }

    public void InitAttributeHandler() => foeData?.attribute_FoeData.foeAttributeHandler = updateAttributeHandler;

    /// <summary>Hooks into the events of the unit's motions and starts with no skills.</summary>
    public void InitRoleActionEvent()
    {
        role ??= Node.Get<Role>();
        mRoleActionEvent = role?.mRoleActionEvent;
        mRoleActionEvent?.mActionEndEvent ??= actionEnd;
        DestroySkills();
    }

    /// <summary>Lets the unit's tree know that a motion is over.</summary>
    public void actionEnd(string text)
    {
        foeBehaviorTree?.Var<bool>(TreeVariables.IsFinishedAttack)?.Value = true;
        mRoleActionEvent?.mActionEndEvent ??= actionEnd;
    }

    private void CountIntoLevel(MonsterTypeEnum kind)
    {
        var level = PVEManager.Instance;
        var power = this.Row()?.power ?? 0;
        switch (kind)
        {
            case MonsterTypeEnum.Monster:
                level.TotalFoeMonsterPower += power;
                level.TotalFoeMonster++;
                level.enterCopyInfo?.ResetFoeDropFrom(level.TotalFoeMonster, this);
                break;
            case MonsterTypeEnum.Boss:
                level.TotalFoeBossPower += power;
                level.TotalFoeBoss++;
                level.enterCopyInfo?.ResetBossDropFrom(level.TotalFoeBoss, this);
                break;
            case MonsterTypeEnum.RhythmControl:
                level.TotalEnergyPower += this.Row()?.energyWeight ?? 0;
                level.TotalRhythmControlCount++;
                break;
        }
        level.TotalFoePower += power;
        level.TotalFoeCount++;
    }

    private static void ReadMonster(FoeData data, int id, int level)
    {
        var rows = EntityManager.getInstance();
        if (rows.getFoeDBNodeByItemId(id) is not { } foe)
        {
            MyDebug.LogError($"{id} 角色表或者敌人表里没有对应配置");
            return;
        }
        data.SetBasicFoe(foe.Clone());

        if (ConfigManager.Instance.GetFoeLevelupDBNode(id * RowsPerUnit + level) is { } growth) data.InitSkillList(growth.skillIds);
        else MyDebug.LogError($"{id} 升级表里没有对应配置");

        var attributeId = foe.attrConfigID * RowsPerUnit + level;
        if (rows.getFoeAttributeDBNodeByItemId(attributeId) is { } attributes)
            data.SetAttributeFoe(TrialManager.Instance.InBattle?.Handicapped(attributes) ?? attributes);
        else
            MyDebug.LogError($"{id} 属性表里没有对应ID的配置 {attributeId}");
    }
}
