namespace Lantern.Game.Features.Guild;

/// <summary>The lists of those to whom a post can be offered: members of the guild, and outsiders.</summary>
public enum GuildCustomersInfoType { GuildMenber, Friend }

/// <summary>Somebody to whom a post can be offered.</summary>
public class GuildCustomersInfo : ReplyTable
{
    private const int NoGuildText = 610084;

    public GuildCustomersInfoType type { get; private init; }
    public bool WasInvited { get; set; }
    public int sId => Int(type == GuildCustomersInfoType.Friend ? "roleSID" : "sId");
    public string name => Contenders.Name(this["name"]);
    public string guildName => Has("guildName") ? DisplayLanguage.NameOf(this["guildName"]) : this.GetText(NoGuildText);
    public int lvl => Int("lvl");
    public string desLvl => Contenders.Level(lvl);

    /// <summary>The rank of a member's post, its badge and its name.</summary>
    public int position => Int("position");
    public string desPosition => GuildPosts.GetPostIcon(position);
    public string desPositionName => colour.PostText(position);

    public static GuildCustomersInfo ResolveGuildMenber(ReplyTable dic) => new() { Content = dic.Content };

    public static GuildCustomersInfo ResolveFriend(ReplyTable dic) => new() { Content = dic.Content, type = GuildCustomersInfoType.Friend };

    /// <summary>An invitation can be sent.</summary>
    public bool isButton => !WasInvited && Int("bouton") == 0;
}
