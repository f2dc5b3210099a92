namespace Lantern.Game.Features.SoulMaster;

public sealed record SoulMasterLevelUpParam(int oldLevel, int newLevel);

/// <summary>Speaks with the server about rank and points, and checks and applies the player's changes of the build.</summary>
public partial class SoulMasterModule : ModuleBase
{
    private const string Group = nameof(SoulMasterModule);

    private static readonly string[] PointProperties = ["ROLE_STRENGTH", "ROLE_AGILE", "ROLE_STAMINA", "ROLE_FORTUNATE", "ROLE_SPIRIT"];

    private readonly SoulMasterView _view = new();

    private static SoulMasterVo Vo => SoulMasterVo.Instance;

    /// <summary>Empties the skill slots that are locked or have lost their partner.</summary>
    public static void VolidateWhenLinkPartnerChanged()
    {
        foreach (var slot in Vo.passiveSkills.Concat(Vo.mainSkills).Where(slot => slot is { UUID: not "", isValid: false }))
            Vo.OperateSkill(new(SoulMasterSkillOperationType.Uninstall, slot.slotID, slot.isMainSkill));
    }

    public override void addEvents()
    {
        On(NetEvents.CC_GET_DATA, OnGetData);
        On(NetEvents.CC_SYNC_DATA, OnSyncData);
        On(SoulMasterEvents.CS_SOUL_MASTER_INFO, _ => RoleManager.Request(SoulMasterEvents.CS_SOUL_MASTER_INFO));
        On(SoulMasterEvents.SC_SOUL_MASTER_INFO, OnSoulMasterInfoRet);
        On(PropIDType.ROLE_SYNC_INFO_SWITCH_0, OnSyncSwitch);
        On(SoulMasterEvents.SC_UP_LEVEL, OnLevelUp);
        On(SoulMasterEvents.CS_UP_CLASS, OnRequestStarUp);
        On(SoulMasterEvents.SC_UP_CLASS, OnStarUpRet);
        On(SoulMasterEvents.CS_BIND_SOUL, OnRequestLinkPartner);
        On(SoulMasterEvents.CS_GO_INTO_BATTLE, OnRequestGoIntoBattle);
        On(SoulMasterEvents.CS_SAVE_ASSIGN, allocation => RoleManager.Request(SoulMasterEvents.CS_SAVE_ASSIGN, $"{allocation}"));
        On(SoulMasterEvents.SC_SAVE_ASSIGN, OnSaveAssignRet);
        On(PropIDType.PLAYER_EXP, _ => DispatchMethod.dispatchEvent(SoulMasterEvents.CC_PLAYER_EXP_CHANGED));
        foreach (var property in PointProperties) On(property, _ => DispatchMethod.dispatchEvent(SoulMasterEvents.CC_ATTR_POINT_CHANGED));

        static void On(string name, MethodDelgate handler) => DispatchMethod.registerEvent2(Group, name, handler);
    }

    public override void removeEvents()
    {
        DispatchMethod.removeEvent2(Group);
        _view.dispose();
    }

    public override void revert()
    {
        Vo.Revert();
        _view.Revert();
    }

    private static void OnGetData(object? payload)
    {
        if (payload is not GetDataaram { source: DataSyncSource.SoulMaster } data) return;
        Vo.OnGetData(data.content, data.forceMode);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_SOUL_MASTER_INTO);
    }

    // A build that the server refuses gives way to the one it has.
    private static void OnSyncData(object? payload)
    {
        if (payload is SyncDataParam { source: DataSyncSource.SoulMaster, retCode: not 0 })
            DataSyncModule.Instance.GetFromServer(DataSyncSource.SoulMaster, force: true);
    }

    private static void OnSyncSwitch(object? _)
    {
        if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.SOUL_MASTER)) RoleManager.Request(SoulMasterEvents.CS_SOUL_MASTER_INFO);
    }

    private static void OnSoulMasterInfoRet(object? payload)
    {
        if (TableReply.Accepted(payload, "OnSoulMasterInfoRet error ") is not { } reply) return;
        Vo.UpdateAvailabelPoint(reply.Int("attributePoints"));
        Vo.UpdateAllocatedAttrPoints(reply.Table("allotAttributePointConfig"));
        Vo.SetRank(reply.Int("rank"));
        Vo.isInit = true;
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_SOUL_MASTER_INTO);
    }

    private static void OnLevelUp(object? payload)
    {
        if (TableReply.Of(payload) is not { } reply) return;
        var step = new SoulMasterLevelUpParam(reply.Int("oldLevel"), reply.Int("newLevel"));
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_LEVEL_UP, step);
        SDKDataManager.role_level(step.oldLevel, step.newLevel);
    }

    private static void OnRequestStarUp(object? _)
    {
        if (CanSoulMasterStarUp() is var result and not SoulMasterStarUpResult.Success) MyDebug.LogError("OnRequestStarUp error " + result);
        else RoleManager.Request(SoulMasterEvents.CS_UP_CLASS);
    }

    private static void OnStarUpRet(object? payload)
    {
        if (TableReply.Of(payload) is not { } reply) return;
        if (reply.RetCode != 0)
        {
            MyDebug.LogError("OnStarUpRet error " + (SoulMasterStarUpResult)reply.RetCode);
            return;
        }
        var oldRank = Vo.rank;
        Vo.SetRank(reply.Int("rank"));
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_STAR_UP, Vo.rank);
        SDKDataManager.soul_rankup(oldRank);
    }

    private static void OnSaveAssignRet(object? payload)
    {
        if (TableReply.Accepted(payload, "OnSaveAssignRet error ") != null) DispatchMethod.dispatchEvent(SoulMasterEvents.CC_SAVE_ASSIGN);
    }

    private static void OnRequestLinkPartner(object? payload)
    {
        if (payload is not SoulMasterLinkPartnerParam param) return;
        if (CanSoulMasterLinkPartner(param) is var result and not SoulMasterLinkPartnerResult.Success)
        {
            MyDebug.LogError("OnRequestLinkPartner error " + result);
            return;
        }
        Vo.SetPartnerLinked(param);
        VolidateWhenLinkPartnerChanged();
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_BIND_PARTNER);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_GO_INTO_BATTLE);
    }

    private static void OnRequestGoIntoBattle(object? payload)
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
