namespace Lantern.Server;

/// <summary>The words that a role knows, and those that it missed and should meet again.</summary>
public sealed class WordBook : StudyFeature
{
    public WordBook(Realm realm) : base(realm) => On("Search_CS_NoteWord", request =>
    {
        var word = request.Text(0);
        Refusal.Unless(word != "" && (Tables.Rows("questions").Any(row => row.Text("teaches") == word) || IsInStory(word)),
            "no word of the study");
        Note(request.Player, word, request.Int(1, min: 0, max: 1) == 1);
        request.Reply("Search_SC_NoteWord_Ret", Done, request.Player.State<StudyState>().StudyDays);
    });

    public void Note(Player player, string word, bool isRight)
    {
        var state = player.State<StudyState>();
        CountDay(state);
        state.Weak.Remove(word);
        state.Known.Remove(word);
        if (isRight) state.Known.Add(word);
        else state.Weak.Add(word);
    }

    // A story hides the English of each word that is read aloud behind its Chinese.
    private bool IsInStory(string word) => Stories.Any(story => story.Text("text_cn").Contains($"<e>{word}<e/>", StringComparison.Ordinal));
}
