namespace Lantern.Game.Battle.Skills;

/// <summary>The sets of roles around a skill that its tree's tasks work on.</summary>
internal static class SkillRoles
{
    /// <summary>The skill's enemies or its caster; with <paramref name="receivers"/>, who would get its buffs on that side.</summary>
    public static List<Role> Around(MySkillBase skill, bool isEnemy, bool receivers)
    {
        var enemies = skill.mEnemys ?? [];
        IEnumerable<Role> roles = (isEnemy, receivers) switch
        {
            (true, true) => enemies.SelectMany(enemy => Combat.Scene?.getTargetsForBuff(skill, enemy) ?? []),
            (true, false) => enemies,
            (false, true) => Combat.Scene?.getOurForBuff(skill) ?? [],
            _ => (skill.control?.role ?? skill.mRole) is { } caster ? [caster] : [],
        };
        return [.. roles.Where(role => role.Alive())];
    }

    /// <summary>Fills the list with the skill's buff receivers on one side. A list that is not empty stays as it is.</summary>
    public static void FindReceivers(List<Role> receivers, MySkillBase skill, bool isEnemy)
    {
        if (receivers.Count > 0) return;
        var found = isEnemy ? skill.EnsureEnemies().Select(skill.getTargetsForBuff).FirstOrDefault(around => around is { Count: > 0 })
            : skill.getOurForBuff();
        receivers.AddRange(found ?? []);
    }

    public static List<FoeControl> Units(MySkillBase skill, bool isEnemy, bool receivers) =>
        [.. Around(skill, isEnemy, receivers).Select(role => role.Unit() ?? role.foeControl).OfType<FoeControl>()];

    /// <summary>The buffs that the skill's row gives to that side.</summary>
    public static List<BufferData> Buffs(MySkillBase skill, bool isEnemy)
    {
        List<BufferData> buffs = [];
        skill.skillData.initBufferList(isEnemy ? skill.mSkillDBNode?.attackBuffList : skill.mSkillDBNode?.ourBuffList, buffs);
        return buffs.FindAll(buff => buff.bufferData != null);
    }
}
