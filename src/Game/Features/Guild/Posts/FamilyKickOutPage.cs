namespace Lantern.Game.Features.Guild;

/// <summary>Removes a member, for half the price of the post.</summary>
public class FamilyKickOutPage() : GuildDeal(GuildEvents.FamilyKickOutPagefdgfdhg)
{
    private const int QuestionText = 610062;

    private GuildRelation Post => (GuildRelation)_data!;

    public override void OnConfirm() =>
        GuildScreens.Raise(GuildEvents.CS_Request_Kickedout, new[] { Post.id, Post.position, Post.positionID });

    protected override void OnInit()
    {
        m_des!.Text = this.GetText(QuestionText, 0, colour.PostText(Post.position), Post.name);
        ShowPrice(CommonFunction.GetPostPrice(Post.position) / 2);
    }
}
