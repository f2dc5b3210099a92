/*
 * Fills a grid with one cell per recharge row, when the panel opens and again at each VIP data
 * update, both through InitUI.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>The parcels of diamonds, side by side.</summary>
public class VipRechargePage : UIBasePanel
{
    private const int TitleText = 240001;

    [Bound] public Grid m_Grid = null!;
    [Bound] public Label m_Title = null!;

    protected override void RegistEvent() => Listen(EconomyEvents.UI_UPDATE_VIP_DATA, InitUI);
    protected override void OnInit() => InitUI(null);

    private void InitUI(object? _)
    {
        m_Title.Text = this.GetText(TitleText, 1);
        foreach (var (index, row) in (ConfigManager.Instance.GetAllRechargeDBNode() ?? []).Index())
        {
            // A child already at this index is refilled; a cell is made only where none is found,
            // so repeated updates don't pile up duplicates.
            var item = m_Grid.Node.Children.ElementAtOrDefault(index)?.Get<RechargeItem>();
            (item ?? GoodsLook.Make<RechargeItem>("RechargeItem@01", m_Grid.Node)).SetData(row, index);
        }
        m_Grid.LayOut();
    }
}
