namespace Lantern.Game.Features.Guild;

/// <summary>The place of a post in the shown part of the tree; <c>NULL</c> is a slot for which there is no post.</summary>
public enum GuildRelationType { BOSS, MINE, SUBORDINATE, NULL }

/// <summary>Whose a post is, and who may fill a vacant one: the player, or somebody of its own branch.</summary>
public enum GuildRelationState { Default, MyTeam, Solicit, OtherTeam, OtherSolicit, Oneself }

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

    public GuildRelationType Type { get; set; }
    public GuildRelationState State { get; set; }

    /// <summary>The post that was asked for, else the player's own.</summary>
    public bool isLight { get; set; }
}
