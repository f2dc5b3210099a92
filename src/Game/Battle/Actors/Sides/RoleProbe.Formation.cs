namespace Lantern.Game.Battle.Actors;

// Changing places within a side.
public partial class RoleProbe
{
    /// <summary>Seconds after an army's last fall by which its attackers have returned to their places.</summary>
    private const float LastBlowSeconds = 2;

    /// <summary>The actor that the player wants in front after the next change.</summary>
    public Role? wantFirstRole;

    /// <summary>The table row of the own unit that stands in front.</summary>
    public int? FirstRowId => mTeam1.Where(own => !own.isDead()).MaxBy(own => own.X)?.foeControl?.mdb?.id;

    /// <summary>Asks for the own unit of this table row, if there is one, to stand in front.</summary>
    public void WantFirst(int rowId) => wantFirstRole = mTeam1.Find(own => own.foeControl?.mdb?.id == rowId) ?? wantFirstRole;

    /// <summary>The client alone decides where everybody stands; otherwise the server confirms each place.</summary>
    private bool IsClientPositioned => GameData.CurrentScene == FightType.PVE || isTeam2CodeRobot();

    /// <summary>Brings the wanted actor, or else the next one, to the front of the actor's side; the former first goes last.</summary>
    /// <param name="isChange">If false, nobody moves, and only <paramref name="first"/> is chosen.</param>
    /// <param name="firstIndex">When nobody is wanted: the index, from the front, of the movable member that comes to the front.</param>
    public bool changePos(Role role, out Role? first, bool isChange, bool isDead, bool needChangePosBuff, int firstIndex)
    {
        var side = FrontFirst(role).ToArray();
        var front = Array.Find(side, MayChangePlace);
        var wanted = !isDead && CanBeWanted(wantFirstRole, role) && wantFirstRole != front ? wantFirstRole : null;

        // If only units that are stunned or frozen stand before the wanted one, everybody keeps their place.
        var isThere = !isDead && front != null && front == wantFirstRole && front != team1FirstRole;

        // A member that has just fallen stays in the line even if it was stunned or frozen: firstIndex counts from it.
        var line = side.Where(member => MayChangePlace(member) || (!isChange && member == role));
        first = wanted == null ? line.ElementAtOrDefault(isThere ? 0 : firstIndex) : null;

        // Each member moves up into the place that is free before it, and the former first gets the last place.
        var freePlace = "";
        Role? goesLast = null;
        var isShifting = !isThere;
        if (wanted is { mEntity: HeroEntity or SoldierEntity } && front != null && side.Length > 1)
        {
            (freePlace, goesLast, first, isShifting) = (wanted.Vo.pos, front, wanted, false);
            GivePlace(wanted, front.Vo.pos, isEnd: false);
        }
        foreach (var member in side.Where(MayChangePlace))
        {
            isShifting |= member == wanted;
            if (isChange && isShifting && member != wanted && member != goesLast)
            {
                var place = member.Vo.pos;
                if (freePlace == "")
                    goesLast = member;
                else
                    GivePlace(member, freePlace, isEnd: false);
                if (needChangePosBuff)
                    SendPlaceBuffs(member, SkillEnum.SkillType.ChangeAnyPosSkill);
                freePlace = place;
            }
            if (isChange && IsClientPositioned)
                Hop(member);
            member.removeAllBuff(Role.EndsWithFormation);
        }
        if (goesLast != null && freePlace != "")
            GivePlace(goesLast, freePlace, isEnd: true);

        if (GameData.fightType == 0)
            MatchStationsToPlaces();
        if (IsClientPositioned)
            Change_Queue();

        // A change on the foes' side keeps the player's wish and its mark.
        if (role.IsOwnSide || wantFirstRole == null)
        {
            wantFirstRole = null;
            DispatchMethod.dispatchEvent(ActorsEvents.PropertyPanelHide, false);
        }
        DispatchMethod.dispatchEvent(ActorsEvents.BattleQueueItemBaseEntity, wantFirstRole?.mEntity);
        return true;
    }

    public void changeFirstRole(Role? first)
    {
        SendPlaceBuffs(first, SkillEnum.SkillType.ChangeSkill);
        changePosFirstRole(first);
    }

    public void changePosFirstRole(Role? first) => SendPlaceBuffs(first, SkillEnum.SkillType.ChangePosSkill);

    /// <summary>When the last of an army has fallen, the other army goes back to its own half, unless there is a tower to storm.</summary>
    public void AwaitNextArmy(Role fallen)
    {
        if (GameData.fightType != 0 && !fallen.IsPlayerUnit && !HasTowers && !mGetTeams(fallen).Exists(member => !member.IsPlayerUnit))
            mGetLeader(fallen.Vo.team)?.Later(() => StepBackFrom(fallen), LastBlowSeconds);
    }

    /// <summary>When the first member of a fallen army gets up again, the other army has to be back on its own half.</summary>
    public void FaceNextArmy(Role risen)
    {
        if (!risen.IsPlayerUnit && mGetTeams(risen).Count(member => !member.IsPlayerUnit) == 1)
            StepBackFrom(risen);
    }

    public void sendInitPosChange(Role role, bool isEnd)
    {
        if (role is { IsOwnSide: true, mEntity: { } entity } && (IsGuildWar || !IsClientPositioned))
            ActionReport.Send(ActorsEvents.CS_EntityChangeInitPos,
                [entity.m_unitID, IsClientPositioned ? role.Vo.pos : role.Vo.pvpPos, isEnd]);
    }

    /// <summary>Lets the unit queues of the battle screens refresh.</summary>
    public void Change_Queue()
    {
        DispatchMethod.dispatchEvent(ActorsEvents.SHOW_LEVEL_TASK_UI_change_queue);
        DispatchMethod.dispatchEvent(BattleUiEvents.BattleUIExpeditionUpdateQueue);
        DispatchMethod.dispatchEvent(GuildEvents.BattleUIPVPUpdateQueue);
    }

    /// <summary>An own actor has got a new place: the buffs of its old one end.</summary>
    public void getAllFirstRole(Role? role, bool byInitPos = false)
    {
        if (role is { IsOwnSide: true })
            role.removeAllBuff(Role.EndsWithFormation);
    }

    private void StepBackFrom(Role other)
    {
        foreach (var member in mGetEnemys(other).ToArray())
            member.mRoleBaseAI?.StepBack();
    }

    private static bool MayChangePlace(Role member) =>
        member.canPlayAction() && member is { IsPlayerUnit: false, mRoleState: not RoleState.frozen };

    private static bool CanBeWanted(Role? wanted, Role member) =>
        wanted.Alive() && wanted.mRoleState != RoleState.Death && wanted.mEntity?.isRobot != true
        && wanted.Vo.team == member.Vo.team && MayChangePlace(wanted);

    private void GivePlace(Role role, string place, bool isEnd)
    {
        if (IsClientPositioned)
            role.Vo.pos = place;
        else
            role.Vo.pvpPos = place;
        sendInitPosChange(role, isEnd);
    }

    /// <summary>Foes of a level aim by station, so the unit that now stands in front must get the front station.</summary>
    public void MatchStationsToPlaces()
    {
        var frontFirst = mTeam1.OrderByDescending(FormationX).Select(member => member.mEntity).OfType<Entity>().ToList();
        foreach (var (entity, station) in frontFirst.Zip(frontFirst.Select(entity => entity.getROLE_STATION()).Order().ToList()))
            entity.setProperty(PropIDType.ROLE_STATION, station);
    }

    private static void Hop(Role member)
    {
        member.setRoleState(RoleState.Jump);
        member.mRoleBaseAI?.HopToNewPlace();
    }

    private static void SendPlaceBuffs(Role? role, SkillEnum.SkillType type)
    {
        foreach (var skill in role?.mGetSkills((int)type) ?? [])
        {
            role!.foeControl?.copyAttris();
            if (type != SkillEnum.SkillType.ChangeSkill) KnackSign.Show(skill);
            skill.sendFriendAddBuffTargets(true, false, false);
        }
    }
}
