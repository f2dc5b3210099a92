namespace Lantern.Game.Features.Guild;

/// <summary>The menu of what can be done with a member or a post.</summary>
public class FamilyMemberButton() : GuildPopup(GuildEvents.FamilyMemberButtonDESTROY)
{
    private const int FriendText = 9049, KickText = 9971, CardText = 9066, BranchText = 9067, RemoveText = 9068;
    private const int RecruitText = 9996, TakeText = 9974, LowestRank = 5;

    [Bound] public List<Button> m_items = [];
    [Bound] public Label m_title = null!;

    private Menu Shown => (Menu)_data!;

    public static void OpenFor(GuildMemberInfo member) => GuildScreens.Open<FamilyMemberButton>(new Menu(member.Name,
        new(CardText, true, () => GuildScreens.Raise(GuildEvents.CS_Request_GuildMemberMessage, member.Id)),
        new(FriendText, !CommonFunction.IsMyId(member.Id), () => FriendModule.Apply(member.Id)),
        new(KickText, MayRemove(member.post), () =>
        {
            GuildScreens.Raise(GuildEvents.FamilyGuildOpenView, GuildType.RELATION);
            GuildScreens.Raise(GuildEvents.CS_Request_Relation, member.positionID);
        })));

    public static void OpenFor(GuildRelation post)
    {
        var rank = Store.m_familyInfo.post;
        var branch =
            new Entry(BranchText, post.position < LowestRank, () => GuildScreens.Raise(GuildEvents.CS_Request_Relation, post.positionID));
        var card = new Entry(CardText, true, () => GuildScreens.Raise(GuildEvents.CS_Request_GuildMemberMessage, post.id));
        var remove = new Entry(RemoveText, MayRemove(post.position), () => GuildScreens.Open<FamilyKickOutPage>(post));
        var take = new Entry(TakeText, rank != 1, () => GuildScreens.Open<FamilyBuyPage>(post));
        var mayRecruit = Store.Rights.recruit == 1 && rank < post.position;
        var recruit = new Entry(RecruitText, mayRecruit, () => GuildScreens.Open<FamilyCustomers>(post));
        GuildScreens.Open<FamilyMemberButton>(post.IsHeld
            ? new Menu(post.name, card, branch, remove)
            : new Menu(CommonFunction.GetPostName(post.position), take, recruit, branch));
    }

    [Op]
    public void OnItem(Node item)
    {
        if (IsClosing) return;
        OnClose();
        Shown.Entries[item.Place].Do();
    }

    protected override void OnInit()
    {
        m_title.Text = Shown.Title;
        foreach (var (item, entry) in m_items.Zip(Shown.Entries))
            (item.Enabled, item.Node.Below<Label>()[0].Text) = (entry.IsAllowed, this.GetText(entry.Text));
    }

    private static bool MayRemove(int rank) => Store.Rights.expulsion == 1 && Store.m_familyInfo.post < rank;

    private sealed record Entry(int Text, bool IsAllowed, Action Do);

    private sealed record Menu(string Title, params Entry[] Entries);
}
