namespace Lantern.Game.Features.Guild;

using static GuildRelationState;

/// <summary>The part of the tree that is shown: a post, its boss and its subordinates.</summary>
public class GuildRelate
{
    /// <summary>The player holds the post at the centre, or the one above it.</summary>
    public bool isFirst, isOneselyIsBoss;

    /// <summary>The master's post has no boss: when it moves to the centre, the last boss is kept here.</summary>
    public GuildRelation? Boss { get; private set; }
    public GuildRelation? mine { get; private set; }
    public List<GuildRelation> SubordinateList { get; private set; } = [];

    /// <param name="sought">The id of the post that was asked for; 0 for the player's own.</param>
    public void Resolve(int centreRank, List<GuildRelation> posts, int sought)
    {
        foreach (var post in posts)
        {
            post.State = post.IsOwn ? Oneself : post.IsHeld ? MyTeam : Solicit;
            post.isLight = sought == 0 ? post.IsOwn : sought == post.positionID;
            post.Type = (post.position - centreRank) switch
            {
                < 0 => GuildRelationType.BOSS, 0 => GuildRelationType.MINE, _ => GuildRelationType.SUBORDINATE,
            };
        }
        SubordinateList = [.. Of(GuildRelationType.SUBORDINATE).OrderBy(post => post.position).ThenBy(post => post.positionID)];
        if (Of(GuildRelationType.MINE).LastOrDefault() is { } centre) (mine, isFirst) = (centre, centre.State == Oneself);
        if (Of(GuildRelationType.BOSS).LastOrDefault() is { } boss) (Boss, isOneselyIsBoss) = (boss, boss.State == Oneself);
        Judge();

        IEnumerable<GuildRelation> Of(GuildRelationType type) => posts.Where(post => post.Type == type);
    }

    // The player can fill only the posts below the player's own. Any other vacancy can only be taken.
    private void Judge()
    {
        if (isFirst)
        {
            if (Boss?.State == Solicit) Boss.State = OtherSolicit;
            return;
        }
        foreach (var post in SubordinateList.Append(mine).Append(Boss).OfType<GuildRelation>().Where(post => post.State != Oneself))
            post.State = post.State is MyTeam or OtherTeam ? OtherTeam : OtherSolicit;
        if (isOneselyIsBoss && mine?.State == OtherSolicit) mine.State = Solicit;
    }
}

/// <summary>Marks the ranks between the post that was asked for and its boss: that branch has no posts of these ranks.</summary>
public class ImmediateBossInfo
{
    private const int LowestRank = 5;

    /// <summary>True for a rank that can be looked up.</summary>
    public Dictionary<int, bool> info = Enumerable.Range(1, LowestRank).ToDictionary(rank => rank, _ => true);

    public static GuildRelation? GetLight(GuildRelate relate) => relate switch
    {
        { Boss: { isLight: true } boss } => boss,
        { mine: { isLight: true } centre } => centre,
        _ => relate.SubordinateList.Find(post => post.isLight),
    };

    public void Resolve(GuildRelate relate)
    {
        foreach (var rank in info.Keys) info[rank] = true;
        if (GetLight(relate) is not { } sought) return;
        var boss = sought.Type == GuildRelationType.SUBORDINATE ? relate.mine : sought.Type == GuildRelationType.MINE ? relate.Boss : null;
        for (var rank = (boss?.position ?? sought.position) + 1; rank < sought.position; rank++) info[rank] = false;
    }
}
