namespace Lantern.Game.Login;

/// <summary>A row of the account panel's drop-down list. Its node is named by its slot, or by the page it leads to.</summary>
public class MovedownList : Component
{
    public const string movedownList = "LoginMoveDownList@01";

    [Bound] public Label Account = null!;
    [Bound] public Node m_delete = null!;

    public LoginAccount? m_loginAccount;

    [Op] public void OnChoose() => m_loginAccount?.OnChoName(Node);
    [Op] public void OnDelete() => m_loginAccount?.Delete(int.Parse(Node.Name));
}
