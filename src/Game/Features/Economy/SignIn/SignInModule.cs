namespace Lantern.Game.Features.Economy;

/// <summary>Hands the sign-in's messages to the store, and opens its screen.</summary>
public class SignInModule : ModuleBase
{
    private static SignInManager Store => SignInManager.Instance;

    public override void addEvents()
    {
        Badge(RedPointType.SignInEntry, _ => (Store.todaySignedIn || Store.totalSignInDays >= Store.PackageDays)
            && !LockFunction.Instance.IsLock(ModuleType.SignInModule));
        Screen(UIConfig.SignInView, EconomyEvents.OPEN_SIGNIN_VIEW, EconomyEvents.CLOSE_SIGNIN_VIEW);
        Forward(EconomyEvents.CS_GetSignInData);
        OnReply(EconomyEvents.SC_GetSignInData_Ret, Store.SC_GetSignInData_Ret);
        OnReply(EconomyEvents.SC_SignIn_Ret, Store.SC_SignIn_Ret);
        OnReply(EconomyEvents.SC_RewardPackage_Ret, Store.SC_RewardPackage_Ret);
    }
}
