/*
 * Lets the commands fly in, checks a tapped one against the companion's state, and either shows a
 * tip or closes the board and has the command read. The server hears of it only through the
 * callback given to the reading.
 */
namespace Lantern.Game.Features.Home;

/// <summary>The commands that the companion obeys when they are read aloud.</summary>
public class COptionTrain : HomePiece
{
    private const int NotNow = 10016;
    private const string WakeUp = "Wake up";

    private const float FlyFrom = 100, FlySeconds = 0.5f, FlyAfter = 0.2f;

    /// <summary>The commands, which fly in one after another.</summary>
    [Bound] public Grid commands = null!;

    [Op] public void clickEmpty() => Node.Shown = false;

    [Op]
    public void clickTrainItem(string command)
    {
        // The order of the checks matters. If he is ill and asleep, the first one lets him pass,
        // so "Wake up" still works and any other command gets the tip about sleep; once awake, he
        // must have medicine first.
        var isToWake = command == WakeUp;
        if (Companion.IsSick && !Companion.IsAsleep) DisplayLanguage.Tip("他病了，先喂药。", "He is ill. Give him medicine first.");
        else if (Companion.IsAsleep && !isToWake) DisplayLanguage.Tip($"他睡着了，念 {WakeUp}。", $"He is asleep. Say \"{WakeUp}\".");
        else if (!Companion.IsAsleep && isToWake) DisplayLanguage.Tip("他醒着呢，换一句吧。", "He is awake. Pick another one.");
        else if (CompanionFigure.Current is { IsEating: true }) CommonTipsView.Create(NotNow);
        else
        {
            clickEmpty();
            HomeProp.Read(command, () => OnHitCommand(command));
        }
    }

    protected override void OnShown()
    {
        // COption reads this flag to hold back scenes, so it must be cleared again when the board
        // is hidden.
        FreedSkillView.isOpen = true;
        // Must come before the flight, which takes each entry's present position as its goal.
        commands.LayOut();
        Run(Entering());
    }

    protected override void OnHidden() => FreedSkillView.isOpen = false;

    private static void OnHitCommand(string command)
    {
        RoleManager.Request(HomeEvents.CS_Hero_Command, CompanionVo.UnitId, command);
        SDKDataManager.ETGoUmengEvent("train_pass");
    }

    private IEnumerator<Rest> Entering()
    {
        // All are hidden first, or the later ones would stand in place before their turn. Each
        // starts 0.2 seconds after the one before and flies for 0.5, so the third sets off at 0.4
        // while the first is still moving.
        foreach (var entry in commands.Node.Children) entry.Shown = false;
        foreach (var entry in commands.Node.Children)
        {
            var begPos = entry.Position;
            (entry.Shown, entry.Position) = (true, begPos + new Vector3(FlyFrom, 0, 0));
            entry.MoveTo(begPos, FlySeconds);
            yield return Rest.Seconds(FlyAfter);
        }
    }
}
