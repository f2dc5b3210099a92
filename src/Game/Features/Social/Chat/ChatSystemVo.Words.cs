namespace Lantern.Game.Features.Social;

/// <summary>The chat's store. It also checks every text that a player types for banned words.</summary>
[Lasts(One.Login)]
public partial class ChatSystemVo : Singleton<ChatSystemVo>
{
    // Separates the fields of the game's texts, so no typed text may hold it.
    private const string FieldSeparator = "|";

    // Replaces the separator in a stored line that came in both languages.
    private const string BetweenLanguages = "\n";

    // The banned words by their first character, the shortest first.
    private static ILookup<char, string>? dicList;

    /// <summary>Reads the list "Words", whose lines end with CR LF.</summary>
    public static void LoadTxt() => dicList = (Content.Text("Words") ?? "")
        .Split("\r\n", StringSplitOptions.RemoveEmptyEntries)
        .Append(FieldSeparator)
        .OrderBy(word => word.Length)
        .ToLookup(word => word[0]);

    /// <summary>Whether the text holds a banned word anywhere, in the same case.</summary>
    public static bool CheckWords(string text)
    {
        if (dicList == null) LoadTxt();
        for (var i = 0; i < text.Length; i++)
        {
            foreach (var word in dicList![text[i]])
            {
                if (!text.AsSpan(i).StartsWith(word)) continue;
                Log.Write(Log.Plain, word);
                return true;
            }
        }
        return false;
    }
}
