namespace Lantern.Game.Login;

/// <summary>A role of the player, and the place of its server in the list of areas.</summary>
public record LoginMyAreaInfo(string Name = "Name", int Head = 0, int VipLv = 1, int Lv = 2, int Area = 3);

/// <summary>The row of one area on which the player has a role.</summary>
public class LoginMyArea : Component
{
    [Bound] public Picture Head = null!;
    [Bound] public Label VipLv = null!, Lv = null!, Name = null!, Arae = null!;
    public List<ServiceAreaDBNode> AreaList = [];
    public LoginMyAreaInfo? m_Info;
    public Node? m_gameObject;

    public void Init(LoginMyAreaInfo info, Node? obj)
    {
        (m_Info, m_gameObject) = (info, obj);
        Head.Name = $"{info.Head}";
        (VipLv.Text, Lv.Text, Name.Text) = ($"{info.VipLv}", $"{info.Lv}", info.Name);
        Arae.Text = AreaList.ElementAtOrDefault(info.Area)?.name ?? "";
    }
}
