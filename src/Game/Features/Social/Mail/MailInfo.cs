using System.Globalization;
using System.Text;

namespace Lantern.Game.Features.Social;

/// <summary>The kinds of a guild's mail: invitation, removal, admission and the offer of a post.</summary>
public enum MailType { DEFAULT, GUILD, Tick, Join, Post }

/// <summary>One mail, read from the fields of its record.</summary>
public class MailInfo
{
    private const int Question = 2, FirstLetter = 100;
    private const string Placeholder = "%s";

    public readonly List<string> DesList = [];
    public MailType mailType;

    /// <summary>The guild that a guild's mail is about, with what an invitation or the offer of a post asks.</summary>
    public MailGuildInfo? info;

    private int _emailID, _emailStatus, _emailReceiveStatus, _emailAttachStatus, _emailPriorityStatus, _descID, _startDate, _endDate;
    private int _money, _coin, _honour, _exp, _vital;
    private string _title = "", _desc = "", _sender = "";

    /// <summary>The mail's wording from the tables, which replaces the record's own, and the texts for its placeholders.</summary>
    private (MailDBNode Row, string[] Parameters)? _wording;

    public int mailId => _emailID;
    public int mailConfigId => _descID;
    public string mailTitle =>
        mailType == MailType.Post && info != null ? info.GuildName : _wording is { Row: var row } ? this.GetText(row.titleID) : _title;
    public string content => _wording is var (row, parameters) ? Fill(this.GetText(row.contentID), parameters) : _desc;
    public string sender => _wording is { Row: var row } ? this.GetText(row.senderID) : _sender;
    public int startDate => _startDate;
    public int endDate => _endDate;

    /// <summary>Amounts that the mail names besides its goods; screens show only the goods.</summary>
    public int diamond => _money;
    public int gold => _coin;
    public int honour => _honour;
    public int exp => _exp;
    public int vital => _vital;
    public bool isReceive => _emailReceiveStatus != 0;
    public bool isPriority => _emailPriorityStatus != 0;
    public bool isAttach => _emailAttachStatus != 0;

    public bool isRead
    {
        get => _emailStatus != 0;
        set => _emailStatus = value ? 1 : 0;
    }

    /// <summary>The goods of such a mail are offered once its link was visited.</summary>
    public bool isQuestionMail => _emailAttachStatus == Question;

    /// <summary>Nothing is left to do with it.</summary>
    public bool IsFinished => isAttach ? isReceive : isRead;

    /// <summary>The mail is a letter from somebody met on the road.</summary>
    public bool IsLetter => _descID >= FirstLetter;

    public double SecondsLeft => _endDate - SystemTime.time;
    public bool isExpired => SecondsLeft <= 1;

    public string startDateString => TimeOf(_startDate);
    public string endDateString => TimeOf(_endDate);

    /// <summary>The best first.</summary>
    public List<GoodsVO> GoodList { get; private set; } = [];

    /// <summary>False for a record that ends too early.</summary>
    public bool InitData(IEnumerable<string> record)
    {
        var fields = new Queue<string>(record.Select(field => field.Replace("[space]", " ")));
        var isWhole = true;

        (_emailID, _emailStatus, _emailReceiveStatus, _emailAttachStatus) = (Number(), Number(), Number(), Number());
        (_emailPriorityStatus, _descID) = (Number(), Number());
        for (var left = Number(); left > 0 && isWhole; left--) DesList.Add(Second());
        (_desc, _sender, _startDate, _endDate) = (Second(), Second(), Number(), Number());
        (_money, _coin, _honour, _exp, _vital, _title) = (Number(), Number(), Number(), Number(), Number(), Second());
        for (var left = Number(); left > 0 && isWhole; left--)
        {
            var (id, count, _) = (Number(), Number(), Text());
            if (isWhole) GoodList.Add(GoodsVO.Of(id, count));
        }
        for (var left = Number(); left > 0 && isWhole; left--) AddEquipment(Second());
        if (!isWhole) return false;

        GoodList = [.. GoodList.OrderByDescending(goods => goods.m_ItemDBNode?.quality).ThenBy(goods => (goods.goodsID, goods.goodsNum))];
        InitConfig(mailConfigId, [.. DesList]);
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

    private static string TimeOf(int seconds) =>
        CommonFunction.LocalTime(seconds).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    private void AddEquipment(string base64)
    {
        var bytes = new byte[base64.Length];
        if (!Convert.TryFromBase64String(base64, bytes, out var length) || length == 0) return;
        var piece = new EquipInfo();
        piece.InitFromServer([.. Encoding.UTF8.GetString(bytes, 0, length).Split(' ')]);
        GoodList.Add(piece);
    }

    // A placeholder without a parameter is dropped, with the text after it.
    private static string Fill(string text, string[] parameters)
    {
        var parts = text.Split(Placeholder);
        var words = parameters.Select(DisplayLanguage.Half).Select(DisplayLanguage.NameOf);
        return parts[0] + string.Concat(words.Zip(parts.Skip(1), (word, part) => word + part));
    }

    private void InitConfig(int template, string[] parameters)
    {
        if (template > 0 && ConfigManager.Instance.getMailDBNodeById(template) is { } row) _wording = (row, parameters);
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
        info = mailType is MailType.GUILD or MailType.Post
            ? MailGuildInviteInfo.Resolve(words, mailId, isMember: mailType == MailType.Post)
            : new MailGuildInfo(words[2]);
        InitConfig(ColumnText.IntOrZero(kind), words[2..^1]);
    }
}
