namespace Lantern.Game.Config;

/// <summary>The columns in which the rows of equipment, stars and fates keep each attribute type.</summary>
internal static class AttrColumns
{
    private static readonly (AttrType Type, string Column)[] Columns =
    [
        (AttrType.ROLE_AT, "at"), (AttrType.ROLE_MAX_HP, "maxHp"), (AttrType.ROLE_MAX_HP, "hp"), (AttrType.ROLE_DF, "df"),
        (AttrType.ROLE_PE, "defDecrease"), (AttrType.ROLE_PARRY, "parry"), (AttrType.ROLE_PARRY_DF, "parryDef"),
        (AttrType.ROLE_PARRYPOWER, "parryPower"), (AttrType.ROLE_CRI, "cri"), (AttrType.ROLE_CRI_DF, "criDf"),
        (AttrType.ROLE_ADD_CRI, "criAdd"), (AttrType.ROLE_ADD_AT, "damageAdd"), (AttrType.ROLE_ADD_DF, "defAdd"),
    ];

    // How far blows throw a unit in a relayed fight. Lists of bonuses leave these out.
    private static readonly (AttrType Type, string Column)[] Throws =
    [
        (AttrType.ROLE_ATT_HEAL, "attackHealRate"), (AttrType.ROLE_BREAK_DAMAGE, "breakDamageRate"),
        (AttrType.ROLE_RETURN_DAMAGE, "returnDamageRate"), (AttrType.ROLE_DF_DAMAGE, "defenceDamageRate"),
    ];

    /// <summary>The row's value of an attribute type; 0 when it has no column for it.</summary>
    public static float Value(object row, AttrType type) =>
        Columns.Concat(Throws).Where(entry => entry.Type == type).Sum(entry => Convert.ToSingle(RowColumns.Get(row, entry.Column)));

    /// <summary>The attributes that are above 0, the given ones first.</summary>
    public static Dictionary<AttrType, float> AboveZero(object row, params AttrType[] first) =>
        first.Union(Columns.Select(entry => entry.Type)).Where(type => Value(row, type) > 0)
            .ToDictionary(type => type, type => Value(row, type));
}
