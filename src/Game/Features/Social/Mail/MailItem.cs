namespace Lantern.Game.Features.Social;

/// <summary>One row of the mailbox.</summary>
public class MailItem : UIBasePanel
{
    private const int TimeLeftText = 11410007, GoodsShown = 3;

    [Bound] public Label m_contentName = null!, m_fromName = null!, m_dateTf = null!, m_timeRemainder = null!;
    [Bound] public Picture m_Row = null!, m_typeIcon = null!;
    [Bound] public Grid m_Goods = null!;
    [Bound] public Node m_New = null!, m_Readed = null!;

    public MailInfo? _curMailInfo;

    private int _hoursShown = -1;

    public void SetItemInfo(MailInfo mail)
    {
        _curMailInfo = mail;
        (m_contentName.Text, m_fromName.Text, m_dateTf.Text) = (mail.mailTitle, mail.sender, mail.startDateString);
        m_Row.Name = mail.IsFinished ? "row_off" : "row";
        m_typeIcon.Name = (mail.IsFinished, mail.isAttach, mail.isRead) switch
        {
            (true, _, _) => "NotReward_02", (_, true, false) => "Reward_01", (_, true, true) => "Reward_02",
            _ => mail.info != null ? "mail-guild" : "NotReward_01",
        };
        (m_New.Shown, m_Readed.Shown) = (!mail.IsFinished, mail.isReceive);
        RewardList.Show(m_Goods, mail.isReceive ? [] : [.. mail.GoodList.Take(GoodsShown)]);
        ShowTimeLeft();
    }

    [Op]
    public void ShowMailInfo()
    {
        if (_curMailInfo is not { isExpired: false } mail) return;

        // A question mail counts as read only after its link was visited, which its own page reports.
        if (!mail.isRead && !mail.isQuestionMail) DispatchMethod.dispatchEvent(SocialEvents.CS_READ_EMAIL, mail);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, nameof(UISoundType.OpenMail));
        if (mail.info is MailGuildInviteInfo invitation) GuildScreens.Open<FamilyInvitePage>(invitation);
        else UIManager.Instance.OpenPanel(UIConfig.MailReward, mail);
    }

    protected override void OnFrame() => ShowTimeLeft();

    private void ShowTimeLeft()
    {
        var hours = (int)Math.Max(0, (_curMailInfo?.SecondsLeft ?? 0) / 3600);
        if (hours == _hoursShown) return;
        _hoursShown = hours;
        m_timeRemainder.Text = this.GetText(TimeLeftText, 0, hours / 24, hours % 24);
    }
}
