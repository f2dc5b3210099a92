/*
 * Turns the target columns of a skill's row into calls to the scene's selectors, as extension
 * methods on Scene. Enemy choices end in getRolesByPostionAndDistanceByFrom and friendly ones in
 * getRolesByPostionAndDistanceByOurFrom; the shorter methods before them check the skill or supply
 * the side. getTargetsForBuff works differently: it starts from a target already chosen and widens
 * it by the damage area. No state is kept here, but random modes can give another result on each
 * call.
 */
using static Lantern.Game.Config.SkillEnum;

namespace Lantern.Game.Battle.Skills;

/// <summary>Whom a skill hits and whom it helps, by the target columns of its row.</summary>
public static class SkillTargets
{
    extension(Scene scene)
    {
        // Null means that the skill lacks its caster, the caster's values or its row; an empty
        // list means that the selection found nobody.
        public List<Role>? getTargetsByEnemy(MySkillBase skill) =>
            IsUsable(skill) ? scene.mGetEnemysByPostionAndDistance(skill, true) : null;

        public List<Role> mGetEnemysByPostionAndDistance(MySkillBase skill, bool inRange = false) =>
            scene.getRolesByPostionAndDistanceByFrom(OpposingTeam(skill), skill, inRange);

        /// <summary>The friendly selection, applied to the other side.</summary>
        public List<Role>? mGetEnemysByPostionAndDistanceByOur(MySkillBase skill, bool inRange = false) =>
            scene.getRolesByPostionAndDistanceByOurFrom(skill, OpposingTeam(skill), inRange);

        // The null-forgiving marks rest on IsUsable, which has just checked both members. An
        // unusable skill gives an empty list, while null can still come from the selection when
        // the row names no friendly targets.
        public List<Role>? getOurForBuff(MySkillBase skill) =>
            IsUsable(skill) ? scene.getRolesByPostionAndDistanceByOurFrom(skill, skill.mRole!.mRoleVo!.team) : [];

        /// <summary>The enemy selection over the side of a team code.</summary>
        public List<Role> getRolesByPostionAndDistanceByFrom(long team, MySkillBase skill, bool inRange = false)
        {
            // Binds caster, values and row in one step; if one is missing there is nothing to
            // select by, and the result is empty.
            if (skill is not { mRole: { mRoleVo: { } values } caster, mSkillDBNode: { } row }) return [];
            List<Role> Row(Scene.TargetFindType type) => scene.getClosestOrFarthestRole(caster, team, type, row.TargetNum);
            // WithOut and None fall back to the front row. The row modes and Random pass TargetNum
            // on as the count, while SpecialIdentification yields at most one role and FullScreen
            // ignores the count. The low and high searches get the caster and false, where the
            // friendly selection passes true; they do not receive the team code. An unlisted mode
            // or flag selects nobody.
            return (TargetLockedMode)row.targetLockedMode switch
            {
                TargetLockedMode.WithOut or TargetLockedMode.None or TargetLockedMode.FrontRow => Row(Scene.TargetFindType.FrontRow),
                TargetLockedMode.Middle => Row(Scene.TargetFindType.MiddleRow),
                TargetLockedMode.BackRow => Row(Scene.TargetFindType.BackRow),
                TargetLockedMode.SpecialIdentification => Only((TargetFlag)row.TargetFlag switch
                {
                    TargetFlag.DefenseLowest => scene.getDefendLowRole(caster, false),
                    TargetFlag.HpLowest => scene.getHpLowRole(caster, false),
                    TargetFlag.DefenseHighest => scene.getDefendHighRole(caster, false),
                    TargetFlag.ATHighest => scene.getATHighRole(caster, false),
                    _ => null,
                }),
                TargetLockedMode.FullScreen => [.. scene.Targets(caster, team == values.team)],
                TargetLockedMode.Random => scene.getRandomRole(team, row.TargetNum),
                _ => [],
            };
        }

        /// <summary>The friendly selection over the side of a team code; none when the skill has no friendly targets.</summary>
        public List<Role>? getRolesByPostionAndDistanceByOurFrom(MySkillBase skill, long team, bool inRange = false)
        {
            // Null here, unlike the empty list of the enemy selection, so callers have to allow
            // for both.
            if (skill is not { mRole: { mRoleVo: { } values } caster, mSkillDBNode: { } row }) return null;
            // Read from the caster; the team code matters just to Row and to FullScreen.
            var friends = scene.mGetTeams(caster);
            List<Role> Row(Scene.TargetFindType type) => scene.getClosestOrFarthestRole(caster, team, type, row.OurTargetCount);
            // The result separates two cases: null for a type that is not listed, or for Own with
            // an invalid entity, and an empty list for a listed type that found nobody. The order
            // of the two BelongMonster arms matters, since the guarded one must catch a hero in a
            // relayed fight before the general one looks up its master.
            return (SkillToFriendType)row.OurTargetType switch
            {
                SkillToFriendType.Multiple => scene.getRandomRole(values.team, row.OurTargetCount),
                SkillToFriendType.SpecialIdentification => (IdentificationToFriend)row.OurTargetFlag switch
                {
                    IdentificationToFriend.Closest => Row(Scene.TargetFindType.FrontRow),
                    IdentificationToFriend.Middle => Row(Scene.TargetFindType.MiddleRow),
                    IdentificationToFriend.Farthest => Row(Scene.TargetFindType.BackRow),
                    IdentificationToFriend.HpLowest => Only(scene.getHpLowRole(caster, true)),
                    IdentificationToFriend.DefenseLowest => Only(scene.getDefendLowRole(caster, true)),
                    IdentificationToFriend.DefenseHighest => Only(scene.getDefendHighRole(caster, true)),
                    _ => [],
                },
                SkillToFriendType.Own => Scene.isInvalidEntity(caster.mEntity) ? null : [caster],
                SkillToFriendType.FullScreen => [.. scene.Targets(caster, team == values.team)],
                SkillToFriendType.player => friends.FindAll(member => member.mEntity is PlayerEntity),
                SkillToFriendType.skill => [.. friends.Where(member => Scene.isInvalidEntity(member.mEntity)), caster],
                SkillToFriendType.CD => [.. friends],
                SkillToFriendType.Summons => friends.FindAll(member => Scene.isSummonEntity(member.mEntity)),
                // In a relayed fight a partner has strength of its own, so the buff goes to the partner and not to its master.
                SkillToFriendType.BelongMonster when GameData.IsRelayed && caster.mEntity is HeroEntity => [caster],
                SkillToFriendType.BelongMonster => Only(scene.getBelongMonster(caster.mEntity)?.mRole),
                _ => null,
            };
        }

        /// <summary>The units around a chosen target that get the skill's buffs.</summary>
        public List<Role> getTargetsForBuff(MySkillBase? skill, Role targetRole)
        {
            if (skill is not { mRole: { } caster, mSkillDBNode: { } row }) return [];
            // The side of the target and not of the caster, so an area around a friendly target
            // gathers friends.
            var side = scene.mGetTeams(targetRole);
            var target = targetRole.mEntity;
            // damageRange is a reach in the two Around modes but a head count in Diffusion.
            // Diffusion rolls once: a roll within EnemyBuffExtraRate adds random members of the
            // target's team, and a miss falls to the next arm, the target alone. OhterChildSkill
            // takes the target as master if it has children, and otherwise its owner. If M owns
            // skill units A, B and C and the target is A, the result is B and C; if the target is
            // M, it is A, B and C.
            return (DamageAreaMode)row.damageAreaMode switch
            {
                DamageAreaMode.Single => [targetRole],
                DamageAreaMode.Summons => side.FindAll(member => Scene.isSummonEntity(member.mEntity)),
                DamageAreaMode.TargetAround => scene.mGetNearEnemy(side, Scene.StationOf(targetRole, side), row.damageRange),
                DamageAreaMode.SelfAround =>
                    scene.mGetNearEnemy(scene.mGetEnemys(caster), Scene.StationOf(caster, scene.mGetTeams(caster)), row.damageRange),
                DamageAreaMode.AllEnemy => scene.hasEnemyRolesInScreen(caster),
                DamageAreaMode.Diffusion when Chance.Float() <= row.EnemyBuffExtraRate =>
                    [.. scene.getRandomRole(targetRole.mRoleVo!.team, row.damageRange), targetRole],
                DamageAreaMode.Diffusion => [targetRole],
                DamageAreaMode.ChildSkill => [targetRole, .. scene.SkillUnitsOf(target)],
                DamageAreaMode.OhterChildSkill =>
                    [.. scene.SkillUnitsOf(scene.getChildrenMonster(target).Count > 0 ? target : scene.getBelongMonster(target))
                        .Where(unit => unit != targetRole)],
                _ => [],
            };
        }

        // Keeps children of the monsterSkill vocation and drops those that have no role.
        private IEnumerable<Role> SkillUnitsOf(Entity? master) =>
            scene.getChildrenMonster(master, (int)FoeDBNode.Vocation_Type.monsterSkill).Select(child => child.mRole).OfType<Role>();
    }

    /// <summary>
    /// A null anywhere along the path, the skill included, makes the pattern false without
    /// throwing.
    /// </summary>
    private static bool IsUsable(MySkillBase skill) => skill is { mRole.mRoleVo: not null, mSkillDBNode: not null };

    /// <summary>
    /// Anything but the first team, even a missing one, is opposed by the first team: team1Code
    /// gives team2Code, team2Code gives team1Code, and so does a third code.
    /// </summary>
    private static long OpposingTeam(MySkillBase skill) =>
        skill.mRole?.mRoleVo?.team == RoleProbe.Instance.team1Code ? RoleProbe.Instance.team2Code : RoleProbe.Instance.team1Code;

    /// <summary>
    /// Turns a search that found nobody into an empty list, so that no null role gets into a
    /// result.
    /// </summary>
    private static List<Role> Only(Role? role) => role == null ? [] : [role];
}
