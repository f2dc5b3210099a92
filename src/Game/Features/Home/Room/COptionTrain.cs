namespace Lantern.Game.Features.Home;

/// <summary>The commands that the companion obeys when they are read aloud.</summary>
public class COptionTrain : HomePiece
{
    private const int NotNow = 10016;
    private const string WakeUp = "Wake up";

    private static readonly Dictionary<string, string> Tricks =
        new() { ["Sit down"] = "sit", ["Jump"] = "jump", ["Dance"] = "dance", ["Say hello"] = "hello" };

    [Op] public void clickEmpty() => Node.Shown = false;

    [Op]
    public void clickTrainItem(string command)
    {
        if (Companion.IsSick || Companion.IsAsleep != (command == WakeUp))
        {
            CommonTipsView.Create(NotNow);
            return;
        }
        clickEmpty();
        HomeProp.Read(command, () => OnHitCommand(command));
    }

    protected override void OnShown() => FreedSkillView.isOpen = true;

    protected override void OnHidden() => FreedSkillView.isOpen = false;

    // The trick waits until the prompt has gone, so that it is seen.
    private static void OnHitCommand(string command)
    {
        RoleManager.Request(HomeEvents.CS_Hero_Command, CompanionVo.UnitId, command);
        SDKDataManager.ETGoUmengEvent("train_pass");
        if (CompanionFigure.Current is { } figure && Tricks.TryGetValue(command, out var trick))
            figure.Later(() => figure.Act(trick, seconds: 3), 1);
    }
}
