namespace Lantern.Game.BattleUi;

/// <summary>The kind of a number. The names are also those of its pictures.</summary>
public enum PlayTipsDamageType { none, phyDamage, firDamage, iceDamage, ligDamage, darDamage, chaosDamage, pureDamage, recover }

/// <summary>What was special about a hit.</summary>
public enum PlayTipsType { none, parry, Cri, miss = 4, Dizziness, God, Break }

/// <summary>One hit or heal. The two kinds are values of <see cref="PlayTipsDamageType"/> and <see cref="PlayTipsType"/>.</summary>
public record PlayTipsInfo(bool isUniqueSkill, int damageType, int value, int specialType, Role? targe)
{
    private const float BarSeconds = 2, SlightShare = 0.04f;

    private readonly float _began = Now.Game;

    /// <summary>The unit that took it is on the player's side.</summary>
    public bool isPlayer { get; } = targe?.mRoleVo?.team == RoleProbe.Instance.team1Code;

    /// <summary>More may be added during the bar in which an army answers a command.</summary>
    public bool CanGrow => Now.Game < _began + BarSeconds;

    /// <summary>It hardly changes the life of a unit on the player's side.</summary>
    public bool IsSlight => isPlayer && value > 0 && value < SlightShare * targe!.Life().Whole;

    private bool IsHeal => damageType == (int)PlayTipsDamageType.recover;

    /// <summary>A hit or heal of the same unit; a miss is like other misses only.</summary>
    public bool IsLike(PlayTipsInfo other) => (targe, IsHeal, value == 0) == (other.targe, other.IsHeal, other.value == 0);

    /// <summary>The sum with a later one, in the colour of the greater and with the word of the more special.</summary>
    public PlayTipsInfo With(PlayTipsInfo later)
    {
        var word = Math.Max(specialType, later.specialType);
        return this with
        {
            value = value + later.value,
            damageType = later.value > value ? later.damageType : damageType,
            specialType = word == (int)PlayTipsType.parry && specialType != later.specialType ? 0 : word,
        };
    }
}
