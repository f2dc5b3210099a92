using System.Runtime.CompilerServices;

namespace Lantern.Game.Features.Partners;

/// <summary>Checks and sends the requests of the partner screens, and passes on the answers. Changed partners come with the bag.</summary>
public partial class PartnerBagModule : ModuleBase
{
    /// <summary>The partner whose return, or a preview of it, was requested last; the next preview to arrive is for this one.</summary>
    private PartnerInfo? _waitReturnPartner;

    public static PartnerBagModule? Instance => ModulesManager.Instance.GetModule(ModuleType.PartnerBagModule) as PartnerBagModule;

    private static PartnerBagVo Roster => PartnerBagVo.Instance;

    public override void addEvents()
    {
        AddBadges();
        ListenFor<int>(ItemsEvents.CC_SHOW_PARTNER, id => PartnerCollectInfoPanel.Open(id));
        OnPush(PartnersEvents.SC_LOAD_ALL_RESONANCE_SLOT, OnLoadAllSlots);
        ListenFor<LevelUpResonanceSlotParam>(PartnersEvents.CS_LEVEL_UP_RESONANCE_SLOT, OnRequestLevelUpSlot);
        OnReply(PartnersEvents.SC_LEVEL_UP_RESONANCE_SLOT, OnSlotLevelUpRet);
        ListenFor<List<StarUpPartnerParam>>(PartnersEvents.CS_STAR_UP_PARTNER, OnRequestStarUpPartner);
        OnReply(PartnersEvents.SC_STAR_UP_PARTNER, OnPartnerStarUpRet);
        ListenFor<DecomposePartnerParam>(PartnersEvents.CS_DECOMPOSE_PARTNER, OnRequestDecompsoePartner);
        OnReply(PartnersEvents.SC_DECOMPOSE_PARTNER, OnDecomposePartnerRet);
        Listen(PartnersEvents.CS_SET_AUTO_DECOMPOSE_PARTNER, OnRequestSetAutoDecompose);
        ListenFor<GetPartnerCollectRewardsParam>(PartnersEvents.CS_GET_PARTNER_COLLECT_REWARDS, OnRequestGetPartnerCollectReward);
        OnReply(PartnersEvents.SC_GET_PARTNER_COLLECT_REWARDS, OnGetPartnerCollectRewardRet);
        ListenFor<LockPartnerParam>(PartnersEvents.CS_LOCK_PARTNER,
            param => RoleManager.Request(PartnersEvents.CS_LOCK_PARTNER, param.UUID, param.isLock ? 1 : 0));
        OnReply(PartnersEvents.SC_LOCK_PARTNER, OnLockPartnerRet);
        ListenFor<PartnerInfo>(PartnersEvents.CS_RETURN_PARTNER_REWARD_QUERY, OnRequestReturnRewardQuery);
        OnReply(PartnersEvents.SC_RETURN_PARTNER_REWARD_QUERY, OnPartnerReturnRewardQueryRet);
        ListenFor<PartnerInfo>(PartnersEvents.CS_RETURN_PARTNER, OnRequestReturn);
        OnReply(PartnersEvents.SC_RETURN_PARTNER, OnPartnerReturnRet);
        Listen(WorldEvents.EnterSceneEvent, OnCollectionChanged);
        Listen(WorldEvents.EnterSceneEvent, OnSetAutoDecomposePartnerRet);
        Listen(PropIDType.PLAYER_PARTNER_COLLECT_INFO, OnCollectionChanged);
        Listen(PropIDType.PLAYER_PARTNER_AUTO_DECOMPOSE, OnSetAutoDecomposePartnerRet);
    }

    private static void OnLoadAllSlots(Reply push) => Roster.OnUpdateResonanceSlotList(
        push.Rows.ConvertAll(slot => new PartnerSlotInfo { slotPos = slot.Int("slotPos"), level = slot.Int("level") }));

    private static void OnRequestLevelUpSlot(LevelUpResonanceSlotParam param)
    {
        if (Passes(CanLevelUpSlot(param.slotPos))) SoulMasterVo.SendInSync(PartnersEvents.CS_LEVEL_UP_RESONANCE_SLOT, param.slotPos);
    }

    private static void OnSlotLevelUpRet(Reply reply)
    {
        var slot = reply.Int("slotPos");
        Roster.GetSlotInfo(slot).SetLevel(reply.Int("newLevel"));
        DispatchMethod.dispatchEvent(PartnersEvents.CC_LEVEL_UP_RESONANCE_SLOT, new LevelUpResonanceSlotParam(slot));
    }

    private static void OnRequestStarUpPartner(List<StarUpPartnerParam> batch)
    {
        if (batch.Count == 0 || !batch.TrueForAll(entry => Passes(CanStartUpPartner(entry.UUID, entry.materialUUIDs)))) return;
        ThinkingDataManager.partner_starup_save(batch);
        var entries = batch.Select(entry => string.Join('|', entry.materialUUIDs.Prepend(entry.UUID)));
        SoulMasterVo.SendInSync(PartnersEvents.CS_STAR_UP_PARTNER, string.Join(',', entries));
    }

    private static void OnPartnerStarUpRet(Reply reply)
    {
        var entries = reply["materialUUIDs"].Split(',').Select(entry => entry.Split('|'));
        var batch = entries.Select(uuids => new StarUpPartnerParam(uuids[0], [.. uuids[1..]])).ToList();
        SDKDataManager.partner_starup(batch);
        DispatchMethod.dispatchEvent(PartnersEvents.CC_STAR_UP_PARTNER, batch);
    }

    private static void OnRequestDecompsoePartner(DecomposePartnerParam param)
    {
        if (Passes(CanDecomposePartner(param.UUIDs))) SoulMasterVo.SendInSync(PartnersEvents.CS_DECOMPOSE_PARTNER, param.UUIDs);
    }

    private static void OnDecomposePartnerRet(Reply reply)
    {
        DispatchMethod.dispatchEvent(PartnersEvents.CC_DECOMPOSE_PARTNER,
            new DecomposePartnerParam(reply["UUID"]) { rewards = reply.Items("rewards") });
    }

    private static void OnRequestSetAutoDecompose(object? on) =>
        RoleManager.Request(PartnersEvents.CS_SET_AUTO_DECOMPOSE_PARTNER, on is true ? 1 : 0);

    private static void OnRequestGetPartnerCollectReward(GetPartnerCollectRewardsParam param)
    {
        if (Passes(CanGetPartnerCollectReward(param.partnerID)))
            RoleManager.Request(PartnersEvents.CS_GET_PARTNER_COLLECT_REWARDS, param.partnerID);
    }

    private static void OnGetPartnerCollectRewardRet(Reply reply)
    {
        var claimed = new GetPartnerCollectRewardsParam(reply.Int("pID")) { rewards = reply.Items("rewards") };
        DispatchMethod.dispatchEvent(PartnersEvents.CC_GET_PARTNER_COLLECT_REWARDS, claimed);
        CommonRewardsPanel.OpenPanel(claimed.rewards);
    }

    private static void OnLockPartnerRet(Reply reply)
    {
        DispatchMethod.dispatchEvent(PartnersEvents.CC_LOCK_PARTNER,
            new LockPartnerParam(reply["UUID"], reply["isLock"] == "1"));
    }

    private void OnRequestReturnRewardQuery(PartnerInfo partner)
    {
        _waitReturnPartner = partner;
        if (Roster.GetReturnPartnerQueryCache(partner) == null)
            SoulMasterVo.SendInSync(PartnersEvents.CS_RETURN_PARTNER_REWARD_QUERY, partner.UUID);
        else DispatchMethod.dispatchEvent(PartnersEvents.CC_RETURN_PARTNER_REWARD_QUERY);
    }

    private void OnPartnerReturnRewardQueryRet(Reply reply)
    {
        if (_waitReturnPartner == null) return;
        Roster.CacheReturnPartnerQuery(_waitReturnPartner, ItemInfo.ListOf(reply["data"]));
        DispatchMethod.dispatchEvent(PartnersEvents.CC_RETURN_PARTNER_REWARD_QUERY);
    }

    private void OnRequestReturn(PartnerInfo partner)
    {
        _waitReturnPartner = partner;
        ThinkingDataManager.saveRebirthPartner(partner);
        SoulMasterVo.SendInSync(PartnersEvents.CS_RETURN_PARTNER, partner.UUID);
    }

    private static void OnPartnerReturnRet(Reply reply)
    {
        SDKDataManager.partnerRebirth();
        Roster.SetTargetPartnerListCount(reply.Int("endNum"));
        DispatchMethod.dispatchEvent(PartnersEvents.CC_RETURN_PARTNER, ItemInfo.ListOf(reply["data"]));
        if (reply.Int("isBagMax") == 1) Tips.CreateTipsText(PickCardView.NoRoomText);
    }

    private static void OnCollectionChanged(object? _)
    {
        Roster.OnGetParterCollectInfo();
        DispatchMethod.dispatchEvent(PartnersEvents.CC_GET_PARTNER_COLELCT_INFO);
    }

    private static void OnSetAutoDecomposePartnerRet(object? _)
    {
        Log.Write(Log.Plain, nameof(OnSetAutoDecomposePartnerRet));
        DispatchMethod.dispatchEvent(PartnersEvents.CC_SET_AUTO_DECOMPOSE_PARTNER);
    }

    /// <summary>Whether a result is a success; any other is logged under the handler's name.</summary>
    private static bool Passes(Enum result, [CallerMemberName] string handler = "")
    {
        var passes = Convert.ToInt32(result) == 0;
        if (!passes) Log.Write(Log.Error, $"{handler} {result}");
        return passes;
    }
}
