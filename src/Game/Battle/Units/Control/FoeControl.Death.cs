namespace Lantern.Game.Battle.Units;

/// <summary>Tells the portraits how much of its life a unit has left.</summary>
public record BloodParam(long key, float bloodPercent);

// What happens when a unit's life is spent, or a level takes it off the stage.
public partial class FoeControl
{
    /// <summary>Seconds that a fallen foe lies on the stage.</summary>
    public const float DeadSeconds = 2;

    /// <summary>A foe's death has been dealt with.</summary>
    public bool haveBeenDead;

    /// <summary>The unit's tree deals with its death itself; and a knock-up pauses that tree instead of stopping it.</summary>
    public bool beHaviorDeath, isBeHaviorDeathPause;

    private bool MayDieAsFoe => pveRoleType == PVERoleType.Enemy && !haveBeenDead;

    public bool haveDeath() => haveBeenDead;

    /// <summary>A unit that holds a buff of revival is not dead.</summary>
    public bool isDead() => !hasReliveBuff() && (foeState == PVERoleState.Death || this.Row() is { Hp: <= 0 });

    /// <summary>Called at every change of the unit's attributes; true when the unit has died of it.</summary>
    public bool updateAttributeHandler(FoeAttributeData sender)
    {
        var hasDied = Dies(sender);
        // Where low life wins the level, the bar is always updated: even a blow that changed nothing may be the deciding one.
        if (role != null && (WinsAt > 0 || role.roleHpPersent != sender.GetLifePercent()))
            role.updateBloodSlider(sender.foeAttribute.Hp, sender.maxLife);
        return hasDied;
    }

    private bool Dies(FoeAttributeData sender)
    {
        if (AppConfig.Instance.RoleNotDie || foeState == PVERoleState.Death) return false;
        if (pveRoleType == PVERoleType.Role)
        {
            if (MyScriptsCollection?.myRole?.mEntity is not { } entity) return false;
            DispatchMethod.dispatchEvent(BattleUiEvents.PVE_UPDATE_HEAD_BLOOD, new BloodParam(entity.getUnitID(), sender.GetLifePercent()));
        }
        if (sender.foeAttribute.Hp > 0 || GetsUpAgain()) return false;
        if (pveRoleType == PVERoleType.Role) Registry.CountFall(role);
        foeDeath();
        EnemyDeath();
        // One blow may have taken all the life that was left above the winning share.
        if (WinsAt > 0) Registry.FightVictory(PveWinType.KillBoss);
        return true;
    }

    /// <summary>A buff of revival ends with its holder's life. What follows it may restore that life before the death is told.</summary>
    private bool GetsUpAgain()
    {
        if (GetReliveBuff() is not { bufferData.endBuffId: not ("" or "0") } buff) return false;
        var knack = buff.ownerSkill;    // the buff forgets it when it ends
        foeState = PVERoleState.Death;
        foeData!.removeBufferInBufferList(buff, buff.attackCtrl ?? this);
        if (foeState == PVERoleState.Death) return false;
        if (knack != null) KnackSign.Explain(knack);
        return true;
    }

    /// <summary>The death of a unit that the server has sent. It stays in its side, and may return.</summary>
    public void foeDeath()
    {
        if (pveRoleType != PVERoleType.Role) return;
        foeState = PVERoleState.Death;
        role?.HideBlood();
        if (role?.mEntity is not { } entity) return;
        if (entity is MonsterEntity) VictoryModuleVo.Instance.Death(role);
        if (RoleProbe.Instance.mTeam1.Contains(role)) BattleStoryManager.TeamRoleDeath(role);
        if (entity.isClientDead()) role.mRoleBaseAI?.mDeath();
        if (FightManager.getInstance.getFight(entity.LevelId) is { } fight)
        {
            Node.Send("OnChangeState", new List<object?> { RoleState.Death, null, null });
            fight.OnDeathHandle(entity);
        }
        if (entity is SoldierEntity) ChargeSummoner(entity.GetFloat("SUMMON_DEAD_DEDUCT_HP"));
    }

    public void EnemyDeath()
    {
        if (MayDieAsFoe && !beHaviorDeath && !AppConfig.Instance.MonsterNotDie) enemyDeath(DeadSeconds);
    }

    public void delayEnemyDeath(float time) => DelayFixed.getInstance.RunFunctionForSeconds(() => enemyDeath(DeadSeconds), Node, time);

    /// <summary>The death of a level's foe: it drops what it carries, falls, and is gone after <paramref name="deadTime"/>.</summary>
    public void enemyDeath(float deadTime)
    {
        if (haveBeenDead) return;
        haveBeenDead = true;
        if (role != null) VictoryModuleVo.Instance.Death(role);
        role?.endCurrentSkill();
        Drop(0, DropData.DropType.None, null);
        foeState = PVERoleState.Death;
        StopBehaviorTree();
        isPaused = false;
        PlayActionWithAnimationState(RoleMotionType.death);
        if (IsFoeNode) Registry.SuccessDeathTimes++;
        LeaveStage(deadTime);
        TellDeath();
    }

    /// <summary>A death without drops, motion or credit, for gears and weather.</summary>
    public void EnemyDeathWeather(float dealy, bool remove)
    {
        if (AppConfig.Instance.MonsterNotDie || !(remove || MayDieAsFoe)) return;
        haveBeenDead = true;
        LeaveStage(dealy);
        TellDeath();
    }

    /// <summary>A fleeing foe has reached the end of the level.</summary>
    public void RunAwayFinished()
    {
        if (pveRoleType != PVERoleType.Enemy || !isRunAway) return;
        foeState = PVERoleState.Death;
        LeaveStage(0);
    }

    public void resetFlag()
    {
        role?.removeAllBuff(Role.EndsWithDeath);
        deathDataClear();
        stopOtherMove();
        _skillsToLoad = null;
        DestroySkills();
    }

    /// <summary>Takes the unit out of its row and the registry; waves and the verdict follow from there.</summary>
    public void deathDataClear()
    {
        if (foeData == null || MyScriptsCollection is not { } handle) return;
        if (pveRoleType == PVERoleType.Role)
        {
            Registry.RemoveRole(handle, false);
        }
        else if (Foe_Data_LevelNode is { } node)
        {
            AttackRow?.RemoveAttackTypeFight(handle);
            RoleProbe.Instance.mTeam2.RemoveAll(foe => foe == role);
            Registry.RemoveFoe(node.TeamID, handle, node, false);
        }
    }

    /// <summary>Destroys the unit after a while; one that is in the air, when it lands.</summary>
    public void clearGameObject(float time)
    {
        if (!isLaunchAttack) DelayFixed.getInstance.RunFunctionForSeconds(doDestory, Node, time);
    }

    public void doDestory() => Node.Destroy();

    private void LeaveStage(float delay)
    {
        BattleStoryManager.FoeSelf(this, BattleStoryType.FoeSelfDead);
        resetFlag();
        role?.setRoleState(RoleState.Death);
        role?.HideBlood();
        clearGameObject(delay);
    }

    private void TellDeath() => DispatchMethod.dispatchEvent(UnitsEvents.UI_MONSTER_DIED, new List<object> { FoeId, 0 });

    /// <summary>A fallen soldier costs the player a share of its life, or one hit of what shields it.</summary>
    private static void ChargeSummoner(float share)
    {
        foreach (var player in Combat.Scene?.mys.FindAll(own => own.Alive() && own.mEntity is PlayerEntity) ?? [])
        {
            if (player.Unit() is not { foeData.attribute_FoeData: var life } unit || share * life.maxLife <= 0) continue;
            if (unit.IsCannotBeAttack)
            {
                unit.CountHitTaken();
                unit.RemoveAllBuffer((int)BufferEnum.BuffEndType.Attacked, null);
                continue;
            }
            life.ChangeLife(-share * life.maxLife);
        }
    }
}
