namespace Lantern.Game.Features.Guild;

/// <summary>Offers a vacant post to members and outsiders.</summary>
public class FamilyCustomers() : GuildPopup(GuildEvents.FamilyBuyPanelQuit)
{
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public PostHeader m_header = null!;
    [Bound] public Button m_jumpButton = null!;

    private GuildCustomersInfoType _kind;

    private GuildRelation Post => (GuildRelation)_data!;

    public void Invite(int id) => GuildScreens.Raise(GuildEvents.CS_Request_Invite, new[] { id, Post.position, Post.positionID });

    [Op] public void BtnConfirmJump() => FamilyJumpPage.Take(Post);

    /// <summary>Shows whom it knows of, and asks anew.</summary>
    [Op]
    public void OnKind(int kind)
    {
        _kind = (GuildCustomersInfoType)kind;
        Draw();
        GuildScreens.Raise(_kind == GuildCustomersInfoType.Friend
            ? GuildEvents.CS_Request_GuildAllFriendMessage : GuildEvents.CS_Request_GuildAllMemberMessage, new[] { 0, Post.positionID });
    }

    protected override void OnInit()
    {
        Listen(GuildEvents.FamilyCustomersUpdate, _ => Draw());
        Listen(GuildEvents.FamilyRelationPageCreateUPdata, _ => OnClose());
        m_header.Show(Post);
        m_jumpButton.Enabled = Store.m_familyInfo.post != 1;
        OnKind((int)GuildCustomersInfoType.GuildMenber);
    }

    private void Draw() => m_loopPool.Show(Store.m_GuildCustomersInfo.GetValueOrDefault(_kind, []));
}
