namespace Lantern.Game.Features.Economy;

/// <summary>Hands the sign-in's messages to the store, and opens its screen.</summary>
public class SignInModule : EconomyModule
{
    private static SignInManager Store => SignInManager.Instance;

    public override void addEvents()
    {
        OpenAndClose(UIConfig.SignInView, Ev.OPEN_SIGNIN_VIEW, Ev.CLOSE_SIGNIN_VIEW);
        Forward(Ev.CS_GetSignInData);
        OnReply(Ev.SC_GetSignInData_Ret, Store.SC_GetSignInData_Ret);
        OnReply(Ev.SC_SignIn_Ret, Store.SC_SignIn_Ret);
        OnReply(Ev.SC_RewardPackage_Ret, Store.SC_RewardPackage_Ret);
    }

    public override void revert() => Store.Revert();
}
