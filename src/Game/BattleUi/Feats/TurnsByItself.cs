namespace Lantern.Game.BattleUi;

/// <summary>Counts down beside the hint of a page that turns by itself, so that no tap comes too late and hits what lies below.</summary>
public class TurnsByItself : Component
{
    /// <summary>What is left at least once the player has read something that lay above the page.</summary>
    private const int SecondsAfterReading = 3;

    public void After(int seconds, Action turn, Func<bool> isReading) => Run(Count(seconds, turn, isReading));

    private IEnumerator<Rest> Count(int seconds, Action turn, Func<bool> isReading)
    {
        var label = Node.Below<Label>().First();
        for (var hint = label.Text; seconds > 0; seconds = isReading() ? Math.Max(seconds - 1, SecondsAfterReading) : seconds - 1)
        {
            label.Text = $"{hint} · {seconds}";
            yield return Rest.Real(1);
        }
        turn();
    }
}
