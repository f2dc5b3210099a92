namespace Lantern.Game.Features.Guild;

/// <summary>The part of the tree that is shown: a post, its boss and its subordinates.</summary>
public class GuildRelate(int centreRank, List<GuildRelation> posts)
{
    public GuildRelation? Boss { get; } = posts.Find(post => post.position < centreRank);
    public GuildRelation? mine { get; } = posts.Find(post => post.position == centreRank);
    public List<GuildRelation> SubordinateList { get; } =
        [.. posts.Where(post => post.position > centreRank).OrderBy(post => post.position).ThenBy(post => post.positionID)];
}
