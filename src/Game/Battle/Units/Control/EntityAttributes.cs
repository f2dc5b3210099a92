namespace Lantern.Game.Battle.Units;

/// <summary>Makes the attribute row of a player, hero or soldier from its entity's properties.</summary>
internal static class EntityAttributes
{
    public static FoeAttribueDBNode Read(Entity entity)
    {
        var master = entity is SoldierEntity ? MasterRow() : null;

        // What a soldier lacks, it has from its master.
        float Of(string property, float? inherited = null) => entity.GetFloat(property) is not 0 and var own ? own : inherited ?? 0;

        return new FoeAttribueDBNode
        {
            Hp = Of("ROLE_HP"),
            Df = Of("ROLE_DF"),
            AtMin = (int)Of("ROLE_AT_MIN"),
            AtMax = (int)Of("ROLE_AT_MAX"),
            At = -1,
            Level = (int)Of("ROLE_LEVEL", master?.level),
            Shields = (int)Of("ROLE_SHIELDS", master?.Shields),
            HpRegen = (int)Of("ROLE_HP_REC", master?.HpRegen),
            Piercing = (int)Of("ROLE_PIERCING", master?.Piercing),
            PhyDam = Of("ROLE_PHY_DAM", master?.PhyDam),
            FirDam = Of("ROLE_FIRE_DAM", master?.FirDam),
            IceDam = Of("ROLE_ICE_DAM", master?.IceDam),
            LigDam = Of("ROLE_LIGHT_DAM", master?.LigDam),
            DarDam = Of("ROLE_DARK_DAM", master?.DarDam),
            PhyRes = Of("ROLE_PHY_RES", master?.PhyRes),
            FirRes = Of("ROLE_FIRE_RES", master?.FirRes),
            IceRes = Of("ROLE_ICE_RES", master?.IceRes),
            LigRes = Of("ROLE_LIGHT_RES", master?.LigRes),
            DarRes = Of("ROLE_DARK_RES", master?.DarRes),
            DotRes = Of("ROLE_DOT_RES", master?.DotRes),
            Dodge = Of("ROLE_DODGE", master?.Dodge),
            AttSp = Of("ROLE_ATTSP", master?.AttSp),
            ReboundDam = Of("ROLE_DAMREF_EFF", master?.ReboundDam),
            Parry = Of("ROLE_PARRY", master?.parry),
            ParryPower = Of("ROLE_PARRYPOWER", master?.parryPower),
            Cri = Of("ROLE_CRI", master?.cri),
            DamageAdd = Of("ROLE_ADD_AT", master?.damageAdd),
            DefAdd = Of("ROLE_ADD_DF", master?.defAdd),
            CriAdd = Of("ROLE_CRI_STR", master?.criAdd),
            CoolRec = Of("ROLE_CREC", master?.CoolRec),
            ContRec = Of("ROLE_CONREC_DAM", master?.ContRec),
            HealEff = Of("ROLE_THER_DAM", master?.HealEff),
            ResTime = Of("SOLDIER_RES_TIME", master?.ResTime),
            ShieldAdd = Of("ROLE_SHIELDS_INC", master?.ShieldAdd),
            DefAttr = (master ?? entity.mRole?.mRoleVo?.Attributes)?.DefAttr ?? 0,
            ExtraTurnMinTime = (int)Of("ROLE_EXTRATIME_MIN"),
            ExtraTurnMaxTime = (int)Of("ROLE_EXTRATIME_MAX"),
            DoubleRate = Of("ROLE_DOUBLE_CHANCE"),
        };
    }

    /// <summary>The row of the player's own actor, or of the double that fights for it.</summary>
    private static RoleAttributesDBNode? MasterRow() =>
        RoleManager.Instance.GetRole()?.mRoleVo?.Attributes ?? SceneManager.Current?.mGetMyPlayer()?.mRoleVo?.Attributes;
}
