namespace Lantern.Game.Features.Guild;

/// <summary>Somebody to whom the post can be offered.</summary>
public class FamilyCustomersItem : PoolItemBase
{
    [Bound] public Label m_name = null!, m_level = null!, m_about = null!;
    [Bound] public Button m_button = null!;
    [Bound] public Picture m_post = null!;

    private int _id;

    public override void SetInit(object obj)
    {
        var candidate = (GuildCustomersInfo)obj;
        (_id, m_name.Text, m_level.Text, m_button.Enabled) = (candidate.sId, candidate.name, $"Lv{candidate.lvl}", candidate.isButton);
        m_post.Name = candidate.position == 0 ? "" : CommonFunction.GetPostIcon(candidate.position);
        m_about.Text = candidate.position == 0 ? candidate.guildName : colour.PostText(candidate.position);
    }

    [Op] public void OnInvite() => Node.Above<FamilyCustomers>()!.Invite(_id);
}
