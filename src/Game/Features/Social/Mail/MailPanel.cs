namespace Lantern.Game.Features.Social;

/// <summary>The mailbox: all mails in a recycled list, and the buttons that take or delete many at once.</summary>
public class MailPanel : UIBaseView
{
    public const string Template = UIConfig.MailView;

    /// <summary>Up to so many rows leave room for the scene below them.</summary>
    private const int FewRows = 2;

    private const int AskDeleteText = 11410008, AskTakeText = 11410009, NoneToDeleteText = 11410010, NoneToTakeText = 11410011;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public Node m_NoMailTips = null!, m_Quiet = null!, m_unread = null!;

    /// <summary>The tabs for all mail, and for letters from people met on the road.</summary>
    [Bound] public Toggle m_System = null!, m_Adventure = null!;
    [Bound] public Button m_GetBtn = null!;
    [Bound] public Label m_Coin = null!, m_diamond = null!;

    private List<MailInfo> listQ = [];
    private CellRows<MailItem, MailInfo>? _rows;

    public MailPanel() => m_UIBaseType = UIBaseType.MailPanel;

    [Op] public void OnChangeSystem() => UpdateMailItems();
    [Op] public void OnChangeAdventure() => UpdateMailItems();

    [Op] public void OnClickClosePanel() => UIManager.Instance.ClosePanel(Template);

    [Op]
    public void OnClickDeleteAll()
    {
        if (MailVo.Instance.IsOneKeyDelete) Tips.CreateTipsBox(OnClickOneKeyDelete, this.GetText(AskDeleteText));
        else this.CreateTipsText(NoneToDeleteText);
    }

    [Op]
    public void OnClickGetAll()
    {
        if (MailVo.Instance.IsOneKeyGet) Tips.CreateTipsBox(OnClickOneKeyGet, this.GetText(AskTakeText));
        else this.CreateTipsText(NoneToTakeText);
    }

    public void UpdateMailItems()
    {
        var all = MailVo.Instance.GetMailList();
        listQ = m_Adventure.Value ? all.FindAll(mail => mail.IsLetter) : all;
        m_unread.Shown = all.Exists(mail => mail is { IsLetter: true, isRead: false });
        _rows?.Show(listQ, stay: true);
        (m_NoMailTips.Shown, m_Quiet.Shown) = (listQ.Count == 0, listQ.Count <= FewRows);

        // It can still be pressed, and then says that there is nothing.
        m_GetBtn.Normal = MailVo.Instance.IsOneKeyGet ? "button_primary" : m_GetBtn.Disabled;
        RefreshCurrency();
    }

    public void RefreshCurrency() =>
        (m_Coin.Text, m_diamond.Text) =
            (CommonFunction.ChangeNumber(RoleManager.Instance.GetGold()), CommonFunction.ChangeNumber(RoleManager.Instance.GetMoney()));

    protected override void OnInit()
    {
        Listen(SocialEvents.UI_UPDATE_MAIL_ALL, _ => UpdateMailItems());
        Listen(SocialEvents.CC_REFRESH_PROP, _ => RefreshCurrency());
        _rows = new(m_UIWrapcontent, m_UIViewContents, 1,
            row => GoodsLook.Make<MailItem>(UIConfig.MailItem, row), (item, mail) => item.SetItemInfo(mail));
        UpdateMailItems();
    }

    private static void OnClickOneKeyGet() => DispatchMethod.dispatchEvent(SocialEvents.ITEM_CS_PICKEMAIL);

    private static void OnClickOneKeyDelete() => DispatchMethod.dispatchEvent(SocialEvents.CS_DELETE_EMAIL);
}
