/*
 * Loads the main screen on create, and when the player-loaded event arrives, sends a fixed list of
 * requests one second later. The static isRequest flag lets this happen once until it is set
 * again.
 */
namespace Lantern.Game.Features.MainCity;

/// <summary>Makes the main screen and, once for each login, has the social features fetch their data.</summary>
public class ChapterView : ViewBase<MainModelVo>
{
    private static readonly string[] FirstRequests =
    [
        SocialEvents.CS_GetBlack, SocialEvents.CS_GetApply, EconomyEvents.CS_List_Req,
        SocialEvents.CS_GetRelations, EconomyEvents.CS_GetSignInData, ArmyEvents.CARD_CS_OPENCARDWINDOW,
    ];

    /// <summary>Set by every login.</summary>
    [Lasts(One.Login)] public static bool isRequest;

    public Node? view;

    public override void create()
    {
        base.create();
        LoadEnd();
    }

    public override void addEvents() => Listen(MainCityEvents.SC_PlayerRealLoaded, InitReqInfo);

    public override void dispose()
    {
        base.dispose();
        GameData.dispose(view);
        view = null;
    }

    public void InitReqInfo(object? _)
    {
        // While the player is not loaded the flag stays set, so a later event can still start the
        // requests. It is cleared before the delay, so a second event within that second queues
        // nothing.
        if (!isRequest || !AppConfig.Instance.mBPlayerLoaded) return;
        isRequest = false;
        DelayFixed.getInstance.RunFunctionForSeconds(GetInfo, view, 1);
    }

    public static void GetInfo()
    {
        foreach (var request in FirstRequests) DispatchMethod.dispatchEvent(request);
    }

    private void LoadEnd()
    {
        view = ResourcesManager.Load(UIConfig.MainView);
        // The new node gets this same method as its Remake, so a rerun also replaces the view
        // field.
        view?.Get<UIBaseView>()?.Remake = LoadEnd;
    }
}
