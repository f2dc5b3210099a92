/*
 * Shows one rank as an icon that is grey or highlighted, and requests that rank's posts when
 * tapped. The highlight follows the FamilyPosGrayUI event, whose payload is the rank to stand out,
 * and starts from the store's RelationLightPostion. OnClick works out the scope of the request,
 * whole guild or branch, from flags that FamilyRelationPage also sets.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>One of the ranks beside the tree. A tap lists its posts. The rank of the post that the tree was asked for stands out.</summary>
public class FamilyPosGray : UIBasePanel
{
    private const float Larger = 1.2f, GrowSeconds = 0.3f;
    private const int WholeGuild = 1, Branch = 2;

    [Bound] public Picture m_icon = null!, m_frame = null!;
    [Bound] public Label m_name = null!;

    /// <summary>The rank, from 1 for the master.</summary>
    public int m_position;
    /// <summary>
    /// True while the icon is enlarged; SetGray compares against it.
    /// </summary>
    public bool isForward;

    private static FamilyVo Store => FamilyVo.Instance;

    [Op]
    public void OnClick()
    {
        (Store.isClickLeader, Store.CentrePostion, Store.isIgnoreError) = (m_position == 1, m_position, true);
        // While isAllorOn is set, the player's post decides: 1 looks at the whole guild, others at
        // their branch. Otherwise the scope last stored in AllorOn applies.
        var mode = Store.isAllorOn ? Store.m_familyInfo.post == 1 ? WholeGuild : Branch : Store.AllorOn;
        // Overrides the choice above: unless the tree is centred on the player's own master post,
        // the scope is the branch.
        if (Store.m_GuildRelate.mine is not { IsOwn: true, position: 1 }) mode = Branch;
        GuildScreens.Raise(GuildEvents.CS_Requset_GuildQuickLookData,
            new[] { mode, m_position, Store.isMyFirstPostionId ? Store.myFirstPostionId : Store.CentrePostionId });
        GuildScreens.Raise(GuildEvents.FamilyRelationPageSetSign, m_position);
    }

    protected override void RegistEvent() => Listen(GuildEvents.FamilyPosGrayUI, rank => SetGray((int)rank!));

    protected override void OnInit()
    {
        (m_icon.Name, m_name.Text) = (GuildPosts.GetPostIcon(m_position), colour.PostText(m_position));
        SetGray(Store.RelationLightPostion);
    }

    private void SetGray(int rank)
    {
        var isSought = rank == m_position;
        m_icon.Gray = m_frame.Gray = !isSought;
        // Without a change there is nothing to animate, so repeated events do not restart the
        // scaling.
        if (isSought == isForward) return;
        isForward = isSought;
        m_frame.Node.ScaleTo(new Vector3(isSought ? Larger : 1), GrowSeconds);
    }
}
