/*
 * Displays a boss, a central post and six places below it, with a list of posts that slides over
 * them. The tree is requested through CS_Request_Relation and drawn from Store.m_GuildRelate by
 * Draw. The list has its own route: a quick-look request is raised here or by FamilyPosGray, and
 * FamilyRelationPageUPdataLoopPool then fills the pool and slides it up. Scope, centre and the
 * list's position are kept in the store, so the rank icons and tree items share them with this
 * page.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>The tree of posts around one of them. The list of all posts of a rank slides up over it.</summary>
public class FamilyRelationPage() : GuildPage(OnCreateUPdata)
{
    /// <summary>Raised when a new tree has come.</summary>
    public const string OnCreateUPdata = "FamilyRelationPageCreateUPdata";

    private const int MasterStaysText = 610088, NoSuchPostText = 550035, MasterHasNoBranchText = 610180;
    private const int LowestRank = 5, Subordinates = 6, WholeGuild = 1, Branch = 2;
    /// <summary>
    /// Hidden is the list's Y when it is down; raised, it stands at 0.
    /// </summary>
    private const float SlideSeconds = 0.25f, Hidden = -460;

    /// <summary>The boss, the centre, then the places below it.</summary>
    [Bound] public List<FamilyRelationItem> m_item = [];
    [Bound] public Node m_line = null!, m_tweenPosition = null!;

    /// <summary>One for each rank: the player's own is marked, and in the list's head the one that is shown.</summary>
    [Bound] public List<Node> m_flag = [], postselect = [];
    [Bound] public List<Label> postLabel = [];
    [Bound] public Node m_PitchOn_All = null!, m_PitchOn_On = null!;
    [Bound] public Button m_BtnPitchOnshader = null!;
    [Bound] public LoopPool m_loopPool = null!;

    /// <summary>
    /// A centre rank without an entry in the dictionary counts as allowed.
    /// </summary>
    private static bool MayLookAtBranch => Store.m_ImmediateBossInfo.info.GetValueOrDefault(Store.CentrePostion, true);

    /// <summary>For the master at the top, the branch is the whole guild.</summary>
    private static bool IsMasterOnTop => Store is { RelationLightPostion: 1, m_familyInfo.post: 1 };

    /// <summary>
    /// Sends 0 in place of a post id; OnCentre in the items sends a real one.
    /// </summary>
    [Op] public void OnOwnPost() => GuildScreens.Raise(GuildEvents.CS_Request_Relation, 0);
    [Op] public void onClickinViteRefresh() => GuildScreens.Refresh(GuildEvents.CS_Request_Relation);
    [Op] public void OnClickGoDown() => GuildScreens.Raise(GuildEvents.FamilyRelationPagePlayUp, false);
    [Op] public void OnClickTip() => GuildScreens.Open<FamilyRelationPageTips>();

    [Op]
    public void BtnAll()
    {
        // The mark shows the scope already in use, so tapping it again requests nothing. It moves
        // on the FamilyRelationPagePitchOn event, not on the tap.
        if (!m_PitchOn_All.Shown) Look(WholeGuild);
    }

    [Op]
    public void BtnOn()
    {
        // The refusals come before the check of the mark, so a blocked branch explains itself on
        // every tap.
        if (!MayLookAtBranch) this.CreateTipsText(NoSuchPostText);
        else if (IsMasterOnTop) this.CreateTipsText(MasterHasNoBranchText);
        else if (!m_PitchOn_On.Shown) Look(Branch);
    }

    [Op]
    public void OnClickUpBtn()
    {
        // FamilyBuyPanel reads this flag while opening, and ShowMoves may have left it false.
        Store.isbuy = true;
        if (Store.m_familyInfo.post == 1) this.CreateTipsText(MasterStaysText);
        else GuildScreens.Open<FamilyBuyPanel>();
    }

    protected override void RegistEvent()
    {
        base.RegistEvent();
        Listen(GuildEvents.FamilyRelationPageUPdataLoopPool, _ => OnUPdataLoopPool());
        Listen(GuildEvents.FamilyRelationPagePlayUp, up => OnPlayUp(up is true));
        Listen(GuildEvents.FamilyRelationPageSetPosition, OnSetPosition);
        Listen(GuildEvents.FamilyRelationPagePitchOn, mode => OnPitchOn((int)mode!));
        Listen(GuildEvents.FamilyRelationPageSetSign, post => OnSetSign((int)post!));
    }

    protected override void OnShown() => SetHide();

    /// <summary>The tab opens with the list down.</summary>
    private void SetHide()
    {
        // Flag and position are reset together. If the flag stayed true with the list down,
        // OnPlayUp would take the next request to raise it as already done.
        Store.isState = false;
        m_tweenPosition.StopTweens();
        m_tweenPosition.Position = m_tweenPosition.Position with { Y = Hidden };
    }

    protected override void Draw()
    {
        var tree = Store.m_GuildRelate;
        // Runs before the check for a centre, so the player's rank is marked even while no tree is
        // there.
        FlagPositions(Store.m_familyInfo.post);
        if (tree.mine is not { } centre) return;
        // The master has nobody above, so a post at position 1 hides the boss and the line to it.
        var hasBoss = centre.position != 1 && tree.Boss != null;
        (m_line.Shown, m_item[0].Node.Shown, m_item[1].Node.Shown) = (hasBoss, hasBoss, true);
        if (hasBoss) m_item[0].SetInit(tree.Boss!);
        m_item[1].SetInit(centre);
        // Places 0 to 5 use m_item[2] to m_item[7], after the boss and the centre, so the list
        // needs eight items. Places beyond the subordinates received are drawn as missing posts.
        for (var place = 0; place < Subordinates; place++)
        {
            m_item[place + 2].Node.Shown = true;
            if (tree.SubordinateList.ElementAtOrDefault(place) is { } post) m_item[place + 2].SetInit(post);
            else m_item[place + 2].ShowNoPost(place);
        }
    }

    private static void Look(int mode)
    {
        (Store.isClickLeader, Store.isIgnoreError, Store.AllorOn, Store.isAllorOn) = (false, false, mode, false);
        // Look clears isAllorOn first, so later taps on the rank icons keep the scope chosen here
        // instead of deriving it from the player's post.
        GuildScreens.Raise(GuildEvents.CS_Requset_GuildQuickLookData, new[] { mode, Store.CentrePostion, Store.CentrePostionId });
    }

    private void OnUPdataLoopPool()
    {
        // The rows are filled before the slide begins.
        m_loopPool.Show(Store.GetGuildRelateList());
        OnPlayUp(up: true);
    }

    private void OnPlayUp(bool up)
    {
        // Several taps ask for the list to go down; when it is already there, or on its way, the
        // running tween is left alone.
        if (up == Store.isState) return;
        Store.isState = up;
        m_tweenPosition.StopTweens();
        m_tweenPosition.MoveTo(m_tweenPosition.Position with { Y = up ? 0 : Hidden }, SlideSeconds);
    }

    private void OnSetPosition(object? post) => FlagPositions((int)post!);

    /// <summary>Marks the rank of the player's own post.</summary>
    private void FlagPositions(int post)
    {
        // Ranks start at 1 and the list at 0, so rank 3 shows m_flag[2]; a post outside the list
        // clears all flags.
        foreach (var (index, flag) in m_flag.Index()) flag.Shown = index + 1 == post;
    }

    private void OnPitchOn(int mode)
    {
        (m_PitchOn_All.Shown, m_PitchOn_On.Shown) = (mode == WholeGuild, mode == Branch);
        // Grey under the same two conditions that make BtnOn refuse. The button still takes taps,
        // which is how the player gets the reason.
        m_BtnPitchOnshader.Node.Need<Picture>().Gray = IsMasterOnTop || !MayLookAtBranch;
    }

    private void OnSetSign(int rank)
    {
        // The head has no entry for the master, so rank 1 leaves the earlier marks as they are.
        if (rank < 2) return;
        // Ranks 2 to 5 map to entries 0 to 3 of both lists.
        for (var post = 2; post <= LowestRank; post++)
        {
            postselect[post - 2].Shown = post == rank;
            postLabel[post - 2].Text = post == rank ? colour.PostText(post) : GuildPosts.GetPostName(post).In(colour.gray);
        }
    }
}

/// <summary>What the posts are about, in four paragraphs.</summary>
public class FamilyRelationPageTips : GuildPopup
{
    private const int TreeText = 610175, BranchText = 610177, PriceText = 610176, RemovalTexts = 610178;
    private const string Half = "50%";

    [Bound] public List<Label> m_labels = [];

    protected override void OnInit()
    {
        m_labels[0].Text = this.GetText(TreeText);
        m_labels[1].Text = this.GetText(PriceText, 0, Half.In(colour.redInk), Half.In(colour.greenInk));
        m_labels[2].Text = this.GetText(BranchText);
        // Joins three variants of one text in the order 0, 2, 1, with the last in red.
        m_labels[3].Text = this.GetText(RemovalTexts) + this.GetText(RemovalTexts, 2) + this.GetText(RemovalTexts, 1).In(colour.redInk);
    }
}
