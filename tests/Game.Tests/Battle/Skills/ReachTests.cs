using static Lantern.Game.Config.SkillEnum;
using static Lantern.Rules.BufferEnum;
using static Lantern.Rules.EffectEnum;

namespace Lantern.Game.Tests;

/// <summary>Whatever a skill can do is done by somebody's skill, or stands here with the reason why nobody's does.</summary>
public class ReachTests
{
    [Fact]
    public void EveryMechanismHasItsSkill()
    {
        using var tables = new Lua.DesignTables(Path.Combine(Content.Locate(), "scripts"));
        List<string> missing = [];

        Check<EffectType>("effects", "Type",
            2, 26, 43, 49, // the next blow works attack out anew; 73 raises it for good
            5, 8, 45, // no blow asks how well its target parries a parry or softens a great hit
            13, 17, 20, 23, // they do nothing
            61); // it would set the battle's speed
        Check<DamageEffectType>("effects", "Type");
        Check<SkillEnum.SkillType>("skills", "SkillType",
            11, 12, 13, 14, 15, 16, 17, 18, 20, 21, 22, 23); // looked up by nothing: trees answer falls, weather and commands
        Check<TargetLockedMode>("skills", "TargetLockedMode", -1, 7);
        Check<TargetFlag>("skills", "TargetFlag");
        Check<DamageAreaMode>("skills", "DamageAreaMode",
            3, 8, 10, // among five in a line they reach whom neighbours and servants reach
            5, 6); // nothing asks for them
        Check<SkillToFriendType>("skills", "OurTargetType", 6);
        Check<IdentificationToFriend>("skills", "OurTargetFlag", 2, 3, 6); // who stands there needs no help
        Check<BuffEndType>("buffs", "EndFlag", 8); // that it matters who struck, nobody would see
        Check<BufferSubType>("buffs", "SubType",
            2, 6, 14, // nothing asks for them
            15, 16); // the tutorial counts for itself
        Assert.True(missing.Count == 0, string.Join("\n", missing));

        void Check<T>(string table, string column, params int[] unused) where T : struct, Enum
        {
            var used = tables.Rows(table).SelectMany(row => row.Text(column).Split(',')).Select(text => text == "" ? "0" : text).ToHashSet();
            foreach (var kind in Enum.GetValues<T>())
            {
                var number = Convert.ToInt32(kind);
                if (used.Contains($"{number}") == unused.Contains(number))
                    missing.Add($"{typeof(T).Name}.{kind} {number} {(unused.Contains(number) ? "is used after all" : "is in no row")}");
            }
        }
    }
}
