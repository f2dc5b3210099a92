namespace Lantern.Game.Features.SoulMaster;

/// <summary>Speaks with the server about rank and points, and checks and applies the player's changes of the build.</summary>
public partial class SoulMasterModule : SoulMasterChecks
{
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
        AddBadges();
        Listen(NetEvents.CC_GET_DATA, OnGetData);
        Listen(NetEvents.CC_SYNC_DATA, OnSyncData);
        Serve(SoulMasterEvents.CS_SOUL_MASTER_INFO, SoulMasterEvents.SC_SOUL_MASTER_INFO, OnSoulMasterInfoRet,
            then: SoulMasterEvents.CC_SOUL_MASTER_INTO);
        Listen(PropIDType.ROLE_SYNC_INFO_SWITCH_0, OnSyncSwitch);
        OnPush(SoulMasterEvents.SC_LEVEL_UP, OnLevelUp);
        Listen(SoulMasterEvents.CS_STAR_UP, OnRequestStarUp);
        OnReply(SoulMasterEvents.SC_STAR_UP, OnStarUpRet);
        Listen(SoulMasterEvents.CS_LINK_PARTNER, OnRequestLinkPartner);
        ListenFor<SoulMasterLinkedPartnerInfo>(SoulMasterEvents.CC_LINK_IS_LOCKED, SoulMasterPanel.ShowPartnerLockedTips);
        Listen(SoulMasterEvents.CS_GO_INTO_BATTLE, OnRequestGoIntoBattle);
        Serve(SoulMasterEvents.CS_SAVE_ASSIGN, SoulMasterEvents.SC_SAVE_ASSIGN, null, then: SoulMasterEvents.CC_SAVE_ASSIGN);
        Listen(PropIDType.PLAYER_EXP, _ => DispatchMethod.dispatchEvent(SoulMasterEvents.CC_PLAYER_EXP_CHANGED));
        foreach (var property in PointProperties)
            Listen(property, _ => DispatchMethod.dispatchEvent(SoulMasterEvents.CC_ATTR_POINT_CHANGED));
    }

    public override void removeEvents()
    {
        base.removeEvents();
        _view.dispose();
    }

    private static void OnGetData(object? payload)
    {
        if (payload is not GetDataaram { source: DataSyncSource.SoulMaster } data) return;
        Vo.OnGetData(data.content, data.forceMode);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_SOUL_MASTER_INTO);
    }

    // If the server refuses a build, the one that it has stored is fetched again.
    private static void OnSyncData(object? payload)
    {
        if (payload is not SyncDataParam { source: DataSyncSource.SoulMaster } answer) return;
        if (answer.retCode == 0) Vo.OnStored();
        else DataSyncModule.Instance.GetFromServer(DataSyncSource.SoulMaster, force: true);
    }

    private static void OnSyncSwitch(object? _)
    {
        if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.SOUL_MASTER)) RoleManager.Request(SoulMasterEvents.CS_SOUL_MASTER_INFO);
    }

    private static void OnSoulMasterInfoRet(Reply reply)
    {
        if (Vo.UpdateAllocatedAttrPoints(reply.Table("allotAttributePointConfig")))
            Vo.UpdateAvailabelPoint(reply.Int("attributePoints"));
        Vo.SetRank(reply.Int("rank"));
        Vo.isInit = true;
    }

    private static void OnLevelUp(Reply reply)
    {
        var step = new SoulMasterLevelUpParam(reply.Int("oldLevel"), reply.Int("newLevel"));
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_LEVEL_UP, step);
        SDKDataManager.role_level(step.oldLevel, step.newLevel);
    }

    private static void OnRequestStarUp(object? _)
    {
        if (CanSoulMasterStarUp() is var result and not SoulMasterStarUpResult.Success) MyDebug.LogError("OnRequestStarUp error " + result);
        else RoleManager.Request(SoulMasterEvents.CS_STAR_UP);
    }

    private static void OnStarUpRet(Reply reply)
    {
        var oldRank = Vo.rank;
        Vo.SetRank(reply.Int("rank"));
        Vo.UpdateAvailabelPoint(Vo.availabelPoint + PointsOf(Vo.rank) - PointsOf(oldRank));     // the server sends its own count later
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_STAR_UP, Vo.rank);
        SDKDataManager.soul_rankup(oldRank);

        static int PointsOf(int rank) => ConfigManager.Instance.GetSoulMasterRankDBNode(rank)?.attributePoints ?? 0;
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
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_LINK_PARTNER);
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
