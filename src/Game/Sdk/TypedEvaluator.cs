namespace Lantern.Game.Sdk;

/// <summary>
/// The player types the text instead of reading it aloud; the score is the percentage of right letters. Mistakes can be corrected.
/// </summary>
public class TypedEvaluator : Evaluator
{
    public const string Path = "TypedEvaluator@01";

    [Bound] public Label hint = null!, asked = null!;
    [Bound] public TextInput typed = null!;
    [Bound] public Node speak = null!;

    // The answer that was judged first, and the one whose mistakes are shown now: they are updated while the player corrects them.
    private string _judged = "", _shown = "";

    /// <summary>From 0 to 100. Case, blanks and punctuation do not count; a letter too many costs as much as a missing one.</summary>
    public static int Score(string expected, string answer)
    {
        var length = Math.Max(Letters(expected).Length, Letters(answer).Length);
        return length == 0 ? 0 : 100 * (length - Mistakes(expected, answer)[0, 0]) / length;
    }

    /// <summary>The text, with the letters in red that are missing or wrong in an answer.</summary>
    public static string Marked(string expected, string answer)
    {
        var (right, given, mistakes) = (Letters(expected), Letters(answer), Mistakes(expected, answer));
        var (missed, at) = (new bool[right.Length], 0);
        for (var i = 0; i < right.Length; i++)
        {
            while (at < given.Length && right[i] != given[at] && mistakes[i, at] == mistakes[i, at + 1] + 1) at++;
            missed[i] = at == given.Length || right[i] != given[at];
            if (at < given.Length && (!missed[i] || mistakes[i, at] == mistakes[i + 1, at + 1] + 1)) at++;
        }

        var letter = 0;
        var marked = string.Concat(expected.Select(sign =>
            char.IsLetterOrDigit(sign) && missed[letter++] ? $"[B3232B]{sign}[-]" : $"{sign}"));
        return marked.Replace("[-][B3232B]", "");
    }

    public override void SetData(object? data)
    {
        base.SetData(data);
        (asked.Text, typed.Text, speak.Shown) = (Readings[0], "", Microphone.Exists && Reading.Knows(Readings));
        if (!Microphone.Exists && Reading.Knows(Readings))
            hint.Text = DisplayLanguage.Pick("大声读出来，再照着打一遍。接上麦克风，读出来就够了。",
                "Say it out loud, then type it. With a microphone, saying it is enough.");
        typed.Plain = Readings[0].All(char.IsAscii);    // English text, even if the keyboard is set to Chinese
        Pointer.Selected = typed.Node;
    }

    /// <summary>An empty line does not count as an answer.</summary>
    [Op]
    public void OnDone()
    {
        Pointer.Selected = typed.Node;
        if (typed.Text.Trim() == "") hint.Text = DisplayLanguage.Pick("念完了？再照着打一遍。", "Said it? Now type it, too.");
        else if (typed.Text != _judged && Judge() < 100) _judged = typed.Text;
        else Answer(Judge());
    }

    [Op] public void OnSpeak() => Choose(typed: false);
    [Op] public override void OnClose() => Answer(null);

    protected override void OnFrame()
    {
        // A press beside the buttons, such as a double click on the one that led here, must not take the focus from the text input.
        if (Pointer.Down && Pointer.Selected == null) Pointer.Selected = typed.Node;
        if (_judged != "" && typed.Text != _shown) Judge();
    }

    private int Judge()
    {
        var best = Readings.MaxBy(reading => Score(reading, typed.Text))!;
        var score = Score(best, typed.Text);
        (_shown, asked.Text) = (typed.Text, Marked(best, typed.Text));
        hint.Text = score == 100 ? DisplayLanguage.Pick("全对了！", "All correct!")
            : asked.Text == best ? DisplayLanguage.Pick($"{score} 分。多打了字母，删掉就是满分。", $"{score} points. Take out the extra letters.")
            : DisplayLanguage.Pick($"{score} 分。把红色的字母打对，就是满分。", $"{score} points. Correct the red letters to get 100.");
        return score;
    }

    private static char[] Letters(string text) => [.. text.ToLowerInvariant().Where(char.IsLetterOrDigit)];

    // [i, j]: the fewest letters to change, add or drop between what follows the first i letters of the text and the first j of the answer.
    private static int[,] Mistakes(string expected, string answer)
    {
        var (right, given) = (Letters(expected), Letters(answer));
        var rest = new int[right.Length + 1, given.Length + 1];
        for (var i = right.Length; i >= 0; i--)
            for (var j = given.Length; j >= 0; j--)
                rest[i, j] = i == right.Length ? given.Length - j
                    : j == given.Length ? right.Length - i
                    : right[i] == given[j] ? rest[i + 1, j + 1]
                    : 1 + Math.Min(rest[i + 1, j + 1], Math.Min(rest[i + 1, j], rest[i, j + 1]));
        return rest;
    }
}
