/*
 * Shows the VIP level, points and days left, and switches between the perks page and the parcels
 * page. The upper part is redrawn from VipVo whenever the VIP data or the player's VIP property
 * changes. The tab choice is static, so it survives closing the screen and can be set before
 * opening, as VipModule does.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>The fan club's screen: level and points above, and below the perks or the parcels.</summary>
public class VipPanel : UIBaseView
{
    private const int Words = 240000, NextLevelText = 240001, ParcelWords = 240003, NoDaysText = 9058, LastingDays = 9_999_999;

    [Lasts(One.Login)] public static VipPanelType vipPanelType = VipPanelType.VipPrivilegePage;

    [Bound] public Node m_privilegePage = null!, m_rechargePage = null!;
    [Bound] public List<Toggle> m_Tabs = [];
    [Bound] public Slider m_vipPregress = null!;
    [Bound] public Label m_expPersent = null!, m_vipDes = null!, m_dayTf = null!;
    [Bound] public Picture m_Vip = null!;

    public VipPanel() => m_UIBaseType = UIBaseType.VipView;

    public enum VipPanelType { VipPrivilegePage = 1, VipRechargePage }

    [Op] public void OnPrivilegePage() => ShowPage(VipPanelType.VipPrivilegePage);
    [Op] public void OnRechargePage() => ShowPage(VipPanelType.VipRechargePage);
    [Op] public void OnClick() => CloseView(EconomyEvents.VIP_MODEL_REMOVE);

    protected override void OnInit()
    {
        Listen(EconomyEvents.UI_UPDATE_VIP_DATA, ShowLevel);
        Listen(PropIDType.PLAYER_VIP, ShowLevel);
        ShowLevel(null);
        // The enum starts at 1 and the list of tabs at 0, hence the subtraction. The tabs must be
        // bound in the order of the enum.
        m_Tabs[(int)vipPanelType - 1].Value = true;
        ShowPage(vipPanelType);
    }

    private void ShowPage(VipPanelType page)
    {
        vipPanelType = page;
        (m_privilegePage.Shown, m_rechargePage.Shown) = (page == VipPanelType.VipPrivilegePage, page == VipPanelType.VipRechargePage);
    }

    private void ShowLevel(object? _)
    {
        var store = VipVo.Instance;
        var (level, points) = (store.vipLevel, store.vipExp);
        // The points at which this level and the next begin. With 100 and 300, and 150 points, the
        // bar stands at 0.25, the label reads "50/200", and 150 more are needed.
        var (from, to) = (store.GetVipInfo(level).vipDBNode.exp, store.GetVipInfo(level + 1).vipDBNode.exp);
        // Equal bounds count as full, which also keeps the division below from dividing by zero.
        var isFull = points >= to || to == from;
        m_Vip.Name = "Vip" + level;
        m_vipPregress.Value = isFull ? 1 : (float)(points - from) / (to - from);
        // A full bar shows total points against the upper bound; otherwise both numbers count from
        // the start of the level.
        m_expPersent.Text = isFull ? $"{points}/{to}" : $"{Math.Max(0, points - from)}/{to - from}";
        m_vipDes.Text = level < store.maxVipLevel ? this.GetText(NextLevelText, 0, to - points, level + 1) : this.GetText(Words, 2);
        // The order matters: level 0 or less than one day left gives the text for no days,
        // whatever else is set. From LastingDays up a fixed text replaces the number, and in
        // between the days are appended.
        m_dayTf.Text = level == 0 || store.GetLeftDays < 1 ? this.GetText(NoDaysText)
            : store.GetLeftDays >= LastingDays ? this.GetText(ParcelWords, 1) : this.GetText(Words, 1) + store.GetLeftDays;
    }
}
