namespace Lantern.Game.Features.Guild;

/// <summary>Offers a vacant post to members and friends.</summary>
public class FamilyCustomers() : GuildPopup(GuildEvents.FamilyBuyPanelQuit)
{
    [Bound] public LoopPool m_loopPool = null!;

    private GuildRelation Post => (GuildRelation)_data!;

    public void Invite(int id) => GuildScreens.Raise(GuildEvents.CS_Request_Invite, new[] { id, Post.position, Post.positionID });

    [Op]
    public void OnKind(int kind) => GuildScreens.Raise(
        (GuildCustomersInfoType)kind == GuildCustomersInfoType.Friend ? GuildEvents.CS_Request_GuildAllFriendMessage : GuildEvents.CS_Request_GuildAllMemberMessage,
        new[] { 0, Post.positionID });

    protected override void OnInit()
    {
        Listen(GuildEvents.FamilyCustomersUpdate, _ => m_loopPool.Show(Store.m_GuildCustomersInfo));
        Listen(GuildEvents.FamilyRelationPageCreateUPdata, _ => OnClose());
        OnKind((int)GuildCustomersInfoType.GuildMenber);
    }
}

/// <summary>Somebody to whom the post can be offered.</summary>
public class FamilyCustomersItem : PoolItemBase
{
    [Bound] public Label m_name = null!, m_level = null!, m_about = null!;
    [Bound] public Button m_button = null!;

    private int _id;

    public override void SetInit(object obj)
    {
        var candidate = (GuildCustomersInfo)obj;
        (_id, m_name.Text, m_level.Text, m_button.Enabled) = (candidate.sId, candidate.name, $"Lv{candidate.lvl}", candidate.isButton);
        m_about.Text = candidate.position == 0 ? candidate.guildName : colour.PostText(candidate.position);
    }

    [Op] public void OnInvite() => Node.Above<FamilyCustomers>()!.Invite(_id);
}
