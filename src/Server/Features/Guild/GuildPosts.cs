namespace Lantern.Server;

/// <summary>The tree of posts, the same in every guild. A post's id is its boss's with one more digit: 1, 12, 121 and so on.</summary>
public static class GuildPosts
{
    public const int Master = 1, LowestRank = 5;

    private static readonly int[] SubordinatesByRank = [3, 2, 2, 4, 0];

    // One deputy has an aide of his own, two ranks below him.
    private const int DeputyWithAide = 12, Aide = 9;

    /// <summary>By rank, then from left to right in the tree.</summary>
    public static IReadOnlyList<int> All { get; } = [.. Branch(Master).OrderBy(RankOf).ThenBy(post => $"{post}", StringComparer.Ordinal)];

    public static bool Exists(int post) => All.Contains(post);

    public static int RankOf(int post) => post < 10 ? 1 : RankOf(BossOf(post)) + (post % 10 == Aide ? 2 : 1);

    /// <summary>0 for the master.</summary>
    public static int BossOf(int post) => post / 10;

    public static IEnumerable<int> Below(int post)
    {
        var below = Enumerable.Range(10 * post + 1, SubordinatesByRank[RankOf(post) - 1]);
        return post == DeputyWithAide ? below.Append(10 * post + Aide) : below;
    }

    /// <summary>A post and all under it.</summary>
    public static IEnumerable<int> Branch(int post) => Below(post).SelectMany(Branch).Prepend(post);

    public static IEnumerable<int> OfRank(int rank) => All.Where(post => RankOf(post) == rank);
}
