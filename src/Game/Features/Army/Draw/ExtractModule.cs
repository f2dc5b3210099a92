namespace Lantern.Game.Features.Army;

/// <summary>Opens the recruiting post and carries its messages.</summary>
public class ExtractModule : ModuleBase
{
    /// <summary>The number of the recruiting post among the views.</summary>
    private const int View = 5;

    private const float RollAfter = 0.5f;

    private readonly ExtractModel mExtractModel = new();

    public override void addEvents()
    {
        Badge(RedPointType.RecruitingEntry,
            _ => !LockFunction.Instance.IsLock(ModuleType.ExtractModule) && ExtractCountDown.Instance.HasFreeDraw);
        Listen(ArmyEvents.Extract_MODEL_ADD, ExtractAdd);
        Listen(ArmyEvents.Extract_MODEL_REMOVE, ExtractMove);
        Forward(ArmyEvents.CARD_CS_OPENCARDWINDOW);
        Listen(SocialEvents.SC_GetServerInfo_Ret, _ => AskForTheWaits());
        OnReply(ArmyEvents.CARD_SC_OPENCARDWINDOW_RET, OnSC_OPENCARDWINDOW_RET);
        OnReply(ArmyEvents.CARD_SC_PICKCARD_FREE_RET, OnSC_PICKCARD_FREE_RET);
        OnReply(ArmyEvents.CARD_SC_PICKCARD_RET, OnSC_PICKCARD_FREE_RET);
        OnReply(ArmyEvents.CARD_SC_OPENCARDUPDATETIME_RET, OnSC_CARD_SC_OPENCARDUPDATETIME_RET);
    }

    private void ExtractAdd(object? _) => mExtractModel.OpenView();

    private void ExtractMove(object? _) => mExtractModel.CloseView();

    // Waits go on while the machine sleeps. Afterwards the server sends its time again, and the waits are requested anew.
    private static void AskForTheWaits()
    {
        if (ExtractCountDown.Instance.IsServer) DispatchMethod.dispatchEvent(ArmyEvents.CARD_CS_OPENCARDWINDOW);
    }

    private static void OnSC_OPENCARDWINDOW_RET(Reply reply) => ExtractCountDown.Instance.Resolve(reply);

    // Free and paid draws are answered alike.
    private static void OnSC_PICKCARD_FREE_RET(Reply reply)
    {
        if (!ExtractModuleVo.Instance.SC_PICKCARD_RET(reply)) return;
        if (ExtractModuleVo.Instance.extractInfo!.IsSoldiers) BattleQueueVo.Instance.CS_GetBattleQueueData();
        DispatchMethod.dispatchEvent(ArmyEvents.ExtractPanelFree, ExtractModuleVo.Instance.extractInfo);
    }

    // A recruiting order from the bag has ended a wait: opens the recruiting post and shows the wait running down.
    private static void OnSC_CARD_SC_OPENCARDUPDATETIME_RET(Reply reply)
    {
        var roll = ExtractModuleVo.Instance.OPENCARDUPDATETIME_RET(reply);
        ModulesManager.Instance.CommonOpenView(View);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(
            () => DispatchMethod.dispatchEvent(ArmyEvents.ExtractPanelRoll, roll), DelayFixed.getInstance.Node, RollAfter);
    }
}
