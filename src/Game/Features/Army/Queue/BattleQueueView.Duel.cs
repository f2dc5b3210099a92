namespace Lantern.Game.Features.Army;

// Lining up for a duel with a friend. Both have half a minute, and the duel begins when both are ready.
public partial class BattleQueueView
{
    private const int LeaveText = 320007, ReadyText = 9960, WaitText = 9007;
    private const int TimeIsUp = 0, HasLeft = 1;

    // For the player and for the friend.
    private static readonly (int Own, int Friends) LateTexts = (320008, 320009), LeftTexts = (320010, 320011);

    [Bound] public Node m_Confirm = null!, m_Ready = null!, m_wait = null!;
    [Bound] public Label m_LabelReady = null!;
    [Bound] public FriendCountDowm m_countDown = null!;

    // 1 until the player is ready, then 0.
    private int StatePK = 1;

    [Op]
    public void OnReadyPK()
    {
        var isReady = StatePK == 1;
        if (isReady) OnConfirmBattleQueue();
        RoleManager.Request(SocialEvents.CS_ReadyState, Store.PKid, StatePK);
        StatePK = 1 - StatePK;
        (m_wait.Shown, m_countDown.Node.Shown, m_countDown.isShop) = (isReady, !isReady, !isReady);
        m_LabelReady.Text = this.GetText(isReady ? WaitText : ReadyText);
    }

    private void PrepareDuel()
    {
        (m_Ready.Shown, m_Confirm.Shown) = (true, false);

        // A player who has changed the line-up but not pressed the button in time counts as ready.
        m_countDown.LastSecond = () =>
        {
            if (_isEdited && StatePK == 1) OnReadyPK();
        };
        Listen(SocialEvents.PKOvertime, OnPKOvertime);
    }

    // The time may run out before the question is answered, so it closes with the screen.
    private void AskToLeave()
    {
        var box = Tips.CreateTipsBox(() =>
        {
            RoleManager.Request(SocialEvents.CS_QuitPK, Store.PKid, 1);
            QuitView();
        }, this.GetText(LeaveText));
        onDestory += _ => CommonTool.Destroy(box.Node);
    }

    /// <summary>
    /// The time is up, or one of the two has left: [reason, role id]. Without a payload, this client's own countdown has ended.
    /// </summary>
    private void OnPKOvertime(object? payload)
    {
        var (reason, who) = payload is List<object> and [var kind, var id, ..]
            ? (CommonTool.ToInt32(kind), id) : (TimeIsUp, RoleManager.Instance.GetMyId());
        var texts = reason == HasLeft ? LeftTexts : LateTexts;
        this.CreateTipsText(RoleChecks.IsMyId(who) ? texts.Own : texts.Friends);
        QuitView();
    }

    private void QuitView()
    {
        Store.isFriendPK = false;
        DispatchMethod.dispatchEvent(ArmyEvents.Remove_BattleQueueView);
    }
}
