using System.Runtime.CompilerServices;
using Fields = System.Collections.Generic.Dictionary<string, string>;

namespace Lantern.Game.Features.Partners;

/// <summary>Checks and sends what the partner screens ask for, and tells them the answers. Partners change through the bag.</summary>
public partial class PartnerBagModule : ModuleBase
{
    /// <summary>The partner of the last return or of its preview; the next preview that comes is its.</summary>
    private PartnerInfo? _waitReturnPartner;

    public static PartnerBagModule? Instance => ModulesManager.Instance.GetModule(ModuleType.PartnerBagModule) as PartnerBagModule;

    private static PartnerBagVo Roster => PartnerBagVo.Instance;

    private (string Event, MethodDelgate Handler)[] Handlers => field ??=
    [
        (PartnersEvents.SC_LOAD_ALL_RESONANCE_SLOT, OnLoadAllSlots),
        (PartnersEvents.CS_LEVEL_UP_RESONANCE_SLOT, OnRequestLevelUpSlot),
        (PartnersEvents.SC_LEVEL_UP_RESONANCE_SLOT, OnSlotLevelUpRet),
        (PartnersEvents.CS_STAR_UP_PARTNER, OnRequestStarUpPartner),
        (PartnersEvents.SC_STAR_UP_PARTNER, OnPartnerStarUpRet),
        (PartnersEvents.CS_DECOMPOSE_PARTNER, OnRequestDecompsoePartner),
        (PartnersEvents.SC_DECOMPOSE_PARTNER, OnDecomposePartnerRet),
        (PartnersEvents.CS_SET_AUTO_DECOMPOSE_PARTNER, OnRequestSetAutoDecompose),
        (PartnersEvents.CS_GET_PARTNER_COLLECT_REWARDS, OnRequestGetPartnerCollectReward),
        (PartnersEvents.SC_GET_PARTNER_COLLECT_REWARDS, OnGetPartnerCollectRewardRet),
        (PartnersEvents.CS_LOCK_PARTNER, OnRequestLockPartner),
        (PartnersEvents.SC_LOCK_PARTNER, OnLockPartnerRet),
        (PartnersEvents.CS_RETURN_PARTNER_REWARD_QUERY, OnRequestReturnRewardQuery),
        (PartnersEvents.SC_RETURN_PARTNER_REWARD_QUERY, OnPartnerReturnRewardQueryRet),
        (PartnersEvents.CS_RETURN_PARTNER, OnRequestReturn),
        (PartnersEvents.SC_RETURN_PARTNER, OnPartnerReturnRet),
        (WorldEvents.EnterSceneEvent, OnCollectionChanged),
        (WorldEvents.EnterSceneEvent, OnSetAutoDecomposePartnerRet),
        (PropIDType.PLAYER_PARTNER_COLLECT_INFO, OnCollectionChanged),
        (PropIDType.PLAYER_PARTNER_AUTO_DECOMPOSE, OnSetAutoDecomposePartnerRet),
    ];

    public override void addEvents()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
    }

    public override void removeEvents()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.removeEvent(name, handler);
    }

    public override void revert() => Roster.Revert();

    private static void OnLoadAllSlots(object? reply) => Roster.OnUpdateResonanceSlotList(Records(reply, depth: 1)
        .ConvertAll(slot => new PartnerSlotInfo { slotPos = Number(slot, "slotPos"), level = Number(slot, "level") }));

    private static void OnRequestLevelUpSlot(object? payload)
    {
        if (payload is LevelUpResonanceSlotParam { slotPos: var slot } && Passes(CanLevelUpSlot(slot)))
            Send(PartnersEvents.CS_LEVEL_UP_RESONANCE_SLOT, slot);
    }

    private static void OnSlotLevelUpRet(object? reply)
    {
        if (Granted<LevelUpResonanceSlotResult>(reply) is not { } fields) return;
        var slot = Number(fields, "slotPos");
        Roster.GetSlotInfo(slot).SetLevel(Number(fields, "newLevel"));
        DispatchMethod.dispatchEvent(PartnersEvents.CC_LEVEL_UP_RESONANCE_SLOT, new LevelUpResonanceSlotParam(slot));
    }

    private static void OnRequestStarUpPartner(object? payload)
    {
        if (payload is not List<StarUpPartnerParam> { Count: > 0 } batch) return;
        if (!batch.TrueForAll(entry => Passes(CanStartUpPartner(entry.UUID, entry.materialUUIDs)))) return;
        ThinkingDataManager.partner_starup_save(batch);
        var entries = batch.Select(entry => string.Join('|', entry.materialUUIDs.Prepend(entry.UUID)));
        Send(PartnersEvents.CS_STAR_UP_PARTNER, string.Join(',', entries));
    }

    private static void OnPartnerStarUpRet(object? reply)
    {
        if (Granted<StarUpPartnerResult>(reply) is not { } fields) return;
        var entries = Text(fields, "materialUUIDs").Split(',').Select(entry => entry.Split('|'));
        var batch = entries.Select(uuids => new StarUpPartnerParam(uuids[0], [.. uuids[1..]])).ToList();
        SDKDataManager.partner_starup(batch);
        DispatchMethod.dispatchEvent(PartnersEvents.CC_STAR_UP_PARTNER, batch);
    }

    private static void OnRequestDecompsoePartner(object? payload)
    {
        if (payload is DecomposePartnerParam { UUIDs: var uuids } && Passes(CanDecomposePartner(uuids)))
            Send(PartnersEvents.CS_DECOMPOSE_PARTNER, uuids);
    }

    private static void OnDecomposePartnerRet(object? reply)
    {
        if (Granted<DecomposePartnerResult>(reply) is not { } fields) return;
        DispatchMethod.dispatchEvent(PartnersEvents.CC_DECOMPOSE_PARTNER,
            new DecomposePartnerParam(Text(fields, "UUID")) { rewards = Rewards(reply) });
    }

    private static void OnRequestSetAutoDecompose(object? on) =>
        RoleManager.Request(PartnersEvents.CS_SET_AUTO_DECOMPOSE_PARTNER, on is true ? 1 : 0);

    private static void OnRequestGetPartnerCollectReward(object? payload)
    {
        if (payload is GetPartnerCollectRewardsParam { partnerID: var id } && Passes(CanGetPartnerCollectReward(id)))
            RoleManager.Request(PartnersEvents.CS_GET_PARTNER_COLLECT_REWARDS, id);
    }

    private static void OnGetPartnerCollectRewardRet(object? reply)
    {
        if (Granted<GetPartnerCollectRewardResult>(reply) is not { } fields) return;
        var claimed = new GetPartnerCollectRewardsParam(Number(fields, "pID")) { rewards = Rewards(reply) };
        DispatchMethod.dispatchEvent(PartnersEvents.CC_GET_PARTNER_COLLECT_REWARDS, claimed);
    }

    private static void OnRequestLockPartner(object? payload)
    {
        if (payload is LockPartnerParam param) RoleManager.Request(PartnersEvents.CS_LOCK_PARTNER, param.UUID, param.isLock ? 1 : 0);
    }

    private static void OnLockPartnerRet(object? reply)
    {
        if (Granted<LockPartnerResult>(reply) is not { } fields) return;
        DispatchMethod.dispatchEvent(PartnersEvents.CC_LOCK_PARTNER,
            new LockPartnerParam(Text(fields, "UUID"), Text(fields, "isLock") == "1"));
    }

    private void OnRequestReturnRewardQuery(object? payload)
    {
        if (payload is not PartnerInfo partner) return;
        _waitReturnPartner = partner;
        if (Roster.GetReturnPartnerQueryCache(partner) == null) Send(PartnersEvents.CS_RETURN_PARTNER_REWARD_QUERY, partner.UUID);
        else DispatchMethod.dispatchEvent(PartnersEvents.CC_RETURN_PARTNER_REWARD_QUERY);
    }

    private void OnPartnerReturnRewardQueryRet(object? reply)
    {
        if (Granted<LockPartnerResult>(reply) is not { } fields || _waitReturnPartner == null) return;
        Roster.CacheReturnPartnerQuery(_waitReturnPartner, ItemInfo.ListOf(Text(fields, "data")));
        DispatchMethod.dispatchEvent(PartnersEvents.CC_RETURN_PARTNER_REWARD_QUERY);
    }

    private void OnRequestReturn(object? payload)
    {
        if (payload is not PartnerInfo partner) return;
        _waitReturnPartner = partner;
        ThinkingDataManager.saveRebirthPartner(partner);
        Send(PartnersEvents.CS_RETURN_PARTNER, partner.UUID);
    }

    private static void OnPartnerReturnRet(object? reply)
    {
        if (Granted<LockPartnerResult>(reply) is not { } fields) return;
        SDKDataManager.partnerRebirth();
        Roster.SetTargetPartnerListCount(Number(fields, "endNum"));
        DispatchMethod.dispatchEvent(PartnersEvents.CC_RETURN_PARTNER, ItemInfo.ListOf(Text(fields, "data")));
    }

    private static void OnCollectionChanged(object? _)
    {
        Roster.OnGetParterCollectInfo();
        DispatchMethod.dispatchEvent(PartnersEvents.CC_GET_PARTNER_COLELCT_INFO);
    }

    private static void OnSetAutoDecomposePartnerRet(object? _)
    {
        Log.Write(Log.Warning, nameof(OnSetAutoDecomposePartnerRet));
        DispatchMethod.dispatchEvent(PartnersEvents.CC_SET_AUTO_DECOMPOSE_PARTNER);
    }

    // The server judges by its own copy of the links, so changes of them go first.
    private static void Send(string request, object argument)
    {
        SoulMasterVo.Instance.SyncToServer();
        RoleManager.Request(request, argument);
    }

    /// <summary>Whether a result is a success; any other is logged under the handler's name.</summary>
    private static bool Passes(Enum result, [CallerMemberName] string handler = "")
    {
        var passes = Convert.ToInt32(result) == 0;
        if (!passes) Log.Write(Log.Error, $"{handler} {result}");
        return passes;
    }

    /// <summary>The fields of a reply; none for a refusal.</summary>
    private static Fields? Granted<TResult>(object? reply, [CallerMemberName] string handler = "")
        where TResult : struct, Enum =>
        Records(reply, depth: 1) is [var fields, ..] && Passes((Enum)Enum.ToObject(typeof(TResult), Number(fields, "retCode")), handler)
            ? fields
            : null;

    private static List<Fields> Records(object? reply, int depth) =>
        reply is List<object> and [string text, ..] ? CommonFunction.GetUnserializeFormListPack(text, depth, true, true) : [];

    private static List<ItemInfo> Rewards(object? reply) =>
        Records(reply, depth: 2).ConvertAll(reward => new ItemInfo(Number(reward, "ID"), Number(reward, "num")));

    private static string Text(Fields fields, string name) => fields.GetValueOrDefault(name, "");

    private static int Number(Fields fields, string name) => ColumnText.IntOrZero(Text(fields, name));
}
