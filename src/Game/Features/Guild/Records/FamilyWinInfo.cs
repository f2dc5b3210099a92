namespace Lantern.Game.Features.Guild;

/// <summary>A guild on the board of this season.</summary>
public class FamilyWinInfo : ReplyTable
{
    public int rank { get; set; }
    public string name => DisplayLanguage.NameOf(this["name"]);
    public int win => Int("win");
    public bool IsOwn => Int("guildID") is > 0 and var id && id == FamilyVo.Instance.m_familyInfo.ID;
}

/// <summary>A guild on the board of the last season.</summary>
public class GuildHistroyInfo : FamilyWinInfo
{
    public int battleCount => Int("battleCount");
}
