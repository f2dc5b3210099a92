namespace Lantern.Game.Features.Economy;

/// <summary>One stage in the popup of its achievement.</summary>
public class SubAchieveDetail : Component
{
    private const int ZigZag = 40;

    [Bound] public Picture m_AchieveIcon = null!, m_ProcessBox = null!;
    [Bound] public Label m_FinishTime = null!, m_ProcessNum = null!;
    [Bound] public Node m_SubAchieve = null!, m_CompleteBG = null!, m_RedPoint = null!;
    [Bound] public Slider m_ProcessPic = null!;

    private SubAchieveInfo? _stage;

    public void SetData(SubAchieveInfo stage, int index)
    {
        _stage = stage;
        var isReached = stage.Finish != RewardState.NotClaim;
        var target = this.GetNumberText(stage.Target);
        m_SubAchieve.Position = new Vector3(0, index % 2 * ZigZag, 0);
        (m_AchieveIcon.Name, m_AchieveIcon.Gray, m_CompleteBG.Shown) = (stage.SubAchieveDB.icon, !isReached, isReached);
        (m_FinishTime.Text, m_ProcessNum.Text) =
            (stage.FinishTime ?? "", isReached ? target : $"{this.GetNumberText(stage.Progress)}/{target}");
        m_ProcessPic.Value = isReached ? 1 : (float)stage.Progress / Math.Max(stage.Target, 1);
        (m_ProcessBox.Name, m_RedPoint.Shown) = (AchieveMainView.BoxOf(stage.Finish), stage.Finish == RewardState.CanClaim);
    }

    [Op]
    public void OnBoxTips()
    {
        if (_stage?.Finish == RewardState.CanClaim)
            DispatchMethod.dispatchEvent(EconomyEvents.CS_GIVE_ACHIEVEMENT_REWARD, _stage.SubAchieveDB.id);
        else if (_stage != null) AchieveBoxTips.Open(_stage.SubReward, m_ProcessBox);
    }
}
