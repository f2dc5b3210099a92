namespace Lantern.Rules;

/// <summary>The soldiers whom levels bring.</summary>
public static class Newcomers
{
    // The recruiting post has no better soldiers.
    private const int BestRecruit = 4;

    /// <summary>
    /// The id of the soldier whom a land's level brings. If the player has that kind, the newcomer has a higher rank than all of them: the
    /// land's, as far as the recruiting post has such, or at least the next one.
    /// </summary>
    /// <param name="written">The soldier in the level's row.</param>
    /// <param name="kind">Ids and qualities of all soldiers of that kind.</param>
    public static int Pick(int written, int land, IEnumerable<(int Id, int Quality)> kind, Func<int, bool> has)
    {
        var ranks = kind.OrderBy(soldier => soldier.Quality).ToList();
        var best = ranks.FindLastIndex(soldier => has(soldier.Id));
        if (best < 0 || best == ranks.Count - 1) return written;
        var better = ranks[(best + 1)..];
        var offered = better.FindLastIndex(soldier => soldier.Quality <= Math.Min(land, BestRecruit));
        return better[Math.Max(offered, 0)].Id;
    }
}
