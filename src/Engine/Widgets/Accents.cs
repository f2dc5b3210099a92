using System.Text;

namespace Lantern.Engine;

/// <summary>
/// Joins a vowel and the accent that follows it into one letter: Vietnamese keyboards send "ễ" as "ê" and a tilde. The runtime can do that
/// only with the system's language tables, which the game does without.
/// </summary>
internal static class Accents
{
    // Each vowel, and what it becomes with each mark.
    private const string Marks = "\u0300\u0301\u0303\u0309\u0323";
    private const string Vowels = "aàáãảạ ăằắẵẳặ âầấẫẩậ eèéẽẻẹ êềếễểệ iìíĩỉị oòóõỏọ ôồốỗổộ ơờớỡởợ uùúũủụ ưừứữửự yỳýỹỷỵ";

    private static readonly string[] Rows = $"{Vowels} {Vowels.ToUpperInvariant()}".Split(' ');

    public static string Join(string text)
    {
        var joined = new StringBuilder();
        foreach (var letter in text)
        {
            var mark = Marks.IndexOf(letter);
            var row = mark < 0 || joined.Length == 0 ? null : Array.Find(Rows, row => row[0] == joined[^1]);
            if (row == null) joined.Append(letter);
            else joined[^1] = row[mark + 1];
        }
        return joined.ToString();
    }
}
