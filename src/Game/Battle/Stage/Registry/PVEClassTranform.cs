namespace Lantern.Game.Battle.Stage;

/// <summary>Copies what a level unit's controller knows into the value object of its actor.</summary>
public static class PVEClassTranform
{
    public static void FoeControlTranformToRoleVo(FoeControl foeControl, RoleVo roleVo)
    {
        if (foeControl.pveRoleType == PVERoleType.Enemy) roleVo.team = 1;
        if (foeControl.foeData?.attribute_FoeData is not { foeAttribute: { } row } life) return;
        (roleVo.maxHp, roleVo.currentHp) = (life.maxLife, row.Hp);
        (roleVo.attack, roleVo.attackDistance, roleVo.criticalValue) = (row.At, (int)row.alertDistance, row.Cri);
        (roleVo.defend, roleVo.defenceDecrease) = (row.Df, row.DefDecrease);
        (roleVo.parryValue, roleVo.parryDefenceValue) = (row.Parry, row.ParryDef);
        (roleVo.damageIncrease, roleVo.damageReduction) = (row.DefAdd, row.DamageAdd);
    }

    public static void GearControlTransformToRoleVo(GearControl gearControl, RoleVo roleVo)
    {
        var place = gearControl.Node.Position;
        (roleVo.pos, roleVo.team) = (PositionToString(place.X, place.Y, place.Z), 1);
    }

    /// <summary>The place on the ground line.</summary>
    public static string PositionToString(float x, float y, float z) => $"{x},{Role.GroundY},{z}";
}
