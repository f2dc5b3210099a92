namespace Lantern.Game.Features.Social;

/// <summary>The player's mails, by id.</summary>
[Lasts(One.Login)]
public class MailVo : Singleton<MailVo>
{
    public readonly Dictionary<int, MailInfo> mailMap = [];

    public bool IsOneKeyDelete => mailMap.Values.Any(mail => mail.isRead && mail.IsFinished);
    public bool IsOneKeyGet => mailMap.Values.Any(mail => !mail.IsFinished);

    public bool CheckAllMailReadingState() => mailMap.Values.Any(mail => !mail.isRead);

    /// <summary>Reads "count @x fields @x fields @". Mails that it does not name stay.</summary>
    public void UpdateMail(string text)
    {
        var chunks = text.Split('@')[..^1];
        if (chunks.Length == 0) MyDebug.LogError("邮寄来源错误 或 邮件数量错误");
        if (chunks.Length == 0 || !int.TryParse(chunks[0].Split(' ')[0], out var count)) return;
        if (chunks.Length - 1 < count) MyDebug.LogError("邮件数不匹配,请检查邮件str : " + text);
        foreach (var chunk in chunks.Skip(1).Take(count)) Keep(chunk.Split(' ').Skip(1).SkipLast(1));
    }

    public void AddMail(string text) => Keep(text.Split(' '));

    public void RemoveMail(int mailId) => mailMap.Remove(mailId);

    public MailInfo? GetMail(int mailId) => mailMap.GetValueOrDefault(mailId);

    /// <summary>Urgent mails that wait, then unread ones, those with goods, those not taken; the newest first.</summary>
    public List<MailInfo> GetMailList() => [.. mailMap.Values.OrderBy(MailCompareRule)];

    public MailInfo? ResetMailInfoRead(int mailId)
    {
        var mail = GetMail(mailId);
        mail?.isRead = true;
        return mail;
    }

    private static (bool, bool, bool, bool, long, int) MailCompareRule(MailInfo mail) =>
        (!mail.isPriority || mail.isReceive, mail.isRead, !mail.isAttach, mail.isReceive, -(long)mail.startDate, mail.mailId);

    private void Keep(IEnumerable<string> record)
    {
        var mail = new MailInfo();
        if (mail.InitData(record)) mailMap[mail.mailId] = mail;
    }
}
