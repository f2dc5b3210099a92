/*
 * Shows another player's card from a reply. Open unpacks the record into a RankLookAtInfo and Init
 * draws it with the army, keeping _roleId and _info for the buttons. The buttons only send
 * requests or hand over to other modules; their look changes when one of FriendPanel.Relations is
 * announced and ShowRelation reads FriendModuleVo again.
 */
namespace Lantern.Game.Features.Competition;

/// <summary>The card of a player on a board, with the army and a way to make friends.</summary>
public class RankLookAt : UIBaseView
{
    public const string Template = "RankLookAt@01";
    public const int NoGuildText = 9057;

    private const int ChatTexts = 250003;

    [Bound] public Picture head = null!;
    [Bound] public Label playerName = null!, level = null!, guild = null!, blockText = null!;
    [Bound] public Node btnAddFriend = null!, btnRemoveFriend = null!, btnBlock = null!;
    [Bound] public Grid army = null!;

    private int _roleId;
    private RankLookAtInfo _info = null!;

    /// <summary>
    /// Looked up at each use, so the button's text and the request sent by OnBlock follow the
    /// present blacklist.
    /// </summary>
    private bool IsBlocked => FriendModuleVo.Instance.blacklist.ContainsKey(_roleId);

    /// <summary>Shows the card and the line-up of a reply.</summary>
    public static void Open(string record, string lineUp)
    {
        // A record without fields opens nothing. A missing key counts as an empty text or 0, so a
        // partial record still gives a card.
        if (CommonFunction.GetGetUnserializeFormDicPack(record) is not { Count: > 0 } card) return;
        var info = new RankLookAtInfo(
            Text("name"), Number("lvl"), DisplayLanguage.NameOf(Text("facName")), Number("picture"), Number("roleSID"));
        UIManager.Instance.Open<RankLookAt>(Template)?.Init(info, QueueInfo.ListOf(lineUp));

        string Text(string key) => card.GetValueOrDefault(key, "");
        int Number(string key) => ColumnText.IntOrZero(Text(key));
    }

    public void Init(RankLookAtInfo info, IEnumerable<QueueInfo> units)
    {
        (_roleId, head.Name, level.Text) = (info.roleSID, Contenders.Portrait(info.picture), Contenders.Level(info.lvl));
        _info = info;
        // The word "null" is treated like an empty name, so that it is not shown as a guild.
        guild.Text = info.facName is "" or "null" ? this.GetText(NoGuildText) : info.facName;
        Contenders.ShowName(playerName, info.name, info.roleSID);
        Contenders.ShowArmy(army, units);
        ShowRelation();
    }

    [Op] public void OnAddFriend() => FriendModule.Apply(_roleId);

    /// <summary>
    /// The request is handed to the box as its action, so the tap itself removes nobody.
    /// </summary>
    [Op]
    public void OnRemoveFriend() => Tips.CreateTipsBox(() => DispatchMethod.dispatchEvent(SocialEvents.CS_DelFriend, _roleId),
        this.GetText(FriendModule.ListTexts, 5, playerName.Text));

    /// <summary>
    /// The second value asks for the opposite of the present state: 0 for a player on the
    /// blacklist, 1 for one who is not.
    /// </summary>
    [Op]
    public void OnBlock() =>
        DispatchMethod.dispatchEvent(SocialEvents.CS_AddRemoveBlack, new object[] { _roleId, IsBlocked ? 0 : 1, _info.name });

    [Op]
    public void OnWhisper()
    {
        // The player's own card can be opened from a board too. Whispering to oneself only brings
        // a tip, and the card stays open.
        if (RoleChecks.IsMyId(_roleId))
        {
            this.CreateTipsText(ChatTexts, 4);
            return;
        }
        CloseView();
        ChatSystemMoudle.Whisper(_roleId, _info.name, _info.picture);
    }

    public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.VipView;

    protected override void OnInit()
    {
        foreach (var news in FriendPanel.Relations) Listen(news, _ => ShowRelation());
    }

    private void ShowRelation()
    {
        // One of the two friend buttons is shown, never both, and the block button is hidden on
        // the player's own card.
        var isFriend = FriendModuleVo.Instance.CheckIsFriend(_roleId);
        (btnAddFriend.Shown, btnRemoveFriend.Shown, btnBlock.Shown) = (!isFriend, isFriend, !RoleChecks.IsMyId(_roleId));
        // Text 3 goes with a blocked player and text 2 with the others, in step with the 0 or 1
        // that OnBlock sends.
        blockText.Text = this.GetText(FriendModule.BlacklistTexts, IsBlocked ? 3 : 2);
    }
}
