namespace Lantern.Rules;

/// <summary>Which elements a blow has, and which defences it meets; the text has a 1 or 0 for each place.</summary>
public readonly struct DamageTypes
{
    // Places 0 to 4 are the elements: physical, fire, ice, lightning, dark.
    private const int Elements = 5, Armour = 5, Reduction = 6, BaseSelector = 7;
    private const int BaseIsMaxLife = 1, BaseIsDefence = 2;

    private static readonly int[] Usual = [1, 1, 1, 1, 1, 1, 1];

    private readonly int[] _types;

    /// <summary>A text that is too short or ill-formed counts as the default: everything on, base = attack.</summary>
    public DamageTypes(string? text)
    {
        var entries = (text ?? "").Split(',');
        _types = Usual;
        if (entries.Length < Usual.Length) return;
        var types = new int[entries.Length];
        for (var i = 0; i < types.Length; i++)
            if (entries[i].Length > 0 && !int.TryParse(entries[i], out types[i])) return;
        _types = types;
    }

    public bool MeetsArmour => _types[Armour] != 0;
    public bool MeetsProtection => _types[Reduction] != 0;
    public bool CountsMaxLife => _types.ElementAtOrDefault(BaseSelector) == BaseIsMaxLife;
    public bool CountsDefence => _types.ElementAtOrDefault(BaseSelector) == BaseIsDefence;

    /// <summary>The last element that is on, which colours the blow; below 0: none.</summary>
    public int Element => Array.FindLastIndex(_types, Elements - 1, type => type != 0);

    internal float ElementFactor(Traits attacker, Traits target)
    {
        var limits = target.Limits;
        ReadOnlySpan<(float Bonus, float Resistance, float Cap)> elements =
        [
            (attacker.phyDam, target.PhyRes, limits.phyMax),
            (attacker.firDam, target.FirRes, limits.fireMax),
            (attacker.iceDam, target.IceRes, limits.iceMax),
            (attacker.ligDam, target.LigRes, limits.lightMax),
            (attacker.darDam, target.DarRes, limits.darkeMax),
        ];
        var factor = 1f;
        for (var i = 0; i < Elements; i++)
        {
            var (bonus, resistance, cap) = elements[i];
            if (_types[i] != 0) factor *= Math.Max(0, 1 + bonus) * Math.Max(0, 1 - Math.Min(resistance, cap));
        }
        return factor;
    }
}
