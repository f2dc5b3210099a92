namespace Lantern.Game.BattleUi;

/// <summary>The kind of a number. The names are also those of its pictures.</summary>
public enum PlayTipsDamageType { none, phyDamage, firDamage, iceDamage, ligDamage, darDamage, chaosDamage, pureDamage, recover }

/// <summary>What was special about a hit.</summary>
public enum PlayTipsType { none, parry, Cri, miss = 4, Dizziness, God, Break }

/// <summary>One hit or heal. The two kinds are values of <see cref="PlayTipsDamageType"/> and <see cref="PlayTipsType"/>.</summary>
public record PlayTipsInfo(bool isUniqueSkill, int damageType, int value, int specialType, Role? targe)
{
    /// <summary>The unit that took it is on the player's side.</summary>
    public bool isPlayer { get; } = targe?.mRoleVo?.team == RoleProbe.Instance.team1Code;
}
