namespace Lantern.Game.Sdk;

/// <summary>The player types what was read, and the share of right letters is the score.</summary>
public class TypedEvaluator : Evaluator
{
    public const string Path = "TypedEvaluator@01";

    [Bound] public Label asked = null!;
    [Bound] public TextInput typed = null!;
    [Bound] public Node speak = null!;

    /// <summary>From 0 to 100. Case, blanks and punctuation do not count; a letter too many costs as much as a missing one.</summary>
    public static int Score(string expected, string answer)
    {
        var (right, given) = (Letters(expected), Letters(answer));
        var length = Math.Max(right.Length, given.Length);
        return length == 0 ? 0 : 100 * (length - Mistakes(right, given)) / length;
    }

    public override void SetData(object? data)
    {
        base.SetData(data);
        (asked.Text, typed.Text, speak.Shown) = (Readings[0], "", Microphone.Exists && Reading.Knows(Readings));
        Pointer.Selected = typed.Node;
    }

    [Op] public void OnDone() => Answer(Readings.Max(reading => Score(reading, typed.Text)));
    [Op] public void OnSpeak() => Choose(typed: false);
    [Op] public override void OnClose() => Answer(null);

    private static char[] Letters(string text) => [.. text.ToLowerInvariant().Where(char.IsLetterOrDigit)];

    // The fewest letters to change, add or drop; one row of the usual table is enough.
    private static int Mistakes(char[] right, char[] given)
    {
        var row = Enumerable.Range(0, given.Length + 1).ToArray();
        foreach (var letter in right)
        {
            var diagonal = row[0]++;
            for (var i = 1; i < row.Length; i++)
            {
                var changed = diagonal + (letter == given[i - 1] ? 0 : 1);
                diagonal = row[i];
                row[i] = Math.Min(changed, Math.Min(row[i], row[i - 1]) + 1);
            }
        }
        return row[^1];
    }
}
