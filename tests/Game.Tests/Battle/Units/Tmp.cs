/*
 * Plays two levels with steady attacks and asserts nothing: it leaves pictures and a log of both
 * sides' life under /tmp/ul to be looked at by hand.
 */
namespace Lantern.Game.Tests;
public class WalkInLook : WalkInLevelTest
{
    [Theory, InlineData(Waves, 11), InlineData(Camp, 17)]
    public void Look(int id, int lv)
    {
        Enter(id, lv);
        for (var i = 0; i < 44 && Verdict == null; i++)
        {
            // The pause runs through 0.9, 1.1 and 1.3 seconds, so the pictures do not all catch
            // the same moment.
            Drum(Pad.Attack); Play(0.9f + i % 3 * 0.2f);
            if (i%2==1) SavePicture($"/tmp/ul/{id}_{i:00}.png");
            File.AppendAllText("/tmp/ul/log", $"{id} {i} t={Fight.elapsedTime:0} own " + string.Join(",", Fight.mys.Select(r => $"{r.mEntity!.getClientHP():0}")) + " foes " + string.Join(" ", Foes.Select(f => $"{f.X:0}:{LifeOf(f).foeAttribute.Hp:0}:{f.role!.mRoleState}")) + "\n");
        }
        UntilReported(); Play(3); SavePicture($"/tmp/ul/{id}_end.png");
        File.AppendAllText("/tmp/ul/log", $"{Verdict} {string.Join("\n", Errors.Distinct())}\n");
    }
}
