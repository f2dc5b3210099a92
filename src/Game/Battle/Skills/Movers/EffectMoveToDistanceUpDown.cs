namespace Lantern.Game.Battle.Skills;

/// <summary>Sweeps a part upright over the skill's effective distance: up for a caster that looks right, else down.</summary>
public class EffectMoveToDistanceUpDown : EffectMoveToDistance
{
    public override Vector3 mMoveValue
    {
        set
        {
            _moveValue = value;
            setMoveValueOffset(FacesRight);
            _moveValue *= Vector3.UnitY;
        }
    }

    protected override float DownRate => 2;

    protected override void flushEndPos(MySkillBase skill, MySkillPart part) =>
        mMoveValue = Vector3.UnitY * skill.getEffectDistance() * Facing;

    protected override Vector3 StraightStep(float share) => share * _moveValue;

    protected override void flushMove(MySkillPart part) => Advance(part);
}
