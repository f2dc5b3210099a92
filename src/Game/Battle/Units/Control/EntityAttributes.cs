namespace Lantern.Game.Battle.Units;

/// <summary>Makes the attribute row of a player, hero or soldier from its entity's properties.</summary>
internal static class EntityAttributes
{
    public static FoeAttribueDBNode Read(Entity entity)
    {
        var master = entity is SoldierEntity ? MasterRow() : null;
        var row = new FoeAttribueDBNode
        {
            attSp = Of("ROLE_ATTSP", master?.AttSp),
            ResTime = Of("SOLDIER_RES_TIME", master?.ResTime),
            DefAttr = (master ?? entity.mRole?.mRoleVo?.Attributes)?.DefAttr ?? 0,
            ExtraTurnMinTime = (int)Of("ROLE_EXTRATIME_MIN"),
            ExtraTurnMaxTime = (int)Of("ROLE_EXTRATIME_MAX"),
            DoubleRate = Of("ROLE_DOUBLE_CHANCE"),
        };
        row.Read(entity.GetFloat,
            master == null ? null : column => Convert.ToSingle(typeof(RoleAttributesDBNode).GetProperty(column)!.GetValue(master)));
        if (row.Level == 0) row.Level = master?.level ?? 0;
        return row;

        float Of(string property, float? inherited = null) => entity.GetFloat(property) is not 0 and var own ? own : inherited ?? 0;
    }

    /// <summary>The row of the player's own actor, or of the double that fights for it.</summary>
    private static RoleAttributesDBNode? MasterRow() =>
        RoleManager.Instance.GetRole()?.mRoleVo?.Attributes ?? SceneManager.curScene?.mGetMyPlayer()?.mRoleVo?.Attributes;
}
