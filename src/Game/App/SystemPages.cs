/*
 * Listens for application and network events from the moment it is made, and turns each into
 * opening, reusing or disposing a page. The logo and the break page are kept in fields, so a
 * repeated event finds the live one instead of loading a second. Callers never touch the pages
 * directly; they dispatch an event, whose payload carries the size, reason or flag.
 */
namespace Lantern.Game.App;

/// <summary>Opens and closes the pages that belong to no map: start logo, content update, lost connection and save notice.</summary>
public class SystemPages : Component
{
    public Node? startLogo;
    public NetBreakView? m_breakView;

    private SaveNotice? _saveNotice;

    protected override void OnMade()
    {
        SDKTipsWindow.SetMessage("注册开始界面");
        DispatchMethod.registerEvent(AppEvents.STARTING_LOGO_ADD, OnLogoAdd);
        DispatchMethod.registerEvent(AppEvents.STARTING_LOGO_REMOVE, OnLogoRemove);
        DispatchMethod.registerEvent(AppEvents.REGENERA_VIEW_ADD, OnPatchPageAdd);
        DispatchMethod.registerEvent(NetEvents.BREAK_PAGE_ADD, OnBreakPageAdd);
        DispatchMethod.registerEvent(AppEvents.BREAK_PAGE_REMOVE, OnBreakPageRemove);
        DispatchMethod.registerEvent(AppEvents.SC_ReplaceAccount, OnAccountReplaced);
        DispatchMethod.registerEvent(AppEvents.LOGIN_MODEL_ADD, _ => GameData.dispose(_saveNotice?.Node));
        // The returned notice replaces the field, so the next message and the disposal on
        // LOGIN_MODEL_ADD work on the latest one.
        DispatchMethod.registerEvent(SaveNotice.Message, message => _saveNotice = SaveNotice.Follow(_saveNotice, message));
    }

    private void OnLogoAdd(object? _)
    {
        if (startLogo.Alive()) return;
        SDKTipsWindow.SetMessage("开始界面");
        startLogo = ResourcesManager.LoadBuiltIn(GameData.StartLogoView);
        MyDebug.Log($"addLogoView:{GameData.StartLogoView} _obj!=null {startLogo != null}");
    }

    private void OnLogoRemove(object? _)
    {
        // After a script failure the logo must stay: it is reopened if gone, and shows the
        // failure.
        if (!ScriptSystem.HasFailed)
        {
            GameData.dispose(startLogo);
            return;
        }
        OnLogoAdd(null);
        startLogo?.Get<StartLogoView>()?.ShowFailure();
    }

    private void OnPatchPageAdd(object? size)
    {
        MainModelVo.Instance.regenerationSize = Convert.ToSingle(size);
        ResourcesManager.LoadBuiltIn(GameData.RegenerationView);
    }

    private void OnBreakPageAdd(object? payload)
    {
        var reason = (NetBreakReason)Convert.ToInt32(payload);
        // A final page ignores later break reasons, so a retry cannot overwrite it.
        if (m_breakView.Alive() && m_breakView.IsFinal) return;
        if (reason == NetBreakReason.Silence) NetBreakView.NetBreakReconnect();
        else if (reason is NetBreakReason.Retry or NetBreakReason.Disconnect) OpenBreakPage(reason);
    }

    private void OnBreakPageRemove(object? goesOn)
    {
        // Only a boxed true resumes the live page; null, false or anything else disposes it.
        if (goesOn is true && m_breakView.Alive()) m_breakView.GoOn();
        else GameData.dispose(m_breakView?.Node);
    }

    private void OnAccountReplaced(object? _)
    {
        LoginServerManager.isNetBreakLogin = true;
        // Skips the check for a final page, so this reason replaces whatever is shown.
        OpenBreakPage(NetBreakReason.AccountReplaced);
    }

    private void OpenBreakPage(NetBreakReason reason)
    {
        if (!m_breakView.Alive()) m_breakView = ResourcesManager.LoadBuiltIn(GameData.NetBreakView)!.Get<NetBreakView>()!;
        m_breakView.Init(reason);
    }
}
