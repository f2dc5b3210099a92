/*
 * Shows one VIP level at a time, with its perks and chest, starting at the player's own level. The
 * arrows and chest events all go through ShowLevel, which rebuilds the page from VipVo. Fetching a
 * chest only dispatches a request; VipModule saves the answer and then sends UI_UPDATE_CHEST,
 * which brings up the goods and redraws.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>Pages through the VIP levels with their perks and their chest.</summary>
public class VipPrivilegePage : UIBasePanel
{
    private const int Words = 240000, TooLowText = 240002;

    [Bound] public Label m_vipTitle = null!, m_boxDes = null!;
    [Bound] public Node m_getedSp = null!, m_getBtn = null!;
    [Bound] public Grid m_contentGrid = null!, m_propGrid = null!;

    public int curPage = 1;
    public List<GoodsVO> propList = [];

    private static VipVo Store => VipVo.Instance;

    /// <summary>
    /// No check for the ends is needed here, as ShowLevel clamps the level.
    /// </summary>
    [Op] public void OnClickLeftBtn() => ShowLevel(curPage - 1);
    [Op] public void OnClickRightBtn() => ShowLevel(curPage + 1);

    [Op]
    public void OnClickGetBtn()
    {
        if (Store.vipLevel < curPage) this.CreateTipsText(TooLowText);
        else DispatchMethod.dispatchEvent(EconomyEvents.VIP_CS_Fetch, curPage);
    }

    protected override void RegistEvent() => Listen(EconomyEvents.UI_UPDATE_CHEST, OnChest);
    protected override void OnInit() => ShowLevel(Store.vipLevel);

    /// <summary>
    /// The chest column lists only goods ids. Diamonds take their amount from the row's diamond
    /// column and everything else counts as one: an item and diamonds with 50 in that column give
    /// one item and 50 diamonds.
    /// </summary>
    private static List<GoodsVO> ChestOf(VipDBNode row) =>
        ColumnText.Ints(row.chest, ",").ConvertAll(item => GoodsVO.Of(item, item == GoodsID.Diamond ? row.diamond : 1));

    private void ShowLevel(int level)
    {
        // A player at level 0 sees page 1, and stepping past the last page stays there. Math.Clamp
        // throws if the highest level is below 1.
        curPage = Math.Clamp(level, 1, Store.maxVipLevel);
        var info = Store.GetVipInfo(curPage);
        var row = info.vipDBNode;
        (m_vipTitle.Text, m_boxDes.Text) = (this.GetText(Words, 3, curPage), this.GetText(Words, 4, curPage));
        // The lines of the previous level go first, or the new perks would be added below them.
        foreach (var line in m_contentGrid.Node.Children) line.Destroy();
        foreach (var perk in row.desList ?? [])
        {
            var line = ResourcesManager.Load(UIConfig.VipPrivilegeItem)!;
            line.Put(m_contentGrid.Node);
            line.Below<Label>()[0].Text = perk;
        }
        // Laid out once, after all lines are in the grid.
        m_contentGrid.LayOut();
        propList = ChestOf(row);
        RewardList.Show(m_propGrid, propList);
        (m_getedSp.Shown, m_getBtn.Shown) = (info.isGeted, !info.isGeted);
        // Grey when no full day is left or the player's level is below the page's.
        m_getBtn.Get<Picture>()!.Gray = Store.GetLeftDays < 1 || Store.vipLevel < curPage;
    }

    // On a slow line another level may be shown by now.
    private void OnChest(object? level)
    {
        // The goods come from the level named in the event, while the redraw keeps the page now
        // open and picks up its saved chest state.
        Tips.CreateTipsGoods(ChestOf(Store.GetVipInfo((int)level!).vipDBNode), 0.2f);
        ShowLevel(curPage);
    }
}
