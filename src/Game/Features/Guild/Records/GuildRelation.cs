namespace Lantern.Game.Features.Guild;

/// <summary>A post of the tree, held or vacant.</summary>
public class GuildRelation : ReplyTable
{
    public int id => Int("sId");
    public int position => Int("position");
    public int positionID => Int(Has("positionID") ? "positionID" : "id");
    public string name => Contenders.Name(this["name"]);
    public int icon => Int("icon");
    public int level => Int("levelObg");
    public bool isOnLine => this["online"] == "1";
    public bool IsHeld => Has("icon");
    public bool IsOwn => IsHeld && CommonFunction.IsMyId(id);

    /// <summary>The name of the boss, in a list of vacancies.</summary>
    public string supName => Contenders.Name(this["supName"]);
}
