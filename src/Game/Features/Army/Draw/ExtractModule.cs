namespace Lantern.Game.Features.Army;

/// <summary>Opens the recruiting post and carries its messages.</summary>
public class ExtractModule : ModuleBase
{
    /// <summary>The number of the recruiting post among the views.</summary>
    private const int View = 5;

    private const float RollAfter = 0.5f;

    public override void addEvents()
    {
        Screen(ExtractPanel.PATH, ArmyEvents.Extract_MODEL_ADD, ArmyEvents.Extract_MODEL_REMOVE);
        Forward(ArmyEvents.CARD_CS_OPENCARDWINDOW);
        OnReply(ArmyEvents.CARD_SC_OPENCARDWINDOW_RET, ExtractModuleVo.Instance.Resolve);
        OnReply(ArmyEvents.CARD_SC_PICKCARD_FREE_RET, OnSC_PICKCARD_RET);
        OnReply(ArmyEvents.CARD_SC_PICKCARD_RET, OnSC_PICKCARD_RET);
        OnReply(ArmyEvents.CARD_SC_OPENCARDUPDATETIME_RET, OnWaitEnded);
    }

    public override void revert() => ExtractModuleVo.Instance.Revert();

    private static void OnSC_PICKCARD_RET(Reply reply)
    {
        if (ExtractModuleVo.Instance.SC_PICKCARD_RET(reply) is not { configIDs.Count: > 0 } drawn) return;
        if (drawn.IsSoldiers) BattleQueueVo.Instance.CS_GetBattleQueueData();
        DispatchMethod.dispatchEvent(ArmyEvents.ExtractPanelFree, drawn);
    }

    // An order from the bag has ended a wait: the post opens and shows the time run out.
    private static void OnWaitEnded(Reply reply)
    {
        var draw = ExtractModuleVo.IndexOf(reply.Int(0), 2);
        var before = ExtractModuleVo.Instance.SecondsLeft(draw);
        ExtractModuleVo.Instance.ReSetTime(draw, reply.Int(1));
        ModulesManager.Instance.CommonOpenView(View);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(
            () => DispatchMethod.dispatchEvent(ArmyEvents.ExtractPanelRoll, (draw, before)), DelayFixed.getInstance.Node, RollAfter);
    }
}
