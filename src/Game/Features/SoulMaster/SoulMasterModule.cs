namespace Lantern.Game.Features.SoulMaster;

public enum SoulMasterSkillOperationResult { Success, Locked, Duplicated, NotFound, Error, NotEnoughPos }

/// <summary>Hands the server's line-up to the model, and checks and applies the player's changes of it.</summary>
public class SoulMasterModule : ModuleBase
{
    private static SoulMasterVo Vo => SoulMasterVo.Instance;

    /// <summary>The slot of the same row that holds the skill already.</summary>
    public static SoulMasterSkillInfo? GetDuplicatedSoulMasterSkill(SoulMasterSkillOperationParam param) =>
        Vo.Row(param.isMainSkill).Find(slot => slot.UUID == param.UUID && slot.skillIndex == param.skillIndex);

    public static SoulMasterSkillOperationResult CanOperateSoulMasterSkill(SoulMasterSkillOperationParam param)
    {
        if (Vo.GetSoulMasterSkillInfo(param.slotID, param.isMainSkill) is not { } slot) return SoulMasterSkillOperationResult.Error;
        if (slot.isLocked) return SoulMasterSkillOperationResult.Locked;
        switch (param.operation)
        {
            case SoulMasterSkillOperationType.Exchange:
                if (slot.UUID == "" || Vo.GetSoulMasterSkillInfo(param.targetPos, param.isMainSkill) is not { } target)
                    return SoulMasterSkillOperationResult.Error;
                if (target.isLocked) return SoulMasterSkillOperationResult.Locked;
                break;
            case SoulMasterSkillOperationType.Equip:
                if (!BagVo.Instance.HasGoodsVO(param.UUID)) return SoulMasterSkillOperationResult.Error;
                if (GetDuplicatedSoulMasterSkill(param) != null) return SoulMasterSkillOperationResult.Duplicated;
                if (Vo.GetEmptyPartnerSkillSlotID(param.isMainSkill) == 0) return SoulMasterSkillOperationResult.NotEnoughPos;
                break;
        }
        return SoulMasterSkillOperationResult.Success;
    }

    public override void addEvents()
    {
        DispatchMethod.registerEvent(NetEvents.CC_GET_DATA, OnGetData);
        DispatchMethod.registerEvent(NetEvents.CC_SYNC_DATA, OnSyncData);
        DispatchMethod.registerEvent(SoulMasterEvents.CS_GO_INTO_BATTLE, OnRequestGoIntoBattle);
    }

    public override void removeEvents()
    {
        DispatchMethod.removeEvent(NetEvents.CC_GET_DATA, OnGetData);
        DispatchMethod.removeEvent(NetEvents.CC_SYNC_DATA, OnSyncData);
        DispatchMethod.removeEvent(SoulMasterEvents.CS_GO_INTO_BATTLE, OnRequestGoIntoBattle);
    }

    public override void revert() => Vo.Revert();

    private void OnGetData(object? payload)
    {
        if (payload is not GetDataaram { source: DataSyncSource.SoulMaster } data) return;
        Vo.OnGetData(data.content, data.forceMode);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_SOUL_MASTER_INTO);
    }

    // A line-up that the server refuses gives way to the one it has.
    private void OnSyncData(object? payload)
    {
        if (payload is SyncDataParam { source: DataSyncSource.SoulMaster, retCode: not 0 })
            DataSyncModule.Instance.GetFromServer(DataSyncSource.SoulMaster, force: true);
    }

    private void OnRequestGoIntoBattle(object? payload)
    {
        if (payload is not SoulMasterSkillOperationParam param) return;
        if (CanOperateSoulMasterSkill(param) is var result and not SoulMasterSkillOperationResult.Success)
        {
            MyDebug.LogError("OnRequestGoIntoBattle error " + result);
            return;
        }
        Vo.OperateSkill(param);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_GO_INTO_BATTLE, param);
    }
}
