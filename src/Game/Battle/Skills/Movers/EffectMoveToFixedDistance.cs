namespace Lantern.Game.Battle.Skills;

/// <summary>Carries a part over a way that the template gives.</summary>
public class EffectMoveToFixedDistance : EffectMoveToTarget
{
    public Vector3 mOffeset = new(0, -200, 0);

    protected override void flushEndPos(MySkillBase skill, MySkillPart part) =>
        mMoveValue = mOffeset + part.mCurrentOffset * new Vector3(Facing, -1, -1);
}
