namespace Lantern.Game.Tests;

public class AutoFightTests : BattlePlayThrough
{
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 1)]
    [InlineData(false, 2)]
    public void TheTreeDrumsOnTheBeatUntilItIsSwitchedOff(bool oneButton, int speed)
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Play(1);
        Assert.False(Visible("btnAuto"));
        FightOut();
        UntilReported();
        LeaveLevel();

        PianoInputVo.OneButton = oneButton;
        LocalDateManager.SetIntById("FightScale", speed);
        EnterLevel(1002);
        var (commands, misses) = (0, 0);
        DispatchMethod.registerEvent(RhythmEvents.PIANO_INPUT_ATTACK, _ => commands++);
        DispatchMethod.registerEvent(RhythmEvents.PIANO_INPUT_WRONG_BUTTON, _ => misses++);
        TapWhenShown("btnAuto");
        Tap("btnAuto");
        Assert.False(Visible("m_pads") || Visible("m_drums"), "The second tap came within the lock.");
        Stage.Press("Q");
        Until(() => commands == 3);
        Assert.Equal(0, misses);

        Tap("btnAuto");
        Play(4);
        Assert.True(Visible(oneButton ? "m_pads" : "m_drums"));
        Assert.Equal(3, commands);
        Assert.Empty(Errors);
    }
}
