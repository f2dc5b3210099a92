/*
 * Draws the achievements and the honour rank from AchieveVo, and holds no state of its own but the
 * row helper. Opening it sends a request, and CC_ACHIEVEMENT_INFO redraws both parts through
 * UpdateList. A tap on the honour box either claims the next rank's reward or shows what it holds.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>The list of achievements, beside the rank of honour and its box.</summary>
public class AchieveMainView : UIBaseView
{
    private const int RuleText = 11521416;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public Label m_HonorNum = null!, m_RankName = null!;
    [Bound] public Slider m_ProgressBar = null!;
    [Bound] public Picture m_HonorIcon = null!, m_RankIcon = null!;

    private CellRows<AchieveItem, AchieveInfo> _rows = null!;

    public AchieveMainView() => m_UIBaseType = UIBaseType.AchieveMainView;

    private static AchieveVo Store => AchieveVo.Instance;

    /// <summary>The picture of a reward's box: shut, glowing or empty.</summary>
    public static string BoxOf(RewardState state) => $"AchieveBox_00{(int)state + 2}";

    [Op] public void ClosePanel() => UIManager.Instance.ClosePanel(UIConfig.AchieveMainView);
    [Op] public void showTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RuleText);

    [Op]
    public void HonorReceive()
    {
        // The reward belongs to the rank after the present one, hence honorID + 1. At the last
        // rank the state is Claimed, and the tap does nothing.
        if (Store.CanReceiveHonor == RewardState.CanClaim)
            DispatchMethod.dispatchEvent(EconomyEvents.CS_GIVE_HONOR_REWARD, Store.honorID + 1);
        else if (Store.CanReceiveHonor == RewardState.NotClaim) AchieveBoxTips.Open(Store.RewardHonor, m_HonorIcon);
    }

    protected override void OnInit()
    {
        Listen(EconomyEvents.CC_ACHIEVEMENT_INFO, UpdateList);
        _rows = new(m_UIWrapcontent, m_UIViewContents, 1,
            row => GoodsLook.Make<AchieveItem>(UIConfig.AchieveItem, row), (item, info) => item.SetData(info));
        // The listener is in place before the request goes out. UpdateList then draws what the
        // store already has, without waiting for the reply.
        DispatchMethod.dispatchEvent(EconomyEvents.CS_ACHIEVEMENT_INFO);
        UpdateList(null);
    }

    private void UpdateList(object? _)
    {
        _rows.Show(Store.GetAchieveInfoOrder(), stay: true);
        RefreshHonor();
    }

    private void RefreshHonor()
    {
        m_HonorNum.Text = Store.NeedHonor < 0 ? $"{Store._Honor}" : $"{Store._Honor}/{Store.NeedHonor}";
        // With 30 of 120 the bar stands at 0.25; the cast keeps the division from being cut to 0.
        // At the last rank NeedHonor is -1, so the bar is full and the label shows the honour
        // alone.
        m_ProgressBar.Value = Store.NeedHonor > 0 ? (float)Store._Honor / Store.NeedHonor : 1;
        (m_HonorIcon.Name, m_RankIcon.Name) = (BoxOf(Store.CanReceiveHonor), $"{Store.honorID}");
        m_RankName.Text = Store.AchieveHonor.TryGetValue(Store.honorID, out var rank) ? this.GetText(rank.nameID) : "";
    }
}
