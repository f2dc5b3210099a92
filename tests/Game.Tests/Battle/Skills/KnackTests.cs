using static Lantern.Game.Tests.SkillStage;

namespace Lantern.Game.Tests;

/// <summary>What the lines of world/knacks.lua can say, with lines of the test's own.</summary>
public class KnackTests : GameTest
{
    private readonly FoeControl _giver, _holder;

    public KnackTests()
    {
        var stage = new SkillStage();
        RunScript("""
            local lines = require("world.knacks").lines
            for place = #lines, 1, -1 do
              if lines[place].of then table.remove(lines, place) end
            end
            """);
        (_giver, _holder) = (stage.Join(0), stage.Join(1, 5012));
    }

    private List<int> Held => _holder.foeData!.bufferList.ConvertAll(buff => buff.bufferID);

    [Fact]
    public void APileBurstsAndLeavesItsLastDot()
    {
        Line("""
            of = 3013, kind = 9, icon = "marked", rests = { 6, 4 }, gift = {
              effect = 65, form = "1,0.03", buff = 5, seconds = 9, on = "foe", piles = 3, chance = 0.5,
              full = { effect = 19, form = "", buff = 4, hold = "dizzy", size = { 0.8, 1.2 }, look = "stun", washes = "dots" } }
            """);
        var (first, second) = (SkillOf(401301), SkillOf(401311));
        Assert.Equal((9, 6, 4, "401301|0.5", "绝活 2"),
            (first.SkillType, first.skillCD, second.skillCD, first.attackBuffList, second.SkillDesc));
        Assert.Equal((800, 1200), (BuffOf(4013011).getTime(), BuffOf(4013111).getTime()));

        foreach (var dots in new[] { 1, 2, 1 })
        {
            Give(401301);
            Assert.Equal(dots, _holder.foeData!.getBuffCount(401301));
        }
        Assert.Contains(4013011, Held);
    }

    [Fact]
    public void EveryThirdBlowIsStrongerAndAWashTakesTheNewest()
    {
        Line("""
            of = 3031, kind = 2, icon = "marked", gift = { effect = 10, form = "0", buff = 9, on = "player", ends = "striking", blows = 2,
              after = { effect = 72, form = { "0.3", "0.5" }, also = { { effect = 73, form = "0.1" } }, buff = 9, ends = "striking",
                after = "first" } }
            """);
        Line(
            """of = 3024, kind = 9, icon = "marked", gift = { effect = 10, form = "0", seconds = 0, on = "all", washes = "newest 9,5" }""");
        Give(403101);
        foreach (var bonus in new[] { 0, 0, 0.3f, 0, 0, 0.3f })
        {
            Assert.Equal(bonus, RowOf(_holder).DamageAdd);
            RoleDamege.getInstance.PVEDamageCompute(_holder, _giver, null);
        }
        _holder.AddBuffer(Buff(1, 73, "0", "Type:5 CanBeDispelled:1"), _giver, null, null);
        Give(402401);
        Assert.Equal([403101], Held);
    }

    [Fact]
    public void AFoesTrickComesBesideItsBlowOrInItsPlace()
    {
        Line("""of = 5024, kind = 27, icon = "marked", rests = 12, blow = 1, at = "weakest", count = 2, reach = 250""");
        Line("""of = 5024, kind = 1, changes = true, icon = "marked", rests = 3, blow = 1, spreads = "neighbours", range = 1""");
        var (trick, blow) = (SkillOf(552402), SkillOf(502403));
        Assert.Equal((4, 2, 2, 250), (trick.targetLockedMode, trick.TargetFlag, trick.TargetNum, trick.AttackDistance));
        Assert.Equal((2, 1, 3), (blow.damageAreaMode, blow.damageRange, blow.skillCD));
    }

    /// <summary>Adds a line before the first row is asked for.</summary>
    private static void Line(string keys) => RunScript($$"""
        table.insert(require("world.knacks").lines,
          { name = { "绝活", "Knack" }, about = { "绝活 %s", "Knack %s" }, shows = { "1", "2" }, {{keys}} })
        """);

    private static SkillDBNode SkillOf(int id) => SkillSystem.getInstance.getSkillDBNodeBySkillId(id)!;

    private static BuffDBNode BuffOf(int id) => SkillSystem.getInstance.getBuffDBNodeByID(id)!;

    private void Give(int id) => _holder.AddBuffer(new BufferData(id, 1, 0), _giver, _holder.role, null);
}
