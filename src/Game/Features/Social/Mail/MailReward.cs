namespace Lantern.Game.Features.Social;

/// <summary>An opened mail with its goods.</summary>
public class MailReward : UIBaseView
{
    private const int ExpiredText = 11410012, TakenText = 11410013;

    // Without the seconds.
    private const int TimeLength = 16;

    // The letter's room, from below its head to its goods or to the button.
    private const float Top = 92, AboveGoods = -66, AboveButton = -178, Gap = 8, ShortLetter = 90;

    [Bound] public Label m_MailName = null!, m_Content = null!, m_Sender = null!, m_SendData = null!, m_until = null!;
    [Bound] public Grid m_UIGrid = null!;
    [Bound] public Panel m_ContentPanel = null!;
    /// <summary>Stands on the paper that a short letter leaves free.</summary>
    [Bound] public Node m_street = null!;

    [Bound] public Node m_pieces = null!;
    [Bound] public Node m_ReadState = null!, m_Annex = null!, m_ReceiveBtn = null!, m_GetedBtn = null!, m_GoToBtn = null!,
        m_Received = null!;

    private Scroller m_ContentScrollView => m_ContentPanel.Node.Need<Scroller>();

    public MailReward() => m_UIBaseType = UIBaseType.MailReward;

    public MailInfo mailInfo => (MailInfo)_data!;

    [Op] public void OnClickCloseBtn() => UIManager.Instance.ClosePanel(UIConfig.MailReward);

    [Op]
    public void OnClickReceiveBtn()
    {
        if (mailInfo.isExpired) this.CreateTipsText(ExpiredText);
        else if (mailInfo.isReceive) this.CreateTipsText(TakenText);
        else if (mailInfo.isAttach) DispatchMethod.dispatchEvent(SocialEvents.ITEM_CS_PICKEMAIL, mailInfo);
    }

    [Op]
    public void OnClickGoToBtn()
    {
        if (mailInfo.isRead) return;
        DispatchMethod.dispatchEvent(SocialEvents.CS_READ_EMAIL, mailInfo);
        if (m_Content.Text.Split("[url=") is [_, var rest, ..] && rest.IndexOf(']') is > 0 and var end) Device.OpenLink(rest[..end]);
    }

    public void InitUI()
    {
        var mail = mailInfo;
        var text = mail.content.Replace("&lt;", "<").Replace("&gt;", ">").Replace("\\n", "\n");
        if (mail.isQuestionMail) text = text.Replace('#', ':').Replace("{0}", $"{RoleManager.Instance.GetMyId32()}");
        (m_MailName.Text, m_Content.Text, m_Sender.Text, m_SendData.Text) = (mail.mailTitle, text, mail.sender, mail.startDateString);

        m_until.Text = DisplayLanguage.Pick($"留到 {mail.endDateString[..TimeLength]}", $"Kept until {mail.endDateString[..TimeLength]}");

        var bottom = mail.isAttach ? AboveGoods : AboveButton;
        m_ContentPanel.Clip = new Rect(0, (Top + bottom) / 2, m_ContentPanel.Width, Top - bottom);
        ShowPieces(CommonFunction.ResolveStringToList(text, '{', '}'));

        (m_ReadState.Shown, m_Annex.Shown, m_Received.Shown) = (mail.isRead, mail.isAttach, mail.isReceive);
        m_street.Shown = !mail.isAttach && m_Content.TextHeight is > 0 and < ShortLetter;
        RewardList.Show(m_UIGrid, mail.GoodList, template: "MailGoodItem@01");
        m_GetedBtn.Shown = mail.isReceive || !mail.isAttach;
        m_GoToBtn.Shown = mail is { isQuestionMail: true, isReceive: false, isRead: false };
        m_ReceiveBtn.Shown = !m_GetedBtn.Shown && !m_GoToBtn.Shown;
    }

    // If the text has pieces in braces, they are formatted one by one and replace the whole letter.
    private void ShowPieces(List<string> pieces)
    {
        foreach (var old in m_pieces.Children) old.Destroy();
        if (pieces.Count == 0) return;
        m_Content.Text = "";
        var top = 0f;
        foreach (var piece in pieces)
        {
            var label = m_pieces.AddRow<Label>("MailLabel@01");
            LabelFactory.Static_Process(piece.Replace("'", " "), label);
            label.Node.Position = new Vector3(-label.Wrap / 2, top, 0);
            top -= label.TextHeight + Gap;
        }
    }

    protected override void OnInit()
    {
        Listen(SocialEvents.UI_UPDATE_MAIL_ALL, _ => UpdateMailList());
        Listen(SocialEvents.UI_UPDATE_MAIL_ONE, changed => UpdataData((MailInfo)changed!));
        UpdateMailList();
        m_ContentScrollView.ToStart();
    }

    private void UpdataData(MailInfo changed)
    {
        if (changed.mailId == mailInfo.mailId) UpdateMailList();
    }

    // A mail that was deleted meanwhile stays on the page.
    private void UpdateMailList()
    {
        _data = MailVo.Instance.GetMail(mailInfo.mailId) ?? mailInfo;
        InitUI();
    }
}
