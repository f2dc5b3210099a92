namespace Lantern.Game.Features.Economy;

/// <summary>One stage in the row of its achievement; a badge says that its reward waits.</summary>
public class SubAchieveItem : SubAchieveIcon
{
    [Bound] public Node m_RedPoint = null!;

    public override void SetData(SubAchieveInfo stage)
    {
        base.SetData(stage);
        m_RedPoint.Shown = stage.Finish == RewardState.CanClaim;
    }
}
