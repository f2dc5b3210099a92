namespace Lantern.Game.Features.Army;

// Lining up for a duel with a friend: both have half a minute, and it begins when both are ready.
public partial class BattleQueueView
{
    private const int LeaveText = 320007, ReadyText = 9960, WaitText = 9007;
    private const int TimeIsUp = 0, HasLeft = 1;

    // For the player and for the friend.
    private static readonly (int Own, int Friends) LateTexts = (320008, 320009), LeftTexts = (320010, 320011);

    [Bound] public Node m_Confirm = null!, m_duel = null!, m_wait = null!;
    [Bound] public Label m_ReadyText = null!;
    [Bound] public FriendCountDowm m_countDown = null!;

    private bool _isReady;

    [Op]
    public void OnReadyPK()
    {
        if (!_isReady) Store.CS_UpdateArenaPos();
        _isReady = !_isReady;
        RoleManager.Request(SocialEvents.CS_ReadyState, Store.PKid, _isReady ? 1 : 0);
        (m_wait.Shown, m_countDown.Node.Shown, m_countDown.isShop) = (_isReady, !_isReady, !_isReady);
        m_ReadyText.Text = this.GetText(_isReady ? WaitText : ReadyText);
    }

    private void PrepareDuel()
    {
        (m_duel.Shown, m_Confirm.Shown) = (true, false);
        Listen(SocialEvents.PKOvertime, OnPKOvertime);
    }

    private void AskToLeave() => Tips.CreateTipsBox(() =>
    {
        RoleManager.Request(SocialEvents.CS_QuitPK, Store.PKid, 1);
        QuitView();
    }, this.GetText(LeaveText));

    /// <summary>The time is up, as the screen itself says without a payload; or one has left: [reason, role id].</summary>
    private void OnPKOvertime(object? payload)
    {
        var (reason, who) = payload is List<object> and [var kind, var id, ..] ? (CommonTool.ToInt32(kind), id) : (TimeIsUp, RoleManager.Instance.GetMyId());
        var texts = reason == HasLeft ? LeftTexts : LateTexts;
        this.CreateTipsText(CommonFunction.IsMyId(who) ? texts.Own : texts.Friends);
        QuitView();
    }

    private void QuitView()
    {
        Store.isFriendPK = false;
        DispatchMethod.dispatchEvent(ArmyEvents.Remove_BattleQueueView);
    }
}
