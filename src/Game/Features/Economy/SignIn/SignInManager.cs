namespace Lantern.Game.Features.Economy;

/// <summary>The month's sign-in and its packages.</summary>
[Lasts(One.Login)]
public class SignInManager : Singleton<SignInManager>
{
    private const int MonthTexts = 1041, SignedText = 280009, NotSignedText = 280010, NoPackageText = 280011, NeedsVipText = 280004;
    private const int VipView = 16;

    private readonly List<SignInVO> m_SignInVOs = [];
    private int m_MonthSignInDays, m_TotalSignInDays, m_RewardPackageIndex, m_SignInFreshStamp, m_MonthDays;

    public IReadOnlyList<SignInVO> signInVOs => m_SignInVOs;
    public int monthSignInDays => m_MonthSignInDays;
    public int totalSignInDays => m_TotalSignInDays;
    public int rewardPackageIndex => m_RewardPackageIndex;
    public int signInFreshStamp => m_SignInFreshStamp;
    public int monthDays => m_MonthDays;

    /// <summary>Today's sign-in is still open.</summary>
    public bool todaySignedIn;

    public string signInTitle => "[b]" + this.GetText(MonthTexts + m_SignInFreshStamp);

    /// <summary>The days that the next package needs; null if there is no further package.</summary>
    public int? PackageDays =>
        m_RewardPackageIndex > 0 ? ConfigManager.Instance.GetSignInRewardDBNode(m_RewardPackageIndex)?.needSignInDays : null;

    public static void CS_SignIn() => Claim(EconomyEvents.CS_SignIn);
    public static void CS_RewardPackage() => Claim(EconomyEvents.CS_RewardPackage);

    public static List<GoodsVO> GetRewardPackageGoodsVO(int index) =>
        ConfigManager.Instance.GetSignInRewardDBNode(index)?.GetGoodsVOList() ?? [];

    public void OfferVip(SignInVO? day) =>
        Tips.CreateTipsBox(() => ModulesManager.Instance.CommonOpenView(VipView), this.GetText(NeedsVipText, 0, day?.m_Node?.vipLevel));

    public void SC_GetSignInData_Ret(Reply reply)
    {
        m_SignInVOs.Clear();
        m_SignInVOs.AddRange(CommonTool.GetServerTables(reply.Text(0)).Select((state, day) => new SignInVO(day, (SignInStateType)state)));
        (m_MonthSignInDays, m_TotalSignInDays, m_RewardPackageIndex) = (reply.Int(1), reply.Int(2), reply.Int(3));
        (m_SignInFreshStamp, m_MonthDays, todaySignedIn) = (reply.Int(4) % 100, reply.Int(5), reply.Int(6) == 0);
        m_SignInVOs.ForEach(day => day.ReSolve(m_MonthSignInDays, todaySignedIn));
        DispatchMethod.dispatchEvent(EconomyEvents.UPDATE_SIGNIN_DATA);
    }

    public void SC_SignIn_Ret(Reply reply)
    {
        (m_MonthSignInDays, m_TotalSignInDays) = (reply.Int(2, m_MonthSignInDays), reply.Int(3, m_TotalSignInDays));
        if (reply.Int(0) != 1)
        {
            if (reply.Int(0) == 2) OfferVip(SignInView.signInVO);
            else this.CreateTipsText(NotSignedText);
            return;
        }
        todaySignedIn = false;
        m_SignInVOs.ElementAtOrDefault(m_MonthSignInDays - 1)?.m_SignInStateType = (SignInStateType)reply.Int(1);
        m_SignInVOs.ForEach(day => day.ReSolve(m_MonthSignInDays, todaySignedIn));
        this.CreateTipsText(SignedText);
        DispatchMethod.dispatchEvent(EconomyEvents.UPDATE_SIGNIN_RSP);
        DispatchMethod.dispatchEvent(EconomyEvents.UPDATE_SIGN_STATE);
    }

    public void SC_RewardPackage_Ret(Reply reply)
    {
        if (reply.Int(0) != 1)
        {
            this.CreateTipsText(NoPackageText);
            return;
        }
        (m_RewardPackageIndex, m_TotalSignInDays) = (reply.Int(1), reply.Int(2));
        Tips.CreateTipsGoods(GetRewardPackageGoodsVO(m_RewardPackageIndex - 1), 0.2f);
        DispatchMethod.dispatchEvent(EconomyEvents.UPDATE_SIGNIN_REWARDPACKAGE);
    }

    private static void Claim(string request)
    {
        Till.Analytics.Count(DataEyeReasonType.签到奖励领取, TriggerType.签到奖励领取次数);
        RoleManager.Request(request);
    }
}
