namespace Lantern.Game.Features.Guild;

/// <summary>Somebody to whom a post can be offered.</summary>
public class GuildCustomersInfo : ReplyTable
{
    private const int NoGuildText = 610084;

    public bool WasInvited { get; set; }
    public int sId => Int(Has("roleSID") ? "roleSID" : "sId");
    public string name => Contenders.Name(this["name"]);
    public string guildName => Has("guildName") ? DisplayLanguage.NameOf(this["guildName"]) : this.GetText(NoGuildText);
    public int lvl => Int("lvl");
    public int position => Int("position");
    public bool isButton => !WasInvited && Int("bouton") == 0;
}
