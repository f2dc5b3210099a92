namespace Lantern.Game.Features.Economy;

/// <summary>The cell of one day; a tap signs it, or says why not.</summary>
public class SignInItem : Component
{
    public const string ITEM_SIGNIN = "SignInItem@01";

    private const int SignedText = 280003, NotYetText = 280005;

    [Bound] public ItemIcon m_goods = null!;
    [Bound] public Picture m_IconSignInVIPLevel = null!;
    [Bound] public Node m_IconGetComplete = null!, m_IconContinueReceive = null!, m_Today = null!, m_black = null!;
    [Bound] public Label m_Day = null!;

    public SignInVO? mSignInVO;

    public void SetData(SignInVO day)
    {
        mSignInVO = day;
        if (day.m_GoodsVO is { } goods) m_goods.Init(goods);
        (m_Day.Text, m_IconSignInVIPLevel.Name) = ($"{day.m_SignInDay + 1}", day.m_spriteName);
        SetSignInState(day);
    }

    private void SetSignInState(SignInVO day)
    {
        (m_Today.Shown, m_IconContinueReceive.Shown) = (day.m_type == SignInType.Get, day.m_type == SignInType.More);
        SetGrayBorder(day.m_type is SignInType.Over or SignInType.Over2);
    }

    private void SetGrayBorder(bool isSigned) => m_IconGetComplete.Shown = m_black.Shown = isSigned;

    [Op]
    public void OnClickSignInItem()
    {
        switch (SignInView.signInVO = mSignInVO)
        {
            case { m_type: SignInType.More, m_Node.vipLevel: var needed } when RoleManager.Instance.GetVip() < needed:
                SignInManager.Instance.OfferVip(mSignInVO);
                break;
            case { m_type: SignInType.Get or SignInType.More }:
                DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.SignIn);
                SignInManager.CS_SignIn();
                break;
            default:
                Till.Refuse(mSignInVO?.m_type == SignInType.CanotGet ? NotYetText : SignedText);
                break;
        }
    }
}
