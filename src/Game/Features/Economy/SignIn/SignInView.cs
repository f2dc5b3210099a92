namespace Lantern.Game.Features.Economy;

/// <summary>The days of the month, beside the next package.</summary>
public class SignInView : UIBaseView
{
    private const int MonthCountText = 280001, TooFewDaysText = 280006;

    /// <summary>The day that was tapped last.</summary>
    [Lasts(One.Login)] public static SignInVO? signInVO;

    [Bound] public Grid m_LeftGrid = null!, m_RightGrid = null!;
    [Bound] public Label m_LabelMonthSignInDays = null!, m_LabelTotalSignInDays = null!, m_LabelTitleName = null!;
    [Bound] public Picture m_buttonSetGray = null!;

    private readonly List<SignInItem> m_SignInItems = [];

    public SignInView() => m_UIBaseType = UIBaseType.EconomyView;

    private static SignInManager Store => SignInManager.Instance;
    private static bool IsPackageDue => Store.totalSignInDays >= Store.PackageDays;

    [Op] public override void OnClose() => CloseView(EconomyEvents.CLOSE_SIGNIN_VIEW);

    [Op]
    public void OnClickButtonGet()
    {
        if (IsPackageDue) SignInManager.CS_RewardPackage();
        else Till.Refuse(TooFewDaysText);
    }

    protected override void OnInit()
    {
        Listen(EconomyEvents.UPDATE_SIGNIN_DATA, InitUI);
        Listen(EconomyEvents.UPDATE_SIGNIN_RSP, InitUI);
        Listen(EconomyEvents.UPDATE_SIGNIN_REWARDPACKAGE, InitUI);
        DispatchMethod.dispatchEvent(EconomyEvents.CS_GetSignInData);
    }

    private void InitUI(object? _)
    {
        SetTitleName();
        InitRightList();
        InitleftRewards();
        UpdateSignInTime();
    }

    private void SetTitleName() => m_LabelTitleName.Text = Store.signInTitle;

    private void InitRightList()
    {
        while (m_SignInItems.Count < Store.signInVOs.Count)
            m_SignInItems.Add(GoodsLook.Make<SignInItem>(SignInItem.ITEM_SIGNIN, m_RightGrid.Node));
        UpdateRightList();
    }

    private void UpdateRightList()
    {
        var days = Store.signInVOs;
        foreach (var (index, cell) in m_SignInItems.Index())
        {
            cell.Node.Shown = index < days.Count;
            if (cell.Node.Shown) cell.SetData(days[index]);
        }
        m_RightGrid.LayOut();
    }

    private void InitleftRewards() => RewardList.Show(m_LeftGrid, SignInManager.GetRewardPackageGoodsVO(Store.rewardPackageIndex));

    private void UpdateSignInTime()
    {
        m_LabelMonthSignInDays.Text = this.GetText(MonthCountText, 0, Store.monthSignInDays);
        (m_LabelTotalSignInDays.Text, m_buttonSetGray.Gray) = ($"{Store.totalSignInDays}/{Store.PackageDays}", !IsPackageDue);
    }
}
