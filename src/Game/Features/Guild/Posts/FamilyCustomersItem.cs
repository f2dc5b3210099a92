/*
 * Draws one candidate for a vacant post and sends the invitation. SetInit keeps the
 * GuildCustomersInfo and switches between the member half and the outsider half of the row. The
 * post on offer is not part of the row: BtnInvite takes it from the store's TempGuildRelation at
 * the moment of the tap.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>Somebody to whom the post can be offered: a member with the present post, or an outsider with the name of the guild.</summary>
public class FamilyCustomersItem : PoolItemBase
{
    [Bound] public Label m_name = null!, m_level = null!, m_postName = null!, m_guild = null!;
    [Bound] public Button m_button = null!;
    [Bound] public Picture m_post = null!;
    [Bound] public Node m_GuildMenber = null!, m_Friend = null!;

    private GuildCustomersInfo m_info = null!;

    public override void SetInit(object obj)
    {
        m_info = (GuildCustomersInfo)obj;
        (m_name.Text, m_level.Text, m_button.Enabled) = (m_info.name, m_info.desLvl, m_info.isButton);
        m_GuildMenber.Shown = m_info.type == GuildCustomersInfoType.GuildMenber;
        // The two halves exclude each other, and any type other than GuildMenber is drawn as an
        // outsider.
        m_Friend.Shown = !m_GuildMenber.Shown;
        if (m_GuildMenber.Shown) SetInitGuildMenber();
        else SetInitFriend();
    }

    [Op]
    public void BtnInvite()
    {
        var (store, post) = (FamilyVo.Instance, FamilyVo.Instance.TempGuildRelation);
        // Records which kind of candidate was invited before the request is raised.
        store.m_GuildCustomersInfoType = m_info.type;
        GuildScreens.Raise(GuildEvents.CS_Request_Invite, new[] { m_info.sId, post.position, post.positionID });
    }

    private void SetInitGuildMenber() => (m_post.Name, m_postName.Text) = (m_info.desPosition, m_info.desPositionName);

    private void SetInitFriend() => m_guild.Text = m_info.guildName;
}
