namespace Lantern.Game.Features.Guild;

/// <summary>A guild on the board of this season or the last.</summary>
public class FamilyWinInfo : ReplyTable
{
    public int rank { get; set; }
    public string name => DisplayLanguage.NameOf(this["name"]);
    public int win => Int("win");
    public int? battleCount => Has("battleCount") ? Int("battleCount") : null;
}
