using static Lantern.Game.Config.SkillEnum;
using static Lantern.Rules.BufferEnum;
using static Lantern.Rules.EffectEnum;

namespace Lantern.Game.Tests;

/// <summary>Every mechanism of skills is used by some skill, or is listed here with the reason why not.</summary>
public class ReachTests
{
    [Fact]
    public void EveryMechanismHasItsSkill()
    {
        using var tables = new Lua.DesignTables(Path.Combine(Content.Locate(), "scripts"));
        List<string> missing = [];

        Check<EffectType>("effects", "Type",
            2, 26, 43, 49, // each blow computes the attack again, so these would be lost; 73 raises it for good
            5, 8, 45, // no blow reads how well its target gets past a parry or withstands a critical hit
            13, 17, 20, 23, // they have no effect
            61); // it would set the battle's speed
        Check<DamageEffectType>("effects", "Type");
        Check<SkillEnum.SkillType>("skills", "SkillType",
            11, 12, 13, 14, 15, 16, 17, 18, 20, 21, 22, 23); // no code looks these up: trees react to falls, weather and commands
        Check<TargetLockedMode>("skills", "TargetLockedMode", -1, 7);
        Check<TargetFlag>("skills", "TargetFlag");
        Check<DamageAreaMode>("skills", "DamageAreaMode",
            3, 8, 10, // in a line of five they hit the same units as the modes for neighbours and servants
            5, 6); // no skill needs them
        Check<SkillToFriendType>("skills", "OurTargetType", 6);
        Check<IdentificationToFriend>("skills", "OurTargetFlag", 2, 3, 6); // units at these places need no help
        Check<BuffEndType>("buffs", "EndFlag", 8); // players would not notice that it depends on who struck
        Check<BufferSubType>("buffs", "SubType",
            2, 6, 14, // no buff needs them
            15, 16); // the tutorial counts by itself
        Assert.True(missing.Count == 0, string.Join("\n", missing));

        void Check<T>(string table, string column, params int[] unused) where T : struct, Enum
        {
            var used = tables.Rows(table).SelectMany(row => row.Text(column).Split(','))
                .Select(text => text == "" ? "0" : text).ToHashSet();
            foreach (var kind in Enum.GetValues<T>())
            {
                var number = Convert.ToInt32(kind);
                if (used.Contains($"{number}") == unused.Contains(number))
                    missing.Add($"{typeof(T).Name}.{kind} {number} {(unused.Contains(number) ? "is used after all" : "is in no row")}");
            }
        }
    }
}
