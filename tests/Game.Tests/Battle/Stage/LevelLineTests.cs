using System.Text.RegularExpressions;
using static Lantern.Game.Tests.SkillStage;

namespace Lantern.Game.Tests;

/// <summary>What a line of world/levels.lua can set besides foes and rewards, with lines of the test's own.</summary>
public class LevelLineTests : GameTest
{
    private const int Normal = 2004, Elite = 20104, Nightmare = 30104;

    public LevelLineTests() => RunScript("""
        local function line(id)
          for _, line in ipairs(require "world.levels") do if line.id == id then return line end end
        end
        local C = line(2004) -- "C b t h"
        C.habits, C.elite = "1:Puff,Mend", { props = "tower", habits = "2:Mend", stars = "32|2" }
        C.hell = { wins = "night", team = "10003", habits = "Giggle" }
        line(2001).minds = "2:Charger 5:Captain"
        local function knack(about) return { name = { "绝活", "Knack" }, kind = 9, icon = "marked", about = { about, about } } end
        local trick, blow = knack "trick", knack "blow"
        trick.of, blow.of, blow.changes = 5015, 5013, true
        for _, own in ipairs { trick, blow } do table.insert(require("world.knacks").lines, own) end
        for _, kind in ipairs(require("world.bestiary").kinds) do
          if kind.model == 5015 then kind.from = { trick = 2005 } elseif kind.model == 5013 then kind.from = { blow = 2002 } end
        end
        """);

    private static LevelDBNode Row(int level) => ConfigManager.Instance.getLevelByDBNode(level)!;

    /// <summary>The skills of the foes, from the front. "|100" marks the one that a foe's card casts.</summary>
    private static List<string> Skills(int level) =>
        [.. Row(level).monstersId.Values.Select(foe => foe.First())
            .Select(foe => ConfigManager.Instance.GetFoeLevelupDBNode(foe.Key * 1000 + foe.Value)!.skillIds)];

    [Fact]
    public void AHarderRoadChangesOnlyWhatItsListSays()
    {
        Assert.Equal(("", "tower tired stakes", "tired stakes"), (Row(Normal).props, Row(Elite).props, Row(Nightmare).props));
        Assert.Equal(("32|2", true), (Row(Elite).star[4..], Row(Nightmare).star.Contains("31|1")));
        Assert.Equal([2, 5], Row(Nightmare).modeList.Keys);
        Assert.Equal((false, 3), (Row(Normal).m_limitTeam.isLimitPeople, Row(Nightmare).m_limitTeam.LimitPeople));
    }

    // A captain who shows another's model, a gong with bells, a boss with bells, and a captain behind the gate of a road.
    [Theory, InlineData(1003, true), InlineData(1002, false), InlineData(2005, true), InlineData(4004, false)]
    public void TheFallOfACaptainOrABossWinsWhereNoRoadBringsThemOn(int level, bool wins) =>
        Assert.Equal(wins, Row(level).modeList.ContainsKey((int)PveWinType.KillBoss));

    [Fact]
    public void HabitsTricksAndMindsBringTheirSkills()
    {
        // A captain with a trick and two habits, a boot, a pot whose blow has changed, and a healer whose trick comes a level later.
        Assert.Equal(["551401|100,551402|0,551412|0,551411|0,901601|0,901701|0", "501201|100", "501303|100", "501501|100"], Skills(Normal));
        Assert.Equal(["551401|100,551402|0,901602|0,901702|0", "501201|100,501211|0", "501303|100", "501501|100,501502|0"],
            Skills(Elite).Take(4));
        Assert.Equal("trick", SkillSystem.getInstance.getSkillDBNodeBySkillId(501502)!.SkillDesc);

        Assert.Equal(["501201|100", "501201|100,501207|0,501208|0,501209|0", "501301|100", "501501|100"], Skills(2001).Take(4));
        Assert.Equal("Charger", EntityManager.getInstance().getFoeDBNodeByItemId(20012)!.mind);
    }

    // Two skills would make it twice as bad.
    [Fact]
    public void WhatReachesTheWholeArmyIsTheSameSkillForFoesOfAllKinds() =>
        Assert.All(Skills(Nightmare), skills => Assert.Contains("551438|0", skills));

    [Fact]
    public void EveryMindHasALevel()
    {
        var lines = Content.Text("scripts/world/levels.lua")!;
        var minds = Content.TemplateIds
            .Where(id => id.StartsWith("Foe", StringComparison.Ordinal) && id.EndsWith("@Tree", StringComparison.Ordinal))
            .Select(id => id["Foe".Length..^"@Tree".Length]).Except(["Mind", "Fighter"]);
        Assert.DoesNotContain(minds, mind => !Regex.IsMatch(lines, $"minds = \"([^\"]* )?(\\d:)?{mind}[ \"]"));
    }
}
