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
        Assert.True(FightReview.OfTheLast()!.IsAutomatic);

        // A hint is now a button.
        Shoot($"auto{oneButton}{speed}");
        Tap(Find("m_hints").Below<BattleSingleSkillCombo>()[1].Node);
        Until(() => GameData.pianoController!.theSameAction == CommondActionType.Fanji, 8);
        Until(() => GameData.pianoController!.theSameAction == CommondActionType.Attack, 8);
        Assert.Equal(0, misses);

        commands = 0;
        Tap("btnAuto");
        Play(4);
        Assert.True(Visible(oneButton ? "m_pads" : "m_drums"));
        Assert.Equal(0, commands);
        Assert.Empty(Errors);
    }

    [Fact]
    public void OnARoadItMarchesToTheNextFoes()
    {
        NewRoleInTheWorld();
        OpenLevel(2002);
        OnServer(player => player.Profile.Level = 40);
        EnterLevel(2002);
        Play(1);
        DispatchMethod.dispatchEvent(UIAutoFightProc.mStartAutoFight);
        Assert.True(FightOut(""));
        Assert.Empty(Errors);
    }
}
