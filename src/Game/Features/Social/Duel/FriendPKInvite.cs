namespace Lantern.Game.Features.Social;

/// <summary>A friend's invitation to a duel, which closes if it is not answered in time.</summary>
public class FriendPKInvite : UIBaseView
{
    public const string Template = "FriendPKInvite@01";
    public const string REFUSE = "FriendPKWaitrefuse", ACCEPT = "FriendPKWaitaccept";

    private const int TakenBackText = 320000, BeginsText = 320001, YouRefuseText = 320002, YouAcceptText = 320003, TooLateText = 320004;
    private const int No = 0, Yes = 1, SecondsToBegin = 3;

    [Bound] public Picture m_Head = null!;
    [Bound] public Label m_LabelLV = null!, m_labelName = null!, m_labelFighting = null!, m_labelTime = null!;
    [Bound] public Node m_accept = null!;

    private int _inviter, _secondsLeft = 20;

    public FriendPKInvite() => m_UIBaseType = UIBaseType.TipsBox;

    /// <param name="inviter">The friend's role id.</param>
    /// <param name="waited">For how many seconds he has waited already.</param>
    public void Init(int inviter, float waited = 0)
    {
        (_inviter, _secondsLeft) = (inviter, _secondsLeft - (int)waited);
        if (!FriendModuleVo.Instance.Getdic(FriendType.FRIEND).TryGetValue(inviter, out var friend))
        {
            Onrefuse();
            return;
        }
        m_Head.Name = Contenders.Portrait(friend.picture);
        (m_labelName.Text, m_LabelLV.Text) = (Contenders.Name(friend.name), Contenders.Level(friend.lvl));
        m_labelFighting.Text = CommonFunction.ChangeNumber(friend.Battle);
        m_labelTime.Text = $"{_secondsLeft}";
    }

    // If the invitation comes up unexpectedly, all its buttons ignore a tap that was meant for something else.
    protected override IEnumerable<Box> Traps => Node.Below<Box>();

    [Op]
    public void Onrefuse()
    {
        if (IsClosing) return;
        FriendModule.Answer(_inviter, No);
        CloseWith(YouRefuseText);
    }

    [Op]
    public void Onaccept()
    {
        if (IsClosing) return;
        this.CreateTipsText(YouAcceptText);
        m_accept.Shown = false;
        FriendModule.Answer(_inviter, Yes);

        // The server needs time to agree. Until then the card must not say that it is too late.
        _secondsLeft = Math.Max(_secondsLeft, SecondsToBegin);
    }

    protected override void OnInit()
    {
        Later(CountDown, 1, every: 1);
        Listen(REFUSE, _ => CloseWith(TakenBackText));
        Listen(ACCEPT, _ => CloseWith(BeginsText));
    }

    private void CountDown()
    {
        if (--_secondsLeft < 0) CloseWith(TooLateText);
        else m_labelTime.Text = $"{_secondsLeft}";
    }

    private void CloseWith(int text)
    {
        if (IsClosing) return;
        this.CreateTipsText(text);
        CloseView();
    }
}
