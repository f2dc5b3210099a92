/*
 * Adds progress and a reward box to the picture of a stage. A tap on the box claims a waiting
 * reward and otherwise shows the contents.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>One stage in the popup of its achievement.</summary>
public class SubAchieveDetail : SubAchieveItem
{
    private const int ZigZag = 40;

    [Bound] public Picture m_ProcessBox = null!;
    [Bound] public Label m_ProcessNum = null!;
    [Bound] public Node m_SubAchieve = null!;
    [Bound] public Slider m_ProcessPic = null!;

    protected override (string Completed, string NotCompleted) Backgrounds => ("CompletedIconBg_001", "NotCompletedBg_001");

    public void SetData(SubAchieveInfo stage, int index)
    {
        // The inherited overload sets m_SubInfo, which OnBoxTips depends on.
        SetData(stage);
        var isReached = stage.Finish != RewardState.NotClaim;
        var target = this.GetNumberText(stage.Target);
        SetSubPosition(index);
        m_ProcessNum.Text = isReached ? target : $"{this.GetNumberText(stage.Progress)}/{target}";
        // A stage that is reached shows a full bar whatever its counter says. Math.Max guards the
        // division, since Target is 0 for a stage without parameters.
        m_ProcessPic.Value = isReached ? 1 : (float)stage.Progress / Math.Max(stage.Target, 1);
        m_ProcessBox.Name = AchieveMainView.BoxOf(stage.Finish);
    }

    /// <summary>
    /// Stages alternate between two heights: indexes 0 and 2 stand at 0, indexes 1 and 3 at 40.
    /// </summary>
    private void SetSubPosition(int index) => m_SubAchieve.Position = new Vector3(0, index % 2 * ZigZag, 0);

    [Op]
    public void OnBoxTips()
    {
        if (m_SubInfo?.Finish == RewardState.CanClaim)
            DispatchMethod.dispatchEvent(EconomyEvents.CS_GIVE_ACHIEVEMENT_REWARD, m_SubInfo.SubAchieveDB.id);
        else if (m_SubInfo != null) AchieveBoxTips.Open(m_SubInfo.SubReward, m_ProcessBox);
    }
}
