namespace Lantern.Game.Features.Economy;

/// <summary>The picture of one stage, with the day on which it was reached.</summary>
public class SubAchieveIcon : Component
{
    [Bound] public Picture m_AchieveIcon = null!;
    [Bound] public Label m_FinishTime = null!;
    [Bound] public Picture m_CompleteBG = null!;

    /// <summary>The pictures behind a stage that is reached, and behind one that is not.</summary>
    protected virtual (string Completed, string NotCompleted) Backgrounds => ("CompletedIconBg_002", "NotCompletedBg_002");

    public SubAchieveInfo? m_SubInfo { get; private set; }

    public virtual void SetData(SubAchieveInfo stage)
    {
        m_SubInfo = stage;
        var isReached = stage.Finish != RewardState.NotClaim;
        (m_AchieveIcon.Name, m_AchieveIcon.Gray) = (stage.SubAchieveDB.icon, !isReached);
        m_CompleteBG.Name = isReached ? Backgrounds.Completed : Backgrounds.NotCompleted;
        m_FinishTime.Text = stage.FinishTime ?? "";
    }
}
