namespace Lantern.Game.Login;

/// <summary>Six logins for developers, kept on the device; shown only in builds that are not published.</summary>
public class LoginTestAccount : UIBasePanel
{
    [Bound] public List<TextInput> m_account = [], m_postword = [];

    protected override void OnInit()
    {
        for (var i = 0; i < m_account.Count; i++)
        {
            m_account[i].Text = Prefs.Text("mAccount" + i);
            m_postword[i].Text = PasswordVault.Read("mPwd" + i);
        }
    }

    /// <summary>Logs in with the line in which the button stands.</summary>
    [Op]
    public void Login(Node button)
    {
        var i = button.Parent!.Place;
        var login = new Credentials(Label.Plain(m_account[i].Text), Label.Plain(m_postword[i].Text));
        DispatchMethod.dispatchEvent(LoginEvents.CD_Login, login.Texts);
        Prefs.Set("mAccount" + i, login.Account);
        PasswordVault.Write("mPwd" + i, login.Password);
    }
}
