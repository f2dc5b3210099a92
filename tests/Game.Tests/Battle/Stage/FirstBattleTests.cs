namespace Lantern.Game.Tests;

public class FirstBattleTests : BattlePlayThrough
{
    [Fact]
    public void Look()
    {
        NewRoleInTheWorld();
        SavePicture("/tmp/st/city.png");
        try
        {
        EnterLevel(1001);
        Play(0.5f);
        SavePicture("/tmp/st/b0.png");
        var log = new List<string>();
        for (var i = 0; i < 60 && Verdict == null; i++)
        {
            Drum("F");
            Play(0.65f);
            if (i is 1 or 8) SavePicture($"/tmp/st/b{i}.png");
            log.Add($"{Fight.elapsedTime} foes {FoeLife} own {string.Join(' ', Fight.mys.Select(r => r.mEntity!.getClientHP() + "/" + r.mRoleState))} combo {GameData.pianoController!.getRealTimeComboCount()} fever {GameData.pianoController.isFever}");
            File.WriteAllLines("/tmp/st/fight.txt", log);
        }
        Play(1);
        SavePicture("/tmp/st/end.png");
        UntilReported();
        Play(2);
        SavePicture("/tmp/st/res.png");
        LeaveLevel();
        SavePicture("/tmp/st/home.png");
        }
        finally { File.WriteAllLines("/tmp/st/log.txt", Logged); }
        Assert.Empty(Errors);
    }
}
