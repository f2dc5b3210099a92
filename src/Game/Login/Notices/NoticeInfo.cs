using System.Text.RegularExpressions;

namespace Lantern.Game.Login;

/// <summary>One notice.</summary>
public partial class NoticeInfo
{
    /// <summary>The separator of paragraphs in a server's notice: four characters, not a line break.</summary>
    public const string ParagraphMark = @"\r\n";

    public BusinessVo.AnnouncementType type;
    public string title = "", content = "", tabTitle = "";
    /// <summary>How many notices its batch holds; 0 is no notice at all.</summary>
    public int totalCount;
    public int startTime;
    public bool isFromLocal;

    public NoticeInfo() { }

    public NoticeInfo(object? list)
    {
        var push = new Reply(list);
        if (push.Count < 6) return;
        type = (BusinessVo.AnnouncementType)push.Int(0);
        (title, tabTitle, totalCount, startTime) = (push.Text(1), push.Text(3), push.Int(4), push.Int(5));
        content = LineBreaks().Replace(push.Text(2).Replace("&lt;", "<").Replace("&gt;", ">"), ParagraphMark).Replace("&amp;", "&");
    }

    public string[] Paragraphs => DisplayLanguage.Half(content).Split(isFromLocal ? "\r\n" : ParagraphMark);

    [GeneratedRegex("[\r\n]+")]
    private static partial Regex LineBreaks();
}
