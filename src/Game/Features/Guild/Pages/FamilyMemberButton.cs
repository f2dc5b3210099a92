namespace Lantern.Game.Features.Guild;

/// <summary>The menu of what can be done with a member or a post.</summary>
public class FamilyMemberButton() : GuildPopup(GuildEvents.FamilyMemberButtonDESTROY)
{
    private const int FriendText = 9049, ChatText = 9970, KickText = 9971, OfferText = 610080, CardText = 9066, BranchText = 9067;
    private const int RemoveText = 9068, RecruitText = 9996, TakeText = 9974, LowestRank = 5, BlockedPart = 5, ChatTexts = 250003;

    [Bound] public List<Button> m_items = [];
    [Bound] public Label m_title = null!;

    private Menu Shown => (Menu)_data!;

    public static void OpenFor(GuildMemberInfo member)
    {
        var isOther = !CommonFunction.IsMyId(member.Id);
        GuildScreens.Open<FamilyMemberButton>(new Menu(member.Name,
            new(FriendText, isOther, () => FriendModule.Apply(member.Id)),
            new(ChatText, isOther, () => Whisper(member)),
            new(KickText, Store.m_familyInfo.post < member.post, () =>
            {
                GuildScreens.Raise(GuildEvents.FamilyGuildOpenView, GuildType.RELATION);
                GuildScreens.Raise(GuildEvents.CS_Request_Relation, member.positionID);
            }),
            new(OfferText, Store.Rights.recruit == 1 && isOther && Store.m_familyInfo.post < member.post,
                () => GuildScreens.Open<FamilySubordinatePage>(member))));
    }

    /// <summary>What can be done with a post hangs on whose it is.</summary>
    public static void OpenFor(GuildRelation post)
    {
        Store.TempGuildRelation = post;
        var own = Store.m_familyInfo.post;
        var branch =
            new Entry(BranchText, post.position < LowestRank, () => GuildScreens.Raise(GuildEvents.CS_Request_Relation, post.positionID));
        Entry Recruit(bool may) => new(RecruitText, may, () => GuildScreens.Open<FamilyCustomers>(post));
        Entry[] entries = post.State switch
        {
            GuildRelationState.Default => [],
            GuildRelationState.Solicit => [Recruit(true), branch],
            GuildRelationState.OtherSolicit =>
                [new(TakeText, own != 1, () => GuildScreens.Open<FamilyJumpPage>(post)), Recruit(false), branch],
            _ =>
            [
                new(CardText, true, () => GuildScreens.Raise(GuildEvents.CS_Request_GuildMemberMessage, post.id)), branch,
                new(RemoveText, own < post.position, () => GuildScreens.Open<FamilyKickOutPage>(post)),
            ],
        };
        if (entries.Length > 0)
            GuildScreens.Open<FamilyMemberButton>(new Menu(post.IsHeld ? post.name : CommonFunction.GetPostName(post.position), entries));
    }

    private static void Whisper(GuildMemberInfo member)
    {
        if (FriendModuleVo.Instance.blacklist.ContainsKey(member.Id))
        {
            typeof(FamilyMemberButton).CreateTipsText(ChatTexts, BlockedPart);
            return;
        }
        ModulesManager.Instance.ClosePanel(GuildEvents.Family_MODEL_REMOVE);
        ChatSystemMoudle.Whisper(member.Id, member.Name, member.Icon);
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
        foreach (var (place, item) in m_items.Index())
        {
            item.Node.Shown = place < Shown.Entries.Length;
            if (item.Node.Shown) (item.Enabled, item.Node.Below<Label>()[0].Text) = (Shown.Entries[place].IsAllowed, this.GetText(Shown.Entries[place].Text));
        }
    }

    private sealed record Entry(int Text, bool IsAllowed, Action Do);

    private sealed record Menu(string Title, params Entry[] Entries);
}
