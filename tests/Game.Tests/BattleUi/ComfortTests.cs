namespace Lantern.Game.Tests;

public class ComfortTests : BattlePlayThrough
{
    [Fact]
    public void TheFirstDefeatInALevelIsNotForNothing()
    {
        GrownRoleInTheWorld(8, wonThrough: 1003);
        for (var defeat = 0; defeat < 2; defeat++)
        {
            EnterLevel(1004);
            Fight.endTimer = Fight.fightTime + 1;
            Until(() => UIManager.Instance.HasView(UIBaseType.BattleResult));
            Settle();
            Stage.Press("Escape");
            if (defeat == 0)
            {
                Until(() => MainModule.instance!.tips.Alive());
                Play(0.5f);
                Shoot("comfort");
                MainModule.instance!.tips!.Send("OnClick");
            }
            UntilInTheCity();
        }
        Assert.Empty(Errors);
    }
}
