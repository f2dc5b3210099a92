using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Levels whose templates bring on the foes, played over the real server.</summary>
public class WalkInLevelTests : BattlePlayThrough
{
    private const int Waves = 2001, Camp = 2007;

    private static PVEObjectsManager Registry => PVEObjectsManager.Instance;

    private static List<FoeControl> InPlay => [.. Registry.GetAllEnemies().Select(foe => foe.myFoeControl!).Where(foe => foe.IsInPlay)];

    private void Enter(int levelId, int playerLevel)
    {
        NewRoleInTheWorld();
        OpenLevel(levelId);
        OnServer(player => player.Profile.Level = playerLevel);
        EnterLevel(levelId);
        Play(0.1f);
    }

    [Theory, InlineData(Waves, 14), InlineData(Camp, 22)]
    public void Look(int id, int lv)
    {
        Enter(id, lv);
        for (var i = 0; i < 24 && Verdict == null; i++)
        {
            Drum(Pad.Attack); Play(1.3f);
            SavePicture($"/tmp/ul/{id}_{i:00}.png");
            File.AppendAllText("/tmp/ul/log", $"{id} {i} t={Fight.elapsedTime:0} own " + string.Join(",", Fight.mys.Select(r => $"{r.mEntity!.getClientHP():0}")) + " foes " + string.Join(" ", Registry.GetAllEnemies().Select(f => $"{f.X:0}:{f.myFoeControl!.foeData!.attribute_FoeData.foeAttribute.Hp:0}:{f.myRole!.mRoleState}")) + "\n");
        }
        File.AppendAllText("/tmp/ul/log", $"{Verdict} {string.Join("\n", Errors.Distinct())}\n");
    }
}
