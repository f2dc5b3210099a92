using System.Globalization;

namespace Lantern.Server;

/// <summary>
/// All that the features add to a player's army, gathered by <see cref="Feature.Strengthen"/>. Attributes go by the field names of
/// attribute_kinds.lua. Amounts of life, attack and defence are the player's; every other fighter gains the same share of its own.
/// </summary>
public sealed class Strength
{
    public const string Life = "maxHp", LeastAttack = "AtMin", MostAttack = "AtMax", Defence = "df";

    /// <summary>Stands for both ends of the attack range.</summary>
    public const string Attack = "at";

    // The tables write every percentage as a whole number of millionths.
    private const double Millionth = 1e-6;

    private readonly Dictionary<string, double> _amounts = [], _shares = [];

    /// <summary>
    /// Added to the shown power for gains that life, attack and defence do not show: rates, and steps too small to count.
    /// </summary>
    public int ExtraPower { get; set; }

    /// <summary>The power that the added rates are worth to the player. Every other fighter gains it in proportion to its life.</summary>
    public double RatePower { get; set; }

    /// <summary>Adds points of life, attack or defence; or to a rate such as "cri", where 0.01 is one percent.</summary>
    public void Add(string field, double amount) => Sum(_amounts, field, amount);

    /// <summary>Adds a share of the base of life, attack or defence; 0.01 is one percent. A rate just rises by it.</summary>
    public void AddShare(string field, double share) => Sum(IsAmount(field) ? _shares : _amounts, field, share);

    /// <summary>Adds a share of the base of life, attack and defence alike.</summary>
    public void AddShare(double share)
    {
        foreach (var field in new[] { Life, Attack, Defence }) AddShare(field, share);
    }

    /// <summary>Adds a column such as "maxHp,60|cri,10000": points, and rates in millionths.</summary>
    public void AddColumn(string column, double times = 1)
    {
        foreach (var (field, value) in Pairs(column)) Add(field, times * value * (IsAmount(field) ? 1 : Millionth));
    }

    /// <summary>Adds a column such as "maxHp,10000|cri,10000": shares of the base, and rates, all in millionths.</summary>
    public void AddShareColumn(string column, double times = 1)
    {
        foreach (var (field, value) in Pairs(column)) AddShare(field, times * value * Millionth);
    }

    /// <summary>By what a fighter's base of life, attack or defence is multiplied.</summary>
    /// <param name="playersBase">The player's own base of that attribute.</param>
    public double Factor(string field, double playersBase) =>
        1 + _shares.GetValueOrDefault(field) + _amounts.GetValueOrDefault(field) / playersBase;

    /// <summary>What is added to a rate such as "cri".</summary>
    public double Rate(string field) => _amounts.GetValueOrDefault(field);

    private static bool IsAmount(string field) => field is Life or Attack or LeastAttack or MostAttack or Defence;

    private static void Sum(Dictionary<string, double> sums, string field, double value)
    {
        foreach (var name in field == Attack ? [LeastAttack, MostAttack] : new[] { field })
            sums[name] = sums.GetValueOrDefault(name) + value;
    }

    private static IEnumerable<(string Field, double Value)> Pairs(string column) =>
        column.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split(','))
            .Select(pair => (pair[0], double.Parse(pair[1], CultureInfo.InvariantCulture)));
}
