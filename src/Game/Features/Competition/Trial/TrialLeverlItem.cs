namespace Lantern.Game.Features.Competition;

/// <summary>One floor in the tower's list.</summary>
public class TrialLeverlItem : PoolItemBase
{
    [Bound] public Label m_LevelName = null!, m_LevelIntegral = null!, m_Condition = null!;
    [Bound] public Picture m_LevelImage = null!;
    [Bound] public Node m_SweepBtn = null!, m_LockType = null!, redPointIntegral = null!, redPointSweep = null!;

    public TrialLevelInfo? curTrial;

    public override void SetInit(object obj)
    {
        var level = (TrialLevelInfo)obj;
        if (level != curTrial && !TrialManager.Instance.ContainLevelID(level.levelID, out var chapterID))
            DispatchMethod.dispatchEvent(CompetitionEvents.CS_DIVINE_TRIAL_INFO, chapterID);
        (curTrial, Node.Name) = (level, $"floor{level.trialLevelDB.AreaID}");
        UpdateItemUI(level);
        RefreshRedPoint(level);
    }

    [Op] public void OnOpen() => UIManager.Instance.OpenPanel(UIConfig.TrialDetailsPanel, curTrial);

    [Op] public void OnSweep() => UIManager.Instance.OpenPanel(SweepPanel.Template, curTrial);

    private void UpdateItemUI(TrialLevelInfo level)
    {
        var state = level.TrialType;
        (m_LevelImage.Name, m_LevelImage.Gray) = (level.trialIcon + "Item", state == TrialLevelState.Lock);
        (m_LevelName.Text, m_Condition.Text) = ($"{level.trialLevelDB.AreaID} · {level.trialName}", level.trialCondition);
        m_LevelIntegral.Text = this.GetText(SweepPanel.BestScoreText, 0, $"{level.highestIntegral}");
        (m_LockType.Shown, m_SweepBtn.Shown) = (state == TrialLevelState.Lock, state == TrialLevelState.Pass);
    }

    private void RefreshRedPoint(TrialLevelInfo level)
    {
        redPointIntegral.Shown = TrialManager.TrialIntegralReceivedForTrialInfo(level);
        redPointSweep.Shown = TrialManager.TrialCanSweepForTrialInfo(level);
    }
}
