namespace Lantern.Game.Features.Study;

/// <summary>The study's answers begin with a code, above 0 for success; a failure may bring a text.</summary>
public static class StudyReply
{
    /// <summary>Whether an answer reports success; if not, its text is shown.</summary>
    public static bool Succeeded(Reply reply)
    {
        if (reply.Int(0) > 0) return true;
        if (reply[1] is string) Tips.CreateTipsText(InOwnLanguage(reply.Text(1)));
        return false;
    }

    /// <summary>The table of a successful answer.</summary>
    public static ReplyTable? Accepted(object? payload) => new Reply(payload) is var reply && Succeeded(reply) ? reply.Table(1) : null;

    /// <summary>One side of a text "Chinese|English".</summary>
    public static string InOwnLanguage(string text) =>
        text.Split('|') is [var chinese, var english] ? DisplayLanguage.Pick(chinese, english) : text;

    /// <summary>Of a study list: the title of each tab.</summary>
    public static Dictionary<string, string> ContentNames(this ReplyTable list) => list.Table("studyContentName").Fields;

    /// <summary>Of a study list: the articles of each tab.</summary>
    public static Dictionary<string, List<Dictionary<string, string>>> Contents(this ReplyTable list) =>
        list.Table("studyContentArr").Tables.ToDictionary(tab => tab.Key, tab => tab.Value.Records);
}
