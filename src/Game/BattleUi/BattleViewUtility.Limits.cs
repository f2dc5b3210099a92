namespace Lantern.Game.BattleUi;

// The limits of the attributes in battle; a named constant that is not empty replaces the default.
public static partial class BattleViewUtility
{
    private static readonly Dictionary<string, float> Limits = [];

    public static float PhyMax => Limit("ROLE_PHY_RESMAX", 0.75f);
    public static float FireMax => Limit("ROLE_FIRE_RESMAX", 0.75f);
    public static float IceMax => Limit("ROLE_ICE_RESMAX", 0.75f);
    public static float LightMax => Limit("ROLE_LIGHT_RESMAX", 0.75f);
    public static float DarkeMax => Limit("ROLE_DARK_RESMAX", 0.75f);
    public static float DogeMax => Limit("ROLE_DODGE_MAX", 0.75f);
    public static float ParryMax => Limit("ROLE_PARRY_MAX", 0.75f);
    public static float ParryPowerMax => Limit("ROLE_PARRYPOWER_MAX", 1);
    public static float CriMax => Limit("ROLE_CRI_MAX", 0.75f);
    public static float DefAddMax => Limit("ROLE_DEFADD_MAX", 0.75f);
    public static float DamageAddMin => Limit("ROLE_DAMAGEADD_MIN", -1);
    public static float ContTimeMax => Limit("ROLE_CONTIME_MAX", 1.5f);
    public static float ContRecMax => Limit("ROLE_CONREC_MAX", 0.75f);

    private static float Limit(string constant, float byDefault)
    {
        if (Limits.TryGetValue(constant, out var limit)) return limit;
        var row = ConfigManager.Instance.GetConfigureNodeByName(constant);
        return Limits[constant] = row is { parameter: not "" } ? row.AsFloat : byDefault;
    }
}
