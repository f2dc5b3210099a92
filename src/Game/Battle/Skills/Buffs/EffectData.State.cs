/*
 * Applies and takes back effects that last as long as their buff: control flags, time scales,
 * size, mass and skill run distance. ChangeState serves both directions, and _takingBack tells
 * which one is under way. Scales are multiplied by Factor, which remembers the value in _stored
 * when applying and answers its inverse when taking back, so _stored must not change in between.
 * Run distances live in shared skill rows, so they are recomputed from the original kept in
 * ScaledRuns instead of being divided back.
 */
using static Lantern.Rules.EffectEnum;

namespace Lantern.Game.Battle.Skills;

// The kinds that hold the unit, change its motion or watch its life, until they are taken back.
public partial class EffectData
{
    /// <summary>Skill rows are shared by all units, so each row's original run distance is kept here while effects scale it.</summary>
    private static readonly Dictionary<SkillDBNode, (int Original, List<EffectData> Effects)> ScaledRuns = [];

    protected override void ChangeState(EffectType kind, Vitals vitals)
    {
        var flags = bufferData?.controlBufferData;
        switch (kind)
        {
            // Applying writes false and taking back writes true. The isCannotBeAttack flag below
            // has the opposite sense, hence its negation.
            case EffectType.CannotMove: flags?.isCanMove = _takingBack; break;
            case EffectType.CannotCommonAttack or EffectType.Frozen: flags?.isCanNomormalAttack = _takingBack; break;
            case EffectType.SkillBreak: flags?.isCanSkillAttack = _takingBack; break;
            case EffectType.InvalidAttack: flags?.isCannotBeAttack = !_takingBack; break;
            case EffectType.ChangeSkillRunDistance when Text(0).Length > 0:
                // Taken out first in both directions, so applying the effect twice does not scale
                // the rows twice.
                RestoreRunDistances();
                if (!_takingBack) ScaleRunDistances();
                break;
            default:
                base.ChangeState(kind, vitals);
                if (control?.role is { } role && Text(0).Length > 0) ChangeMotion(kind, role);
                break;
        }
    }

    private void ChangeMotion(EffectType kind, Role role)
    {
        switch (kind)
        {
            case EffectType.ChangeMoveSpeed:
                // Called once and reused, so the hero and its leader get the same factor and
                // ShowPercent finds _stored already set. A _stored of 0.75 gives a share of -0.25
                // before Sign.
                var speed = Factor(countered: true);
                foreach (var mover in WithLeader(role)) mover.moveTimeScale *= speed;
                ShowPercent(PiaoZiType.SuDu, Sign * (_stored - 1));
                break;
            case EffectType.ChangeMoveBackSpeed:
                var backSpeed = Factor(countered: true);
                foreach (var mover in WithLeader(role)) mover.movebackTimeScale *= backSpeed;
                break;
            // Since factors multiply, effects on the same scale can be taken back in any order.
            case EffectType.ChangeSkillRunSpeed: role.skillRunTimeScale *= Factor(); break;
            case EffectType.ChangeAttackBackSpeed: role.attackBackTimeScale *= Factor(); break;
            case EffectType.ChangeAttackPlaySpeed: role.timeScale *= Factor(); break;
            case EffectType.ChangeMusicPlayTimeScale: role.musicPlayTimeScale *= Factor(); break;
            case EffectType.ChangeDrag: role.drag *= Factor(); break;
            case EffectType.ChangeForce: role.forcebate *= Factor(); break;
            case EffectType.ChangeModelSize:
                // The three scales below must share one factor to stay in step.
                var size = Factor();
                role.scaleByEffects *= size;
                role.modelScale *= size;
                role.Node.Scale *= size;
                // The unit may be growing for the fever, so that tween is scaled too.
                if (role.Node.Get<ScaleTween>() is { } growing) (growing.From, growing.To) = (growing.From * size, growing.To * size);
                break;
            case EffectType.ChangeMass:
                role.mass *= Factor();
                if (role.IsOwnSide) RoleProbe.Instance.updateTeam1Speed();
                break;
        }
    }

    /// <summary>The factor to apply now, or its inverse to take it back. As 0 has no inverse, a tiny factor stands in for it.</summary>
    private float Factor(bool countered = false)
    {
        const float standstill = 1e-4f;
        // A _stored of 0 means no factor was applied, so 1 leaves the scale alone. Otherwise 0.8
        // is undone by 1.25.
        if (_takingBack) return _stored == 0 ? 1 : 1 / _stored;
        var factor = ByLevel();
        // The counter pulls the factor towards 1 and then adds its flat value: a factor of 0.5
        // with a confrontBate of 0.5 and a confrontValue of 0.1 gives 0.1 + (1 - 0.5 * 0.5) =
        // 0.85.
        if (countered && control?.foeData?.getConfrontEffect(effectDBNode!.Id) is { } counter)
            factor = counter.confrontValue + (1 - (1 - factor) * (1 - counter.confrontBate));
        // The countered value is what gets stored, so taking back undoes exactly what was applied.
        return _stored = factor == 0 ? standstill : factor;
    }

    /// <summary>A hero's change of speed also applies to its leader.</summary>
    private static List<Role> WithLeader(Role role) =>
        role.mEntity is HeroEntity && RoleProbe.Instance.mGetLeader(role.Vo.team) is { } leader ? [role, leader] : [role];

    private void ScaleRunDistances()
    {
        // Must be set before the loop, because UpdateRunDistance reads it from the effects listed
        // for a row.
        _stored = Number(0);
        foreach (var row in (control?.foeData?.skillList ?? []).Select(skill => skill.skillDBNode).OfType<SkillDBNode>())
        {
            // TryAdd does nothing for a row already listed, so the original is not overwritten by
            // a scaled distance.
            ScaledRuns.TryAdd(row, (row.skillRunDistance, []));
            ScaledRuns[row].Effects.Add(this);
            UpdateRunDistance(row);
        }
    }

    private void RestoreRunDistances()
    {
        // Loops over a copy, because UpdateRunDistance may remove the entry. An effect that scaled
        // nothing changes nothing here.
        foreach (var (row, scaled) in ScaledRuns.ToList())
            if (scaled.Effects.RemoveAll(effect => effect == this) > 0) UpdateRunDistance(row);
    }

    private static void UpdateRunDistance(SkillDBNode row)
    {
        var (original, effects) = ScaledRuns[row];
        // Starts from the original and cuts to a whole number after each effect: 125 with two
        // effects of 0.5 becomes 62, then 31. With no effects left this writes the original back,
        // and only then may the entry be dropped.
        row.skillRunDistance = effects.Aggregate(original, (distance, effect) => (int)(distance * effect._stored));
        if (effects.Count == 0) ScaledRuns.Remove(row);
    }
}
