namespace Lantern.Game.Features.Social;

/// <summary>The friends window: friends with their gifts, applications, and players to add.</summary>
public class FriendPanel : UIBaseView
{
    /// <summary>A list has come, or something has changed in one.</summary>
    public const string CreateFriend = "CreateFriend", CreateApply = "CreateApply", CreateRandom = "FriendPanelCreateFriend",
        CS_DonatePhy = "FriendPanelCS_DonatePhy", CS_ReceivePhy = "FriendPanelCS_ReceivePhy", CS_AgreeFriend = "FriendPanelCS_AgreeFriend",
        CS_RefuseFriend = "FriendPanelCS_RefuseFriend";

    /// <summary>An application is being refused; its value is who applied.</summary>
    public const string FriendSID = "FriendPanelFriendSID";

    /// <summary>The card of somebody on the lists has come.</summary>
    public const string CS_LookInfo = "FriendPanelCS_LookInfo";

    /// <summary>Somebody has become a friend, or anything else between two players has changed.</summary>
    public const string UI_Reload = "FriendPanelSetUI";

    /// <summary>The events after which somebody may have become a friend, or may have stopped being one.</summary>
    public static readonly string[] Relations = [UI_Reload, CreateFriend];

    /// <summary>A badge has lit up.</summary>
    public const string FRIENDREDDOT = "FriendPanelfriendRedDot", FRIENDPRENTREDDOT = "FriendPanelfriendPrentRedDot";

    private static readonly Dictionary<string, FriendType> ListOfNews = new()
    {
        [CS_DonatePhy] = FriendType.FRIEND, [CS_ReceivePhy] = FriendType.FRIEND,
        [CreateApply] = FriendType.APPLY, [CS_AgreeFriend] = FriendType.APPLY,
        [CreateRandom] = FriendType.ADD,
    };

    /// <summary>Up to so many rows leave room for the scene below them.</summary>
    private const int FewRows = 2;

    private const int OneRefused = 1, AllRefused = 6;
    private const int CountTexts = 260001, EmptyTexts = 260002, RefreshedText = 260029;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public Label FriendCount = null!, m_Empty = null!;
    [Bound] public TextInput InputFind = null!;
    [Bound] public Node friendRedDot = null!, PrentedRedDot2 = null!, m_Quiet = null!;

    /// <summary>The buttons under each list, in the order of <see cref="FriendType"/>.</summary>
    [Bound] public List<Node> FrendButtons = [];

    public FriendType m_type;

    /// <summary>Whose application was refused last.</summary>
    private int applicantId;
    private CellRows<FriendAllItem, FriendAllInfo>? _rows;

    public FriendPanel() => m_UIBaseType = UIBaseType.EconomyView;

    private static FriendModuleVo Store => FriendModuleVo.Instance;

    [Op] public void OnQuit() => DispatchMethod.dispatchEvent(SocialEvents.FRIEND_MODEL_REMOVE);
    [Op] public void GetFriendLis() => Turn(FriendType.FRIEND, SocialEvents.CS_GetRelations);
    [Op] public void GetApplyList() => Turn(FriendType.APPLY, SocialEvents.CS_GetApply);
    [Op] public void AddFriend() => Turn(FriendType.ADD, SocialEvents.CS_RandFriend);

    [Op] public void OnOnekeySet() => AskForAll(SocialEvents.CS_DonatePhy, FriendModule.ApplyTexts, 3);
    [Op] public void OnOnekeyGet() => AskForAll(SocialEvents.CS_ReceivePhy, FriendModule.ApplyTexts, 3);
    [Op] public void OnAllAgree() => AskForAll(SocialEvents.CS_AgreeFriend, FriendModule.ListTexts, 0);
    [Op] public void OnAllDisAgree() => AskForAll(SocialEvents.CS_RefuseFriend, FriendModule.ListTexts, 0);

    [Op]
    public void OnRefresh()
    {
        DispatchMethod.dispatchEvent(SocialEvents.CS_RandFriend);
        this.CreateTipsText(RefreshedText);
    }

    [Op]
    public void OnFind()
    {
        if (InputFind.Text.Trim() is not "" and var text)
        {
            Store.ClearFriendAdd();     // the search may find nobody
            DispatchMethod.dispatchEvent(SocialEvents.CS_CheckFriend, text);
        }
        else
        {
            this.CreateTipsText(FriendModule.ListTexts, 4);
        }
    }

    [Op]
    public void OnAllApply()
    {
        List<int> ids = [.. Store.Getdic(FriendType.ADD).Keys];
        if (ids.Count == 0) this.CreateTipsText(FriendModule.ListTexts, 3);
        foreach (var id in ids) FriendModule.Apply(id, oneOfMany: true);
    }

    public void InitList(bool isReposition)
    {
        var rows = Store.Getdic(m_type).Values;
        _rows?.Show([.. m_type == FriendType.ADD ? rows.OrderBy(row => !row.IsOnlist) : rows.OrderByDescending(row => row.Battle)],
            stay: !isReposition);
        (m_Empty.Node.Shown, m_Empty.Text, m_Quiet.Shown) = (rows.Count == 0, this.GetText(EmptyTexts, (int)m_type), rows.Count <= FewRows);
        ChanggeFrendLight();
        SetFriend();
        if (m_type == FriendType.APPLY) Store.SeeApplications();
        if (m_type == FriendType.FRIEND) Store.isPressendRed = false;
        ShowBadges();
    }

    protected override void OnInit()
    {
        foreach (var news in Relations) Listen(news, _ => InitList(isReposition: false));
        Listen(FriendSID, id => applicantId = (int)id!);
        Listen(CS_RefuseFriend, id => OnRefused((int)id!));
        Listen(CS_LookInfo, reply => ChatItem2.Open((Reply)reply!));
        Listen(FRIENDREDDOT, _ => ShowBadges());
        Listen(FRIENDPRENTREDDOT, _ => ShowBadges());
        foreach (var (news, list) in ListOfNews)
        {
            Listen(news, _ =>
            {
                if (list == m_type) InitList(isReposition: false);
            });
        }
        _rows = new(m_UIWrapcontent, m_UIViewContents, 1,
            row => GoodsLook.Make<FriendAllItem>(FriendAllItem.Template, row), (item, info) => item.SetInit(info, m_type));
        GetFriendLis();
    }

    private void OnRefused(int id)
    {
        this.CreateTipsText(FriendModule.ApplyTexts, id == applicantId ? OneRefused : AllRefused);
        if (m_type == FriendType.APPLY) InitList(isReposition: false);
    }

    /// <summary>Shows the buttons of the list.</summary>
    private void ChanggeFrendLight()
    {
        foreach (var (list, buttons) in FrendButtons.Index()) buttons.Shown = list == (int)m_type;
    }

    /// <summary>How many there are of friends, or of applications.</summary>
    private void SetFriend()
    {
        var counted = m_type == FriendType.APPLY ? FriendType.APPLY : FriendType.FRIEND;
        FriendCount.Text = this.GetText(CountTexts, (int)counted, Store.Getdic(counted).Count);
    }

    private void ShowBadges() => (friendRedDot.Shown, PrentedRedDot2.Shown) = (Store.isApplyRed, Store.isPressendRed);

    private void Turn(FriendType list, string request)
    {
        m_type = list;
        InitList(isReposition: true);
        DispatchMethod.dispatchEvent(request);
    }

    private void AskForAll(string request, int emptyText, int part)
    {
        if (Store.Getdic(m_type).Count > 0) DispatchMethod.dispatchEvent(request, 0);
        else this.CreateTipsText(emptyText, part);
    }
}
