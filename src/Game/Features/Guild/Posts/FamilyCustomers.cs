namespace Lantern.Game.Features.Guild;

/// <summary>Offers the vacant post whose menu was opened last to members and outsiders.</summary>
public class FamilyCustomers() : GuildPopup(GuildEvents.FamilyBuyPanelQuit)
{
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public PostHeader m_header = null!;
    [Bound] public Button m_jumpButton = null!;

    private GuildCustomersInfoType m_type;

    [Op] public void BtnConfirmJump() => FamilyJumpPage.Take(Store.TempGuildRelation);

    [Op] public void BtnTitle1() => Turn(GuildCustomersInfoType.GuildMenber, GuildEvents.CS_Request_GuildAllMemberMessage);
    [Op] public void BtnTitle2() => Turn(GuildCustomersInfoType.Friend, GuildEvents.CS_Request_GuildAllFriendMessage);

    protected override void OnInit()
    {
        Listen(GuildEvents.FamilyCustomersUpdate, type => OnUpdateUI((GuildCustomersInfoType)type!));
        Listen(FamilyRelationPage.OnCreateUPdata, _ => CloseWhenTaken());
        m_header.Show(Store.TempGuildRelation);
        m_jumpButton.Enabled = Store.m_familyInfo.post != 1;
        BtnTitle1();
    }

    // Several people can be asked to take one post, so the page stays open until it is taken. A robot takes it at once.
    private void CloseWhenTaken()
    {
        var tree = Store.m_GuildRelate;
        if (tree.SubordinateList.Append(tree.mine).Append(tree.Boss)
            .Any(post => post is { IsHeld: true } && post.positionID == Store.TempGuildRelation.positionID)) OnClose();
    }

    /// <summary>Shows the list as last received, and asks for it again.</summary>
    private void Turn(GuildCustomersInfoType type, string request)
    {
        m_type = type;
        OnUpdateUI(type);
        GuildScreens.Raise(request, new[] { 0, Store.TempGuildRelation.positionID });
    }

    private void OnUpdateUI(GuildCustomersInfoType type)
    {
        if (type == m_type) m_loopPool.Show(Store.GetGuildCustomersInfo(type));
    }
}
