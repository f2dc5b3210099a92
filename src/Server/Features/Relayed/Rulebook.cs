using System.Globalization;

namespace Lantern.Server;

/// <summary>Reads what the rules of blows and buffs need from the tables, each row once.</summary>
internal sealed class Rulebook(DesignTables tables)
{
    private readonly Dictionary<(Type, int), object> _rows = [];

    public Limits Limits { get; } = new(name =>
        tables.Rows("configure").FirstOrDefault(row => row.Text("name") == name)?.Text("parameter"));

    public BuffRow Buff(int id) => Read<BuffRow>("buffs", id);

    public IEnumerable<EffectRow> EffectsOf(BuffRow buff) =>
        buff.Effect.Split('|').Select(id => Read<EffectRow>("effects", int.Parse(id, CultureInfo.InvariantCulture)));

    /// <summary>Whether a buff stands in a list "id|weight,…".</summary>
    public static bool Gives(string buffs, int buff) => buffs.Split(',').Any(entry => entry.Split('|')[0] == $"{buff}");

    /// <summary>The buffs of a list "id|weight,…" that one cast gives. A weight up to 1 is a chance; the others share one draw.</summary>
    public static IEnumerable<int> Draw(string buffs, Random chance)
    {
        var entries = buffs.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split('|'))
            .Select(entry => (Id: int.Parse(entry[0], CultureInfo.InvariantCulture),
                Weight: double.Parse(entry[1], CultureInfo.InvariantCulture)))
            .ToList();
        var roll = chance.NextDouble() * entries.Sum(entry => entry.Weight > 1 ? entry.Weight : 0);
        foreach (var (id, weight) in entries)
        {
            if (weight <= 1 ? chance.NextDouble() < weight : roll >= 0 && roll < weight) yield return id;
            if (weight > 1) roll -= weight;
        }
    }

    private T Read<T>(string table, int id) where T : new()
    {
        if (_rows.GetValueOrDefault((typeof(T), id)) is T known) return known;
        var (row, columns) = (new T(), tables.Row(table, id) ?? throw new InvalidOperationException($"The table {table} has no row {id}."));
        foreach (var property in typeof(T).GetProperties().Where(property => property.CanWrite))
        {
            // A property is named like its column, but may begin with a small letter.
            var column = columns.Has(property.Name) ? property.Name : char.ToUpperInvariant(property.Name[0]) + property.Name[1..];
            if (columns.Has(column))
                property.SetValue(row, property.PropertyType == typeof(int) ? columns.Int(column) : columns.Text(column));
        }
        _rows[(typeof(T), id)] = row;
        return row;
    }
}
