namespace Lantern.Game.Features.Videos;

/// <summary>One comment of a thread.</summary>
public partial class AppraiseInfo
{
    /// <summary>The <see cref="url"/> of a comment without a link.</summary>
    public const string NoLink = "url";

    private const long PerThread = 100000;

    public int evaluate, index, time, roleID, praiseCnt, DisLikeCnt, level, pictureID;
    public string content = "", name = "", url = NoLink;

    /// <summary>Robots write in both languages; empty for what a person wrote.</summary>
    public string english = "";

    /// <summary>The player has liked it, or disliked it.</summary>
    public bool havePraise, havePraise2;

    public long UUID => UUIDOf(evaluate, index);
    public bool IsMyItem => RoleChecks.IsMyId(roleID);
    public string Time => CommonFunction.GetTime2(time);

    /// <summary>The text in the player's language, as far as there is a choice.</summary>
    public string Words => english == "" ? content : DisplayLanguage.Pick(content, english);

    public static long UUIDOf(int evaluateId, int index) => evaluateId * PerThread + index;

    /// <summary>Takes what a row of the server holds and keeps the rest.</summary>
    public void Read(Dictionary<string, string> row)
    {
        evaluate = Number("opinionID", evaluate);
        index = Number("idx", index);
        roleID = Number("roleID", roleID);
        time = Number("time", time);
        praiseCnt = Number("praiseCnt", praiseCnt);
        DisLikeCnt = Number("unlikeCnt", DisLikeCnt);
        level = Number("levelObg", level);
        pictureID = Number("pictureID", pictureID);
        content = row.GetValueOrDefault("content", content);
        english = row.GetValueOrDefault("english", english);
        name = row.GetValueOrDefault("name", name);
        url = row.GetValueOrDefault("url", url);
        videoSize = Number("videoSize", videoSize);
        videoLength = Number("videoLength", videoLength);
        status = Number("status", status);

        int Number(string key, int old) => row.TryGetValue(key, out var text) ? ColumnText.IntOrZero(text) : old;
    }
}
