namespace Lantern.Game.Features.Economy;

/// <summary>The picture of one stage, with the day on which it was reached.</summary>
public class SubAchieveIcon : Component
{
    [Bound] public Picture m_AchieveIcon = null!;
    [Bound] public Label m_FinishTime = null!;
    [Bound] public Node m_CompleteBG = null!;

    public SubAchieveInfo? Stage { get; private set; }

    public virtual void SetData(SubAchieveInfo stage)
    {
        Stage = stage;
        var isReached = stage.Finish != RewardState.NotClaim;
        (m_AchieveIcon.Name, m_AchieveIcon.Gray, m_CompleteBG.Shown) = (stage.SubAchieveDB.icon, !isReached, isReached);
        m_FinishTime.Text = stage.FinishTime ?? "";
    }
}
