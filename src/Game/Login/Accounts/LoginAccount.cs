/*
 * Lets the player choose a saved account, log in by name, register or ask for a quick login, on
 * three pages of which Active shows one at a time. Saved accounts come from SavedAccounts, whose
 * slot 0 is the chosen one: picking a row moves that account there, and the account page logs in
 * with it. Requests leave as LoginEvents, and only with a connection. The panel doesn't wait for a
 * reply itself; it closes when one of the two events from RegistEvent arrives. The drop-down rows
 * are built on opening and destroyed on closing, so their slot numbers hold only while the list is
 * open.
 */
namespace Lantern.Game.Login;

/// <summary>The account panel: choose a saved account, log in by name, or register. Its statics are the login in progress.</summary>
public class LoginAccount : UIBaseView
{
    public const string loginAccount = "LoginAccount@01";
    public const int LoginPage = 1, RegisterPage = 2, AccountPage = 3;
    /// <summary>
    /// Rows of accounts are named by their slot number, so these names must not parse as integers,
    /// or OnChoName would take them for a slot.
    /// </summary>
    private const string RowNew = "new", RowCreate = "create", RowQuick = "QuickLogin";
    /// <summary>
    /// Both limits are inclusive and count for registration only; LongestShown merely shortens
    /// names for display.
    /// </summary>
    private const int ShortestText = 6, LongestText = 20, LongestShown = 12;
    private const int UnfilledText = 140001, NoAccountsText = 140005;
    private const int RowsInSight = 3;              // besides the three rows for other logins
    private const float RestSeconds = 4;

    /// <summary>
    /// OnLogin fills mAccount and mPwd before it checks for empty fields, OnRegister only after its
    /// check has passed. OnAccountt and the quick login leave them as they were.
    /// </summary>
    [Lasts(One.Login)] public static string characterName = "characterName", mAccount = "", mPwd = "";
    [Lasts(One.Login)] public static int mModelID = 10001, mSex = 1, raceId = 4, WorldID, age = 1;

    [Bound] public Node m_login = null!, m_register = null!, m_list = null!, m_bar = null!,
        m_switchAccount = null!, m_TestAccount = null!, Arrow = null!;
    [Bound] public TextInput UserName1_0 = null!, PassWord1_1 = null!, UserName2_0 = null!, PassWord2_1 = null!, PassWord2_2 = null!;
    [Bound] public Label Acconut = null!;
    [Bound] public Grid m_rows = null!;
    [Bound] public Scroller m_scrollView = null!;

    /// <summary>True while the drop-down list is closed.</summary>
    public bool IsDownList = true;

    public static bool Tips0(params string[] texts) => texts.Any(string.IsNullOrEmpty);
    /// <summary>
    /// An empty text passes, since All is true of no characters; CheckRegistration therefore tests
    /// for emptiness first.
    /// </summary>
    public static bool Tips3(string text) => !text.All(char.IsAsciiLetterOrDigit);

    /// <summary>The id of the text that says what is wrong with a registration; 0 when nothing is.</summary>
    public static int CheckRegistration(string account, string password, string again) =>
        Tips0(account, password, again) ? 140002
        : account.Length is < ShortestText or > LongestText ? 140006
        : Tips3(account) ? 140023
        : password != again ? 140007
        : password.Length is < ShortestText or > LongestText ? 140008
        : Tips3(password) ? 140024
        : 0;

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.LoginAccountView;
        WorldID = Chance.Int(100, 150);
    }

    protected override void RegistEvent()
    {
        // An account with a player and one that has yet to create a player end the login alike:
        // both events close the panel.
        Listen(WorldEvents.CS_PlayerLoaded, OnLoggedIn);
        Listen(LoginEvents.CC_SHOULD_CREATE_PLAYER, OnLoggedIn);
    }

    protected override void OnInit() => m_TestAccount.Shown = !AppConfig.Instance.isPublish;

    [Op]
    public void Active(int page)
    {
        m_login.Shown = page == LoginPage;
        m_register.Shown = page == RegisterPage;
        m_switchAccount.Shown = page == AccountPage;
        // Also rewrites the name on display from slot 0, so a new choice must be saved before
        // Active is called.
        CloseList();
    }

    [Op]
    public void OnCreateDownLisr()
    {
        if (!IsDownList)
        {
            CloseList();
            return;
        }
        IsDownList = false;
        Arrow.Scale = new Vector3(1, -1, 1);
        // The slot becomes the row's name, which OnChoName and the row's OnDelete parse back. Only
        // these rows can show the delete button, as OnDelete would throw on a name such as "new".
        for (var slot = 0; slot < SavedAccounts.Count; slot++) AddRow($"{slot}", ShownName(slot), SavedAccounts.MayForget(slot));
        AddRow(RowNew, DisplayLanguage.Pick("登录", "Log In"));
        AddRow(RowCreate, DisplayLanguage.Pick("注册账号", "Register"));
        AddRow(RowQuick, DisplayLanguage.Pick("快速登录", "Quick Login"));
        m_rows.LayOut();
        (m_list.Shown, m_bar.Shown) = (true, SavedAccounts.Count > RowsInSight);
        m_scrollView.ToStart();
    }

    public void OnChoName(Node row)
    {
        // Choosing swaps with slot 0: from A, B, C, slot 2 gives C, B, A. The new order is saved
        // at once, even if no login follows.
        if (int.TryParse(row.Name, out var slot)) SavedAccounts.Choose(slot);
        Active(row.Name switch { RowNew => LoginPage, RowCreate => RegisterPage, _ => AccountPage });
        if (row.Name != RowQuick) return;
        // Quick login carries no credentials, so it makes its own connection check instead of
        // using Send.
        if (LoginPanel.SocketConnet()) DispatchMethod.dispatchEvent(LoginEvents.CD_QuickUser);
        else LoginPanel.TellServerIsAway();
    }

    /// <summary>Forgets an account; asks first if it has a role.</summary>
    public void Delete(int slot)
    {
        if (SavedAccounts.RoleOf(slot) is not { Length: > 0 } role)
        {
            Forget(slot);
            return;
        }
        var account = SavedAccounts.NameOf(slot);
        var question = Tips.CreateTipsBox(() => Forget(slot), DisplayLanguage.Pick(
            $"忘掉“{role}”吗？没有账号 {account} 的密码，就再也回不来了。",
            $"Forget {role}? Without the password for {account}, they will be gone for good."));
        question.m_UIBaseType = UIBaseType.TurnningVideo;       // above this panel
        question.UpdatePanel();
    }

    private void Forget(int slot)
    {
        // Later accounts move down a slot, which makes the names of the open rows stale; CloseList
        // removes those rows. With no account left, the whole panel closes through Quit2.
        SavedAccounts.Forget(slot);
        if (SavedAccounts.Count > 0) CloseList();
        else Quit2();
    }

    [Op]
    public void OnLogin()
    {
        // The button rests even when the input is then refused, so a corrected entry has to wait
        // out RestSeconds.
        if (!TakePress(m_login)) return;
        (mAccount, mPwd) = (Label.Plain(UserName1_0.Text), Label.Plain(PassWord1_1.Text));
        if (Tips0(mAccount, mPwd)) Tips.CreateTipsText(this.GetText(UnfilledText));
        else Send(LoginEvents.CD_Login, new(mAccount, mPwd));
    }

    [Op]
    public void OnRegister()
    {
        var login = new Credentials(Label.Plain(UserName2_0.Text), Label.Plain(PassWord2_1.Text));
        if (!TakePress(m_register)) return;
        // The first broken rule wins: account "abc" gives 140006 whatever the passwords, while
        // "player1" with "secret1" and "secret2" gives 140007. The pattern binds fault only when
        // the id is not 0.
        if (CheckRegistration(login.Account, login.Password, Label.Plain(PassWord2_2.Text)) is not 0 and var fault)
        {
            Tips.CreateTipsText(this.GetText(fault));
            return;
        }
        (mAccount, mPwd) = login;
        Send(LoginEvents.CD_CreateUser, login);
    }

    [Op]
    public void OnAccountt()
    {
        if (!TakePress(m_switchAccount)) return;
        if (SavedAccounts.Count == 0) Tips.CreateTipsText(this.GetText(NoAccountsText));
        else Send(LoginEvents.CD_Login, SavedAccounts.Get(0));
    }

    [Op] public void Quit() => Node.Destroy();

    [Op]
    public void Quit2()
    {
        DispatchMethod.dispatchEvent(LoginPanel.LoginOrStart, true);
        Quit();
    }

    // Players know the name of their role; the account's name may be a random one from the server.
    private static string ShownName(int slot) =>
        MySubString.SubString(SavedAccounts.RoleOf(slot) is { Length: > 0 } role ? role : SavedAccounts.NameOf(slot), LongestShown);

    // Sent only with a connection: without one, the request would wait in the queue, and the player would not know why.
    private static void Send(string request, Credentials login)
    {
        if (LoginPanel.SocketConnet()) DispatchMethod.dispatchEvent(request, login.Texts);
        else LoginPanel.TellServerIsAway();
    }

    // Greys the button of a page for a while, so that a second tap or Return cannot send twice.
    private bool TakePress(Node page)
    {
        // Takes the first ButtonState below the page, so the sending button must stay ahead of any
        // other there.
        var button = page.Below<ButtonState>()[0];
        // A button without a Box counts as ready; only a disabled Box refuses the press.
        if (button.Node.Get<Box>() is { Enabled: false }) return false;
        button.Activate(false, true);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => button.Activate(true, true), Node, RestSeconds);
        return true;
    }

    private void AddRow(string name, string text, bool mayForget = false)
    {
        var row = ResourcesManager.Load(MovedownList.movedownList)!.Get<MovedownList>()!;
        row.Node.Put(m_rows.Node);
        row.Node.Name = name;
        row.Account.Text = text;
        row.m_delete.Shown = mayForget;
        // Without this link the row's buttons do nothing, as MovedownList calls the panel through
        // a null check.
        row.m_loginAccount = this;
    }

    private void CloseList()
    {
        IsDownList = true;
        Arrow.Scale = Vector3.One;
        m_list.Shown = false;
        foreach (var row in m_rows.Node.Children) row.Destroy();
        Acconut.Text = SavedAccounts.Count > 0 ? ShownName(0) : DisplayLanguage.Pick("还没有账号", "No account yet");
    }

    private void OnLoggedIn(object? _) => Quit();
}
