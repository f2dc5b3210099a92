namespace Lantern.Game.Battle.Skills;

public partial class RoleDamege
{
    // The positions of a damage type text; 0 to 4 are the elements: physical, fire, ice, lightning, dark.
    private const int Elements = 5, Armour = 5, Reduction = 6, BaseSelector = 7;
    private const int BaseIsMaxLife = 1, BaseIsDefence = 2;

    private static readonly int[] DefaultTypes = [1, 1, 1, 1, 1, 1, 1];

    private readonly float parryMax = Cap("ROLE_PARRY_MAX"), dogeMax = Cap("ROLE_DODGE_MAX"), criMax = Cap("ROLE_CRI_MAX");
    private readonly float parryPowerMax = Cap("ROLE_PARRYPOWER_MAX", 1);
    private readonly float phyMax = Cap("ROLE_PHY_RESMAX"), fireMax = Cap("ROLE_FIRE_RESMAX"), iceMax = Cap("ROLE_ICE_RESMAX");
    private readonly float lightMax = Cap("ROLE_LIGHT_RESMAX"), darkeMax = Cap("ROLE_DARK_RESMAX");

    /// <summary>Whether the last shield step absorbed anything.</summary>
    public bool HasShield { get; private set; }

    private static float Cap(string name, float usual = 0.75f) =>
        float.TryParse(ConfigManager.Instance.GetConfigureNodeByName(name)?.parameter, out var cap) ? cap : usual;

    /// <summary>The formula. Its draws come in the order dodge, attack, parry, critical hit.</summary>
    public DamageResult _PVEBaseDamageCompute(FoeControl own, FoeControl enemy, float attackDamage, bool isAbnormalDamageBool,
        string? attackDamageType, MySkillBase? skill)
    {
        var result = new DamageResult(PlayTipsDamageType.none, PlayTipsType.none, 0, own, enemy);
        if (own.Row() is not { } attacker || enemy.Row() is not { } target) return result;
        var canBeHurt = !enemy.IsCannotBeAttack;
        var canReact = canBeHurt && !isAbnormalDamageBool;
        if (canReact && Happens(target.Dodge, dogeMax))
        {
            Dodge(enemy, skill);
            return result with { specialType = PlayTipsType.miss };
        }

        var (attack, defence) = (attacker.At, target.Df);
        own.DamageBuffer(skill, ref defence, enemy, EffectData.BackType.attackerBefore, result);
        enemy.DamageBuffer(skill, ref defence, own, EffectData.BackType.attackederBefore, result);

        var types = Types(attackDamageType);
        var damage = (1 + attacker.DamageAdd) * attackDamage * types.ElementAtOrDefault(BaseSelector) switch
        {
            BaseIsMaxLife => own.foeData!.attribute_FoeData.maxLife,
            BaseIsDefence => attacker.Df,
            _ => attack * (1 + attacker.AtkAdd),
        };
        if (types[Armour] != 0) damage *= ArmourFactor(Math.Max(0, defence - attacker.Piercing), DefenceConstant(enemy, target));
        if (types[Reduction] != 0) damage *= Math.Max(0, 1 - target.DefAdd);
        damage *= canBeHurt ? ElementFactor(types, attacker, target) : 0;

        if (canReact && Happens(target.Parry, parryMax))
        {
            damage *= 1 - Math.Min(target.ParryPower, parryPowerMax);
            result.specialType = PlayTipsType.parry;
        }
        if (canBeHurt && Happens(attacker.Cri, criMax))
        {
            damage *= 1 + attacker.CriAdd;
            result.specialType = PlayTipsType.Cri;
        }
        if (damage < 0)
        {
            MyDebug.LogError($"攻击变加血了，严重了 own={own.role?.mEntity?.getType()} enemy={enemy.role?.mEntity?.getType()}");
            damage = 0;
        }

        result = result with { damageType = DamageType(types), damageValue = damage, rawDamageValue = damage };
        own.DamageBuffer(skill, ref damage, enemy, EffectData.BackType.attackering, result);
        enemy.DamageBuffer(skill, ref damage, own, EffectData.BackType.attackedering, result);
        return result with { rawDamageValue = damage, damageValue = getShieldDamage(enemy, damage, own) };
    }

    private static bool Happens(float chance, float cap) => Chance.Float() < Math.Min(chance, cap);

    /// <summary>Who dodges a hit also escapes the buffs that its cast has just brought.</summary>
    private static void Dodge(FoeControl enemy, MySkillBase? skill)
    {
        Combat.ShowNumber(enemy.role, 0, PlayTipsDamageType.none, PlayTipsType.miss);
        if (skill?.mRole is not { } caster) return;
        skill.playSkillID = caster.playSkillID;
        foreach (var buff in enemy.foeData!.bufferList.FindAll(buff => buff.ownerSkill?.mRole == caster))
            enemy.RemoveBufferByPlaySkillID(buff.bufferID, skill.playSkillID);
    }

    /// <summary>A text that is too short or ill-formed counts as the default: everything on, base = attack.</summary>
    private static int[] Types(string? text)
    {
        var entries = (text ?? "").Split(',');
        if (entries.Length < DefaultTypes.Length) return DefaultTypes;
        var types = new int[entries.Length];
        for (var i = 0; i < types.Length; i++)
            if (entries[i].Length > 0 && !int.TryParse(entries[i], out types[i])) return DefaultTypes;
        return types;
    }

    private static float ArmourFactor(float defence, float constant) =>
        constant + defence == 0 ? 1 : Math.Max(0, 1 - defence / (constant + defence));

    private static float DefenceConstant(FoeControl unit, FoeAttribueDBNode row)
    {
        if (unit.role?.mEntity is null or MonsterEntity) return row.DefAttr;
        if (unit.role.Vo.Attributes is { } attributes) return attributes.DefAttr;
        MyDebug.LogError("我方战斗实体，没有属性");
        return 0;
    }

    private float ElementFactor(int[] types, FoeAttribueDBNode attacker, FoeAttribueDBNode target)
    {
        ReadOnlySpan<(float Bonus, float Resistance, float Cap)> elements =
        [
            (attacker.PhyDam, target.PhyRes, phyMax),
            (attacker.FirDam, target.FirRes, fireMax),
            (attacker.IceDam, target.IceRes, iceMax),
            (attacker.LigDam, target.LigRes, lightMax),
            (attacker.DarDam, target.DarRes, darkeMax),
        ];
        var factor = 1f;
        for (var i = 0; i < Elements; i++)
        {
            var (bonus, resistance, cap) = elements[i];
            if (types[i] != 0) factor *= Math.Max(0, 1 + bonus) * Math.Max(0, 1 - Math.Min(resistance, cap));
        }
        return factor;
    }

    /// <summary>The last element that is on colours the number.</summary>
    private static PlayTipsDamageType DamageType(int[] types)
    {
        var element = Array.FindLastIndex(types, Elements - 1, type => type != 0);
        if (element >= 0) return PlayTipsDamageType.phyDamage + element;
        if (types[Reduction] == 0) return PlayTipsDamageType.pureDamage;
        return types[Armour] != 0 ? PlayTipsDamageType.none : PlayTipsDamageType.chaosDamage;
    }

    /// <summary>Answers what is left of the damage after the shield buffs, the soonest to end first, and the unit's own shield.</summary>
    public float getShieldDamage(FoeControl? enemy, float damage, FoeControl? own)
    {
        if (enemy?.foeData is not { } data || enemy.Row() is not { } row) return 0;
        var left = damage;
        foreach (var buff in data.bufferList.Where(buff => buff.Kind == BufferEnum.BufferType.Shield).OrderBy(buff => buff.buffEndTime)
            .ToList())
        {
            var absorbed = Math.Min(left, buff.shield);
            buff.shield -= absorbed;
            left -= absorbed;
            if (buff.shield > 0) break;
            data.removeBufferInBufferList(buff, own);
        }
        var fromAttribute = Math.Clamp(row.Shields, 0, Math.Max(0, left));
        row.Shields -= fromAttribute;
        left -= fromAttribute;
        HasShield = left < damage;
        return left;
    }
}
