namespace Lantern.Game.Features.Competition;

/// <summary>The past fights of the expedition, the newest first. At the end of the list it asks for older ones.</summary>
public class ExpeditionBattleRecord : UIBaseView
{
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Node empty = null!;

    private static ExpeditionVo Store => ExpeditionVo.Instance;

    public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EconomyView;

    protected override void OnInit()
    {
        Listen(CompetitionEvents.ExpeditionBattleRecordUI_UPDATE, Refresh);
        m_loopPool.m_function = AskForMore;
        Store.ForgetFights();
        AskForMore();
    }

    private static void AskForMore()
    {
        if (!Store.isDoneExpeditionBattleRecord)
            DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_Record, Store.m_ExpeditionBattleRecordInfo.Count);
    }

    private void Refresh(object? _)
    {
        m_loopPool.SetList(Store.GetExpeditionBattleRecordInfo());
        m_loopPool.ReSet();
        empty.Shown = m_loopPool.m_InfoList.Count == 0;
    }
}
