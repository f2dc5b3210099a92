/*
 * Lists all features and lets the player claim every waiting reward with one button. On opening it
 * draws what ActiveSystemVo already holds and then asks the server for fresh data. Each
 * CC_OPENFUNCTION_INFO event, which also follows a claim's reply, redraws the rows and the button.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>The features that have opened and those to come.</summary>
public class ActiveSystemPanel : UIBaseView
{
    private const int RuleText = 11521417, RowItemCount = 5;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public Node btnClaimAll = null!;

    public ActiveSystemPanel() => m_UIBaseType = UIBaseType.ActiveSystemPanel;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.ActiveSystemPanel);
    [Op] public void OnClickTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RuleText);

    /// <summary>
    /// Sends a separate claim for each claimable feature. States change only when the replies come
    /// in, and each reply triggers a redraw.
    /// </summary>
    [Op]
    public void OnClaimAll()
    {
        foreach (var info in ActiveSystemVo.Instance.GetOrderInfos().Where(info => info.infoState == OpenSystemState.CanClaim))
            DispatchMethod.dispatchEvent(EconomyEvents.CC_GIVE_OPENFUNCTION_REWARD, info.ID);
    }

    protected override void OnInit()
    {
        var rows = new CellRows<ActiveSystemItem, ActiveSystemInfo>(m_UIWrapcontent, m_UIViewContents, RowItemCount,
            row => GoodsLook.Make<ActiveSystemItem>(UIConfig.ActiveSystemItem, row), (item, info) => item.SetData(info));
        // Registered before the request at the end of this method, so that the answer finds a
        // listener.
        Listen(EconomyEvents.CC_OPENFUNCTION_INFO, _ => Show(stay: true));
        Show(stay: false);
        DispatchMethod.dispatchEvent(EconomyEvents.CS_OPENFUNCTION_INFO);

        void Show(bool stay)
        {
            // Sorted by state, highest value first, then by Turn. A rule "-1,305" has turn 305,
            // while "12,-1" has int.MaxValue - 988 and so comes after the wins. The 1000 taken off
            // leaves room for levels up to 1000 without overflow. A rule with fewer than two
            // numbers has turn 0 and leads its group.
            rows.Show([.. ActiveSystemVo.Instance.GetOrderInfos().OrderByDescending(info => info.infoState).ThenBy(Turn)], stay);
            btnClaimAll.Shown = ActiveSystemVo.Instance.HasWaitingReward();
        }
    }

    // Features that a win opens come before those that a level opens.
    private static int Turn(ActiveSystemInfo info) => ColumnText.Ints(info.OpenNode.parameter, ",") is [var level, var won, ..]
        ? won == -1 ? int.MaxValue - 1000 + level : won
        : 0;
}
