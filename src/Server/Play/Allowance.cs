namespace Lantern.Server;

/// <summary>Limits how often each may do something: <paramref name="most"/> times at once, then once more every so many seconds.</summary>
internal sealed class Allowance<T>(Realm realm, int most, double secondsForOne) where T : notnull
{
    private const int FewestToTidy = 1000;

    private readonly Dictionary<T, (double Left, double At)> _taken = [];
    private int _tidyAt = FewestToTidy;

    public bool TryTake(T who)
    {
        var (left, now) = (LeftFor(who), realm.Moment);
        if (left < 1) return false;
        if (_taken.Count >= _tidyAt) Tidy();
        _taken[who] = (left - 1, now);
        return true;
    }

    /// <summary>Takes back one <see cref="TryTake"/>: it does not count.</summary>
    public void GiveBack(T who) => _taken[who] = (Math.Min(LeftFor(who) + 1, most), realm.Moment);

    private double LeftFor(T who) => _taken.TryGetValue(who, out var entry)
        ? Math.Min(entry.Left + Math.Max(realm.Moment - entry.At, 0) / secondsForOne, most)
        : most;

    private void Tidy()
    {
        foreach (var who in _taken.Keys.Where(who => LeftFor(who) >= most).ToList()) _taken.Remove(who);
        _tidyAt = Math.Max(2 * _taken.Count, FewestToTidy);
    }
}
