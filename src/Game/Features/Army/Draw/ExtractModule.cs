namespace Lantern.Game.Features.Army;

/// <summary>Opens the recruiting post and carries its messages.</summary>
public class ExtractModule : ModuleBase
{
    public override void addEvents()
    {
        Screen(ExtractPanel.PATH, ArmyEvents.Extract_MODEL_ADD, ArmyEvents.Extract_MODEL_REMOVE);
        Forward(ArmyEvents.CARD_CS_OPENCARDWINDOW);
        OnReply(ArmyEvents.CARD_SC_OPENCARDWINDOW_RET, ExtractModuleVo.Instance.Resolve);
        OnReply(ArmyEvents.CARD_SC_PICKCARD_FREE_RET, OnSC_PICKCARD_FREE_RET);
    }

    public override void revert() => ExtractModuleVo.Instance.Revert();

    private static void OnSC_PICKCARD_FREE_RET(Reply reply)
    {
        if (ExtractModuleVo.Instance.SC_PICKCARD_RET(reply) is not { configIDs.Count: > 0 } drawn) return;
        if (drawn.IsSoldiers) BattleQueueVo.Instance.CS_GetBattleQueueData();
        DispatchMethod.dispatchEvent(ArmyEvents.ExtractPanelFree, drawn);
    }
}
