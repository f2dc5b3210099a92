/*
 * Supplies the bounds that clamp a fight's numbers, each under the name of a constant with a usual
 * value beside it. Of looks a constant up on its first read and keeps the result in _known, so a
 * later change of the constant does not reach this instance.
 */
using System.Globalization;

namespace Lantern.Rules;

/// <summary>The limits of a fight's numbers. A named constant that is not empty replaces the usual one.</summary>
public sealed class Limits(Func<string, string?> constant)
{
    private readonly Dictionary<string, float> _known = [];

    public float phyMax => Of("ROLE_PHY_RESMAX", 0.75f);
    public float fireMax => Of("ROLE_FIRE_RESMAX", 0.75f);
    public float iceMax => Of("ROLE_ICE_RESMAX", 0.75f);
    public float lightMax => Of("ROLE_LIGHT_RESMAX", 0.75f);
    public float darkeMax => Of("ROLE_DARK_RESMAX", 0.75f);
    public float dogeMax => Of("ROLE_DODGE_MAX", 0.75f);
    public float parryMax => Of("ROLE_PARRY_MAX", 0.75f);
    public float parryPowerMax => Of("ROLE_PARRYPOWER_MAX", 1);
    public float criMax => Of("ROLE_CRI_MAX", 0.75f);
    public float DefAddMax => Of("ROLE_DEFADD_MAX", 0.75f);
    public float DamageAddMin => Of("ROLE_DAMAGEADD_MIN", -1);
    public float ContTimeMax => Of("ROLE_CONTIME_MAX", 1.5f);
    public float ContRecMax => Of("ROLE_CONREC_MAX", 0.75f);

    private float Of(string name, float usual)
    {
        if (_known.TryGetValue(name, out var limit)) return limit;
        // Null or empty text gives the usual value; other text must parse as a number, or the
        // exception leaves nothing stored.
        return _known[name] = constant(name) is { Length: > 0 } text ? float.Parse(text, CultureInfo.InvariantCulture) : usual;
    }
}
