namespace Lantern.Game.Features.Social;

/// <summary>The chat's channels. The companion's never reaches the server.</summary>
public enum ChatType { Default, World, Guild, PrivateChat, System, Room, Daze }

/// <summary>One unit of a sender's line-up.</summary>
public sealed record Troop(string IsHero, string HeadId, string Lv)
{
    public QueueInfo Unit => new(ColumnText.IntOrZero(HeadId), ColumnText.IntOrZero(Lv));
}

/// <summary>One chat line with its sender's card.</summary>
public class ChatInfo
{
    public readonly List<Troop> TroopList = [];
    public ChatType type;
    public string Id = "", RoleName = "", HeadID = "", Vip = "0", Battle = "", Rank = "", FacName = "", Lv = "";
    public string Time = "", OnLine = "true";
    public int TimeSort, post;

    /// <summary>The other person of a private line; for other lines the sender again.</summary>
    public string SId = "", SName = "", SHeadID = "";

    public int id => ColumnText.IntOrZero(Id);

    /// <summary>The name of the sender's post in the guild; empty for none.</summary>
    public string FacPos => post is >= 1 and <= 5 ? GuildPosts.GetPostName(post) : "";

    /// <summary>The text as it was received, possibly in both languages.</summary>
    public string Said = "";

    /// <summary>The text; of a line that came in both languages, only the half in the player's.</summary>
    public string Text { get => DisplayLanguage.Half(Said); set => Said = value; }

    /// <summary>The fields of a list in braces; lists inside it are flattened.</summary>
    public static string[] Fields(string text) => string.Concat(text.Where(letter => letter is not ('{' or '}' or '"'))).Split(',');

    public void ResolveChat(Reply push)
    {
        (type, Text, TimeSort) = ((ChatType)push.Int(1), push.Text(2), push.Int(3));
        Time = CommonFunction.GetTime2(TimeSort);
        if (type == ChatType.PrivateChat)
        {
            SetSpeakData(push.Text(4));
            SetSpeakDataOther(push.Text(5));
            return;
        }
        SetData(push.Text(4));
        AddTroop(push.Text(5));
    }

    public void SetData(string card)
    {
        if (Fields(card) is not [var role, var name, var head, var vip, var power, var rank, var guild, var held, var level, ..]) return;
        (Id, SId, RoleName, HeadID, Vip, Battle, Rank, FacName, Lv) =
            (role, role, name, head, vip, power, rank, DisplayLanguage.NameOf(guild), level);
        post = ColumnText.IntOrZero(held);
    }

    /// <summary>Takes over what the table of a player's card names.</summary>
    public void Resolve(IReadOnlyDictionary<string, string> table)
    {
        foreach (var (key, text) in table)
        {
            switch (key)
            {
                case "rank": Rank = text; break;
                case "battle": Battle = text; break;
                case "name": RoleName = text; break;
                case "lvl": Lv = text; break;
                case "facName": FacName = DisplayLanguage.NameOf(text); break;
                case "picture": HeadID = text; break;
                case "vip": Vip = text; break;
                case "roleSID": SId = Id = text; break;
            }
        }
    }

    public void SetSpeakData(string entry)
    {
        if (Fields(entry) is [var role, var name, var head, ..]) (Id, RoleName, HeadID) = (role, name, head);
    }

    public void SetSpeakDataOther(string entry)
    {
        if (Fields(entry) is [var role, var name, var head, ..]) (SId, SName, SHeadID) = (role, name, head);
    }

    public void AddTroop(string lineUp)
    {
        var fields = Fields(lineUp);
        for (var at = 0; at + 3 <= fields.Length; at += fields[at] == "" ? 1 : 3)
        {
            if (fields[at] != "") TroopList.Add(new Troop(fields[at], fields[at + 1], fields[at + 2]));
        }
    }
}
