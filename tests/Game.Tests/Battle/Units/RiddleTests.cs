namespace Lantern.Game.Tests;

/// <summary>The lanterns that ask the army something in the middle of a fight.</summary>
public class RiddleTests : PropLevelTest
{
    private const int WashingLine = 1007;

    private static int Answered => PVEObjectsManager.Instance.puzzleCount;

    private static bool Says(int bubble) =>
        Engine.Stage.Current.Root.Below<Label>().Exists(label => label.Text == BubbleControl.TextOf(ConfigManager.Instance.GetBubbleDBNode(bubble)!));

    [Fact]
    public void TheWashingLineWantsAJumpAndHealsTheArmyForIt()
    {
        EnterWith("riddle-line", WashingLine);
        Until(() => Says(701));
        var lantern = Prop("Riddle_line").Node;
        Assert.NotNull(lantern);
        LifeOf(Drummer).ChangeLife(-LifeOf(Drummer).maxLife / 2);
        Drum(Pad.Attack);
        Assert.Equal(0, Answered);
        var life = LifeOf(Drummer).foeAttribute.Hp;
        Drum(Pad.Jump);
        Assert.Equal(1, Answered);
        Assert.True(Says(703));
        Until(() => LifeOf(Drummer).foeAttribute.Hp > life + LifeOf(Drummer).maxLife / 10, seconds: 1);
        Until(() => !lantern.Alive(), seconds: 6);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoeverKeepsSilentGetsAHintAndIsAskedAgain()
    {
        EnterWith("riddle-line", WashingLine);
        Until(() => Says(701));
        Until(() => Says(702), seconds: 7);
        var combo = GameData.pianoController!.getComboCount();
        Fight.mys.ForEach(own => LifeOf(own).ChangeLife(LifeOf(own).maxLife));
        Until(() => Says(701));
        Assert.Equal((0, combo), (Answered, GameData.pianoController.getComboCount()));
    }
}
