namespace Lantern.Game.Features.Study;

/// <summary>The words that the player knows, and those that were missed and come again. The server keeps them.</summary>
[Lasts(One.Login)]
public static class Vocabulary
{
    private const int MostNamed = 4;

    /// <summary>The words and sentences that were wrong when they were last asked, the longest ago first.</summary>
    public static List<string> Weak = [];

    private static HashSet<string> _known = [];
    private static int _days;

    /// <summary>All single words that were ever asked, those to practise first.</summary>
    public static List<string> Words => [.. Weak.Concat(_known.Order()).Where(word => !word.Contains(' '))];

    /// <summary>A line about the player's progress; empty before the first word.</summary>
    public static string Summary
    {
        get
        {
            if (_days == 0) return "";
            var words = Weak.FindAll(word => !word.Contains(' '));
            var named = string.Join(DisplayLanguage.Pick("、", ", "), words.Take(MostNamed)) + (words.Count > MostNamed ? "…" : "");
            var weak = words.Count == 0 ? "" : DisplayLanguage.Pick($"  ·  还要练 {named}", $"  ·  To practise: {named}");
            return DisplayLanguage.Pick($"学了 {_days} 天  ·  会 {_known.Count(word => !word.Contains(' '))} 个词",
                $"Days of study: {_days}  ·  Words known: {_known.Count(word => !word.Contains(' '))}") + weak;
        }
    }

    /// <summary>The row of a word; null for a sentence.</summary>
    public static StudyWordNode? RowOf(string word) => Tables.All<StudyWordNode>().FirstOrDefault(row => row.word == word);

    /// <summary>The meaning of a word in the player's own language; empty for any other text.</summary>
    public static string MeaningOf(string word) => DisplayLanguage.Half(RowOf(word)?.meaning ?? "");

    /// <summary>Takes over what the server keeps, without words that are no longer taught.</summary>
    public static void Read(ReplyTable words)
    {
        (_known, Weak, _days) = ([.. Taught("known")], Taught("weak"), words.Int("days"));

        List<string> Taught(string kind) => words.Table(kind).Values.FindAll(word => word.Contains(' ') || RowOf(word) != null);
    }

    /// <summary>Takes over the number of study days, which grows with the first word of a day.</summary>
    public static void CountDays(int days) => _days = days;

    public static void Note(string word, bool isRight)
    {
        if (word == "") return;
        Weak.Remove(word);
        _known.Remove(word);
        if (isRight) _known.Add(word);
        else Weak.Add(word);
        RoleManager.Request(StudyCommand.Search_CS_NoteWord, word, isRight ? 1 : 0);
    }
}
