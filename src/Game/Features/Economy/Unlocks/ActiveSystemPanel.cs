namespace Lantern.Game.Features.Economy;

/// <summary>The features that have opened and those to come.</summary>
public class ActiveSystemPanel : UIBaseView
{
    private const int RuleText = 11521417, RowItemCount = 2;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];

    public ActiveSystemPanel() => m_UIBaseType = UIBaseType.ActiveSystemPanel;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.ActiveSystemPanel);
    [Op] public void OnClickTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RuleText);

    protected override void OnInit()
    {
        var rows = new CellRows<ActiveSystemItem, ActiveSystemInfo>(m_UIWrapcontent, m_UIViewContents, RowItemCount,
            row => GoodsLook.Make<ActiveSystemItem>(UIConfig.ActiveSystemItem, row), (item, info) => item.SetData(info));
        Listen(EconomyEvents.CC_OPENFUNCTION_INFO, _ => rows.Show(ActiveSystemVo.Instance.GetOrderInfos(), stay: true));
        rows.Show(ActiveSystemVo.Instance.GetOrderInfos());
        DispatchMethod.dispatchEvent(EconomyEvents.CS_OPENFUNCTION_INFO);
    }
}
