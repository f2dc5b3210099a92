namespace Lantern.Game.Features.Study;

/// <summary>The words that the player knows, and those that were missed and come again. The server keeps them.</summary>
[Lasts(One.Login)]
public static class Vocabulary
{
    private const int MostNamed = 4;

    /// <summary>What was missed the last time, the oldest first.</summary>
    public static List<string> Weak = [];

    private static HashSet<string> _known = [];
    private static int _days;

    /// <summary>All single words that were ever asked, those to practise first.</summary>
    public static List<string> Words => [.. Weak.Concat(_known.Order()).Where(word => !word.Contains(' '))];

    /// <summary>For whoever wants to know how the learning goes; empty before the first word.</summary>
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

    /// <summary>None for a sentence.</summary>
    public static StudyWordNode? RowOf(string word) => Tables.All<StudyWordNode>().FirstOrDefault(row => row.word == word);

    /// <summary>In the player's own language; empty for any other text.</summary>
    public static string MeaningOf(string word) => DisplayLanguage.Half(RowOf(word)?.meaning ?? "");

    /// <summary>Leaves out words that are taught no more.</summary>
    public static void Read(ReplyTable words)
    {
        (_known, Weak, _days) = ([.. Taught("known")], Taught("weak"), words.Int("days"));

        List<string> Taught(string kind) => words.Table(kind).Values.FindAll(word => word.Contains(' ') || RowOf(word) != null);
    }

    /// <summary>The first word of a day makes one day more.</summary>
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
