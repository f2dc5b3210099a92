using System.Globalization;
using System.Text;

namespace Lantern.Game.Features.Social;

/// <summary>The kinds of a guild's mail: invitation, removal, admission and the offer of a post.</summary>
public enum MailType { DEFAULT, GUILD, Tick, Join, Post }

/// <summary>One mail, read from the fields of its record.</summary>
public class MailInfo
{
    private const int Question = 2;
    private const string Placeholder = "%s";

    public readonly List<string> DesList = [];
    public int mailId, mailConfigId, startDate, endDate, diamond, gold, honour, exp, vital;
    public string mailTitle = "", content = "", sender = "";
    public bool isRead, isReceive, isPriority;
    public MailType mailType;

    /// <summary>What an invitation or the offer of a post asks.</summary>
    public MailGuildInviteInfo? info;

    private int _emailAttachStatus;

    public bool isAttach => _emailAttachStatus != 0;

    /// <summary>Its goods are offered once its link was visited.</summary>
    public bool isQuestionMail => _emailAttachStatus == Question;

    /// <summary>Nothing is left to do with it.</summary>
    public bool IsFinished => isAttach ? isReceive : isRead;

    public double SecondsLeft => endDate - SystemTime.time;
    public bool IsValid => SecondsLeft > 1;

    public string startDateString =>
        CommonFunction.LocalTime(startDate).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>The best first.</summary>
    public List<GoodsVO> GoodList { get; private set; } = [];

    /// <summary>False for a record that ends too early.</summary>
    public bool InitData(IEnumerable<string> record)
    {
        var fields = new Queue<string>(record.Select(field => field.Replace("[space]", " ")));
        var isWhole = true;

        (mailId, isRead, isReceive, _emailAttachStatus) = (Number(), Number() != 0, Number() != 0, Number());
        (isPriority, mailConfigId) = (Number() != 0, Number());
        for (var left = Number(); left > 0 && isWhole; left--) DesList.Add(Second());
        (content, sender, startDate, endDate) = (Second(), Second(), Number(), Number());
        (diamond, gold, honour, exp, vital, mailTitle) = (Number(), Number(), Number(), Number(), Number(), Second());
        for (var left = Number(); left > 0 && isWhole; left--)
        {
            var (id, count, _) = (Number(), Number(), Text());
            if (isWhole) GoodList.Add(GoodsVO.Of(id, count));
        }
        for (var left = Number(); left > 0 && isWhole; left--) AddEquipment(Second());
        if (!isWhole) return false;

        GoodList = [.. GoodList.OrderByDescending(goods => goods.m_ItemDBNode?.quality).ThenBy(goods => (goods.goodsID, goods.goodsNum))];
        InitConfig(mailConfigId, DesList);
        ReSolveMail();
        return true;

        string Text()
        {
            isWhole &= fields.TryDequeue(out var field);
            return field ?? "";
        }

        int Number() => ColumnText.IntOrZero(Text());
        string Second() => (Skipped: Text(), Kept: Text()).Kept;
    }

    private void AddEquipment(string base64)
    {
        var bytes = new byte[base64.Length];
        if (!Convert.TryFromBase64String(base64, bytes, out var length) || length == 0) return;
        var piece = new EquipInfo();
        piece.InitFromServer([.. Encoding.UTF8.GetString(bytes, 0, length).Split(' ')]);
        GoodList.Add(piece);
    }

    // What follows a placeholder without a parameter is dropped.
    private void InitConfig(int template, IEnumerable<string> parameters)
    {
        if (template < 1 || ConfigManager.Instance.getMailDBNodeById(template) is not { } row) return;
        (mailTitle, sender) = (this.GetText(row.titleID), this.GetText(row.senderID));
        var parts = this.GetText(row.contentID).Split(Placeholder);
        content = parts[0] + string.Concat(parameters.Zip(parts.Skip(1), (parameter, part) => DisplayLanguage.Half(parameter) + part));
    }

    // "family kind inviter guild guildId x rank post …": the last word never fills a placeholder.
    private void ReSolveMail()
    {
        var words = Array.ConvertAll(content.Split(' '), word => word.Replace("[sp_a_ce]", " "));
        if (words is not ["family", var kind, _, ..]) return;
        mailType = kind switch
        {
            "8" => MailType.GUILD, "9" => MailType.Join, "10" => MailType.Tick, "12" => MailType.Post, _ => MailType.DEFAULT,
        };
        if (mailType is MailType.GUILD or MailType.Post && words is [_, _, var inviter, var guild, var id, _, var rank, var post, ..])
        {
            info = new MailGuildInviteInfo(
                ColumnText.IntOrZero(id), guild, Contenders.Name(inviter), ColumnText.IntOrZero(rank), ColumnText.IntOrZero(post), mailId,
                mailType == MailType.Post);
        }
        InitConfig(ColumnText.IntOrZero(kind), words[2..^1]);
        if (mailType == MailType.Post && info != null) mailTitle = info.GuildName;
    }
}
