namespace Lantern.Game.Features.Guild;

/// <summary>The ranks of posts, the master's first; the names are those of their badges.</summary>
public enum GuildBuyType { POST0 = 1, POST1, POST2, POST3, POST4 }

/// <summary>The place of a post in the shown part of the tree; <c>NULL</c> is a slot for which there is no post.</summary>
public enum GuildRelationType { BOSS, MINE, SUBORDINATE, NULL }

/// <summary>
/// Who holds a post or, if it is vacant, who may fill it: the player (Solicit), or somebody of its own branch (OtherSolicit).
/// </summary>
public enum GuildRelationState { Default, MyTeam, Solicit, OtherTeam, OtherSolicit, Oneself }

/// <summary>A post of the tree, held or vacant.</summary>
public class GuildRelation : ReplyTable
{
    public int id => Int("sId");
    public int position => Int("position");
    public GuildBuyType BuyType => (GuildBuyType)position;
    public int positionID => Int(Has("positionID") ? "positionID" : "id");
    public string name => Contenders.Name(this["name"]);
    public int icon => Int("icon");
    public int level => Int("levelObg");
    public bool isOnLine => this["online"] == "1";
    public string OnlineName => isOnLine ? "online" : "offline";
    public bool IsHeld => Has("icon");
    public bool IsOwn => IsHeld && RoleChecks.IsMyId(id);

    public GuildRelationType Type { get; set; }
    public GuildRelationState State { get; set; }

    /// <summary>The post that was asked for, else the player's own.</summary>
    public bool isLight { get; set; }
}

/// <summary>A vacant post, and what it costs and brings.</summary>
public class GuildBuyinfo : ReplyTable
{
    private GuildPositionCostDBNode? _terms;

    public int id => Int("id");
    public GuildBuyType type => (GuildBuyType)Int("position");

    /// <summary>The name of the boss.</summary>
    public string supName => Contenders.Name(this["supName"]);

    public int cost => Terms.cost;

    /// <summary>The item that the post brings every day.</summary>
    public int reward => Terms.reward;
    public string description => DisplayLanguage.Pick(Terms.description, Terms.english);

    private GuildPositionCostDBNode Terms => _terms ??= ConfigManager.Instance.GetGuildPositionCostDBNode((int)type) ?? new();
}
