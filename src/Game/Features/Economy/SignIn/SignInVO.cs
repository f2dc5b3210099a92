namespace Lantern.Game.Features.Economy;

/// <summary>How often a day has been signed.</summary>
public enum SignInStateType { Default, SignInOne, SignInTwo }

/// <summary>A day is still to come, is today's, can be signed again, was signed today, or was signed before.</summary>
public enum SignInType { CanotGet, Get, More, Over, Over2 }

/// <summary>One day of the month's sign-in, counted from 0.</summary>
public class SignInVO(int day, SignInStateType state)
{
    public readonly int m_SignInDay = day;
    public readonly SignInDBNode? m_Node = ConfigManager.Instance.GetSignInDBNode(day + 1);
    public SignInStateType m_SignInStateType = state;
    public SignInType m_type;

    public bool isVIP => m_Node?.vip == 1;

    /// <summary>The badge of the VIP level for which the day counts twice.</summary>
    public string m_spriteName => isVIP ? $"Vip{m_Node!.vipLevel}" : "";

    public GoodsVO? m_GoodsVO => m_Node == null ? null : GoodsVO.Of(m_Node.itemId, m_Node.count);

    public void ReSolve(int monthSignInDays, bool isTodayOpen)
    {
        var today = isTodayOpen ? monthSignInDays : monthSignInDays - 1;
        if (m_SignInDay != today) m_type = m_SignInDay < today ? SignInType.Over2 : SignInType.CanotGet;
        else if (isVIP && m_SignInStateType == SignInStateType.SignInOne)
            m_type = AppConfig.Instance.isAbleRecharge ? SignInType.More : SignInType.Over2;
        else m_type = isTodayOpen ? SignInType.Get : SignInType.Over;
    }
}
