namespace Lantern.Game.Sdk;

/// <summary>The speech evaluator of a desktop: the player types what was read, and the share of right letters is the score.</summary>
public class TypedEvaluator : UIBaseView
{
    public const string Path = "TypedEvaluator@01";

    [Bound] public Label asked = null!;
    [Bound] public TextInput typed = null!;

    /// <summary>The text and, for a number, its words with and without "and".</summary>
    private string[] _readings = [""];

    /// <summary>From 0 to 100. Case, blanks and punctuation do not count; a letter too many costs as much as a missing one.</summary>
    public static int Score(string expected, string answer)
    {
        var (right, given) = (Letters(expected), Letters(answer));
        var length = Math.Max(right.Length, given.Length);
        return length == 0 ? 0 : 100 * (length - Mistakes(right, given)) / length;
    }

    /// <summary>Takes the prepared text: a header line, the text, and for a number a section "digits/words/".</summary>
    public override void SetData(object? data)
    {
        var sections = $"{data}".Split($"\n{SDKManager.NumberSection}\n");
        var text = sections[0][(sections[0].IndexOf('\n') + 1)..];
        _readings = sections is [_, var number] && number.Split('/') is [_, var words, ..]
            ? [text, words, words.Replace("(and)", "")]
            : [text];
        (asked.Text, typed.Text) = (text, "");
        Pointer.Selected = typed.Node;
    }

    [Op] public void OnDone() => Answer(SDKStatusCode.SUCCESS, $"{_readings.Max(reading => Score(reading, typed.Text))}");
    [Op] public override void OnClose() => Answer(SDKStatusCode.FAIL, "");

    protected override void OnAwake() => m_UIBaseType = UIBaseType.MaxView;

    private void Answer(int code, string score)
    {
        if (IsClosing) return;
        SDKForDesktop.Answer(SDKConfig.Callback_StartEvaluator, code, score);
        CloseView();
    }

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
