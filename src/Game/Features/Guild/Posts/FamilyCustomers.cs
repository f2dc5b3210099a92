namespace Lantern.Game.Features.Guild;

/// <summary>Offers a vacant post to members and outsiders.</summary>
public class FamilyCustomers() : GuildPopup(GuildEvents.FamilyBuyPanelQuit)
{
    [Bound] public LoopPool m_loopPool = null!;

    private GuildRelation Post => (GuildRelation)_data!;

    public void Invite(int id) => GuildScreens.Raise(GuildEvents.CS_Request_Invite, new[] { id, Post.position, Post.positionID });

    [Op]
    public void OnKind(int kind) => GuildScreens.Raise(
        (GuildCustomersInfoType)kind == GuildCustomersInfoType.Friend
            ? GuildEvents.CS_Request_GuildAllFriendMessage : GuildEvents.CS_Request_GuildAllMemberMessage,
        new[] { 0, Post.positionID });

    protected override void OnInit()
    {
        Listen(GuildEvents.FamilyCustomersUpdate, _ => m_loopPool.Show(Store.m_GuildCustomersInfo));
        Listen(GuildEvents.FamilyRelationPageCreateUPdata, _ => OnClose());
        OnKind((int)GuildCustomersInfoType.GuildMenber);
    }
}
