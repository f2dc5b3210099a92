/*
 * Turns the target columns of a skill's row into lists of actors. The entry methods work out a
 * team code from the caster and pass it to the enemy or the friendly selection, which switches on
 * the row and leaves the picking to the plain selections such as getClosestOrFarthestRole and
 * getRandomRole. Buffs around a chosen target start from that target's side instead. Lists handed
 * out are new, so changing one leaves the sides alone, but picking by row sorts the shared side
 * list in place.
 */
using static Lantern.Game.Config.SkillEnum;

namespace Lantern.Game.World;

// Whom a skill hits and whom it helps, by the target columns of its row.
public partial class Scene
{
    /// <summary>
    /// Null means that the skill lacks a caster, the caster's values or a row; an empty list means
    /// that nobody could be hit.
    /// </summary>
    public List<Role>? getTargetsByEnemy(MySkillBase skill) => IsUsable(skill) ? mGetEnemysByPostionAndDistance(skill, true) : null;

    public List<Role> mGetEnemysByPostionAndDistance(MySkillBase skill, bool inRange = false) =>
        getRolesByPostionAndDistanceByFrom(OpposingTeam(skill), skill, inRange);

    /// <summary>The friendly selection, applied to the other side.</summary>
    public List<Role>? mGetEnemysByPostionAndDistanceByOur(MySkillBase skill, bool inRange = false) =>
        getRolesByPostionAndDistanceByOurFrom(skill, OpposingTeam(skill), inRange);

    /// <summary>
    /// Here an unusable skill gives an empty list, while null still comes back when the row names
    /// no friendly target or the caster of an Own skill can't be hit.
    /// </summary>
    public List<Role>? getOurForBuff(MySkillBase skill) =>
        IsUsable(skill) ? getRolesByPostionAndDistanceByOurFrom(skill, skill.mRole!.mRoleVo!.team) : [];

    /// <summary>The enemy selection over the side of a team code.</summary>
    public List<Role> getRolesByPostionAndDistanceByFrom(long team, MySkillBase skill, bool inRange = false)
    {
        if (skill is not { mRole: { mRoleVo: { } values } caster, mSkillDBNode: { } row }) return [];
        // With TargetNum 2, BackRow and foes at stations 0, 2 and 4, this gives the ones at 4 and
        // 2.
        List<Role> Row(TargetFindType type) => getClosestOrFarthestRole(caster, team, type, row.TargetNum);
        // Rows, Random and FullScreen follow the team passed in; the flags compare the caster's
        // opponents. Random leaves at least one member out: of 3 foes with TargetNum 3, at most 2
        // are drawn.
        return (TargetLockedMode)row.targetLockedMode switch
        {
            TargetLockedMode.WithOut or TargetLockedMode.None or TargetLockedMode.FrontRow => Row(TargetFindType.FrontRow),
            TargetLockedMode.Middle => Row(TargetFindType.MiddleRow),
            TargetLockedMode.BackRow => Row(TargetFindType.BackRow),
            TargetLockedMode.SpecialIdentification => Only((TargetFlag)row.TargetFlag switch
            {
                TargetFlag.DefenseLowest => getDefendLowRole(caster, false),
                TargetFlag.HpLowest => getHpLowRole(caster, false),
                TargetFlag.DefenseHighest => getDefendHighRole(caster, false),
                TargetFlag.ATHighest => getATHighRole(caster, false),
                _ => null,
            }),
            TargetLockedMode.FullScreen => [.. Targets(caster, team == values.team)],
            TargetLockedMode.Random => getRandomRole(team, row.TargetNum),
            _ => [],
        };
    }

    /// <summary>The friendly selection over the side of a team code; none when the skill has no friendly targets.</summary>
    public List<Role>? getRolesByPostionAndDistanceByOurFrom(MySkillBase skill, long team, bool inRange = false)
    {
        if (skill is not { mRole: { mRoleVo: { } values } caster, mSkillDBNode: { } row }) return null;
        // This is the live side list, so the branches below filter or copy it and never return it
        // itself.
        var friends = mGetTeams(caster);
        List<Role> Row(TargetFindType type) => getClosestOrFarthestRole(caster, team, type, row.OurTargetCount);
        // FullScreen drops the dead and the units that only cast, whereas player, skill, CD and
        // Summons take members without that test. Multiple draws from the caster's own side, so a
        // caster who is alone gets an empty list.
        return (SkillToFriendType)row.OurTargetType switch
        {
            SkillToFriendType.Multiple => getRandomRole(values.team, row.OurTargetCount),
            SkillToFriendType.SpecialIdentification => (IdentificationToFriend)row.OurTargetFlag switch
            {
                IdentificationToFriend.Closest => Row(TargetFindType.FrontRow),
                IdentificationToFriend.Middle => Row(TargetFindType.MiddleRow),
                IdentificationToFriend.Farthest => Row(TargetFindType.BackRow),
                IdentificationToFriend.HpLowest => Only(getHpLowRole(caster, true)),
                IdentificationToFriend.DefenseLowest => Only(getDefendLowRole(caster, true)),
                IdentificationToFriend.DefenseHighest => Only(getDefendHighRole(caster, true)),
                _ => [],
            },
            SkillToFriendType.Own => isInvalidEntity(caster.mEntity) ? null : [caster],
            SkillToFriendType.FullScreen => [.. Targets(caster, team == values.team)],
            SkillToFriendType.player => friends.FindAll(member => member.mEntity is PlayerEntity),
            SkillToFriendType.skill => [.. friends.Where(member => isInvalidEntity(member.mEntity)), caster],
            SkillToFriendType.CD => [.. friends],
            SkillToFriendType.Summons => friends.FindAll(member => isSummonEntity(member.mEntity)),
            // Armies that meet in a relayed fight have strength of their own: there a partner is its own master.
            SkillToFriendType.BelongMonster when GameData.IsRelayed && caster.mEntity is HeroEntity => [caster],
            SkillToFriendType.BelongMonster => Only(getBelongMonster(caster.mEntity)?.mRole),
            _ => null,
        };
    }

    /// <summary>The units around a chosen target that get the skill's buffs.</summary>
    public List<Role> getTargetsForBuff(MySkillBase? skill, Role targetRole)
    {
        if (skill is not { mRole: { } caster, mSkillDBNode: { } row }) return [];
        var side = mGetTeams(targetRole);
        // Null for a foe that the level itself has placed; the helpers below accept that and find
        // no children or master.
        var target = targetRole.mEntity;
        // The around modes compare stations, not map distance: a target at station 2 with
        // damageRange 1 reaches stations 1 to 3. Diffusion reads damageRange as a head count and
        // draws its chance once per call. OhterChildSkill goes up to the master when the target
        // has no children, so a hit skill unit passes the buff to its siblings but not to itself.
        return (DamageAreaMode)row.damageAreaMode switch
        {
            DamageAreaMode.Single => [targetRole],
            DamageAreaMode.Summons => side.FindAll(member => isSummonEntity(member.mEntity)),
            DamageAreaMode.TargetAround => mGetNearEnemy(side, StationOf(targetRole, side), row.damageRange),
            DamageAreaMode.SelfAround => mGetNearEnemy(mGetEnemys(caster), StationOf(caster, mGetTeams(caster)), row.damageRange),
            DamageAreaMode.AllEnemy => hasEnemyRolesInScreen(caster),
            DamageAreaMode.Diffusion when Chance.Float() <= row.EnemyBuffExtraRate =>
                [.. getRandomRole(targetRole.mRoleVo!.team, row.damageRange), targetRole],
            DamageAreaMode.Diffusion => [targetRole],
            DamageAreaMode.ChildSkill => [targetRole, .. SkillUnitsOf(target)],
            DamageAreaMode.OhterChildSkill =>
                [.. SkillUnitsOf(getChildrenMonster(target).Count > 0 ? target : getBelongMonster(target))
                    .Where(unit => unit != targetRole)],
            _ => [],
        };
    }

    /// <summary>
    /// For a player these are the heroes of his side, for a monster the skill units whose row names
    /// it as master. Children without an actor are dropped.
    /// </summary>
    private IEnumerable<Role> SkillUnitsOf(Entity? master) =>
        getChildrenMonster(master, (int)FoeDBNode.Vocation_Type.monsterSkill).Select(child => child.mRole).OfType<Role>();

    private static bool IsUsable(MySkillBase skill) => skill is { mRole.mRoleVo: not null, mSkillDBNode: not null };

    /// <summary>
    /// A missing caster also yields the first team's code, which does no harm because both
    /// selections check the caster before they use it.
    /// </summary>
    private static long OpposingTeam(MySkillBase skill) =>
        skill.mRole?.mRoleVo?.team == Sides.team1Code ? Sides.team2Code : Sides.team1Code;

    private static List<Role> Only(Role? role) => role == null ? [] : [role];
}
