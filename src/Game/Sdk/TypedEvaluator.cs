namespace Lantern.Game.Sdk;

/// <summary>
/// The player types what was read, and the share of right letters is the score. Words that went wrong are shown first, and can be mended.
/// </summary>
public class TypedEvaluator : Evaluator
{
    public const string Path = "TypedEvaluator@01";

    [Bound] public Label hint = null!, asked = null!;
    [Bound] public TextInput typed = null!;
    [Bound] public Node speak = null!;

    // The answer whose mistakes are shown.
    private string _judged = "";

    /// <summary>The words of a text that an answer lacks or has otherwise, by their places.</summary>
    public static List<int> Missed(string expected, string answer)
    {
        var (words, given) = (Words(expected), Words(answer));
        // The most words in their order that words[i..] and given[j..] share.
        var shared = new int[words.Length + 1, given.Length + 1];
        for (var i = words.Length - 1; i >= 0; i--)
            for (var j = given.Length - 1; j >= 0; j--)
                shared[i, j] = words[i] == given[j] ? shared[i + 1, j + 1] + 1 : Math.Max(shared[i + 1, j], shared[i, j + 1]);

        var (missed, at) = (new List<int>(), 0);
        for (var i = 0; i < words.Length; i++)
        {
            while (at < given.Length && words[i] != given[at] && shared[i, at + 1] == shared[i, at]) at++;
            if (at < given.Length && words[i] == given[at]) at++;
            else if (words[i] != "") missed.Add(i);
        }
        return missed;
    }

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

    /// <summary>Nothing typed is no answer.</summary>
    [Op]
    public void OnDone()
    {
        Pointer.Selected = typed.Node;
        if (typed.Text.Trim() == "") return;
        var best = Readings.MaxBy(reading => Score(reading, typed.Text))!;
        var missed = Missed(best, typed.Text);
        if (missed.Count == 0 || typed.Text == _judged)
        {
            Answer(Score(best, typed.Text));
            return;
        }
        _judged = typed.Text;
        asked.Text = string.Join(' ', best.Split(' ').Select((word, place) => missed.Contains(place) ? $"[B3232B]{word}[-]" : word));
        hint.Text = DisplayLanguage.Pick("看看红色的地方。改一改，或者就这样。", "Look at what is red. Mend it, or go on.");
    }

    [Op] public void OnSpeak() => Choose(typed: false);
    [Op] public override void OnClose() => Answer(null);

    private static string[] Words(string text) => [.. text.Split(' ').Select(word => new string(Letters(word)))];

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
