namespace Lantern.Game.Features.Partners;

// Whether the server would grant a request. Screens and badges use these checks too.
public partial class PartnerBagModule
{
    /// <summary>What the return of a partner costs.</summary>
    public static ItemInfo ReturnCost =>
        ItemInfo.ListOf(ConfigManager.Instance.GetConfigureNodeByName("partnerReturnCostItem")?.parameter).FirstOrDefault();

    public static LevelUpResonanceSlotResult CanLevelUpSlot(int slotPos)
    {
        var uuid = Roster.GetSlotInfo(slotPos).UUID;
        if (uuid == "") return LevelUpResonanceSlotResult.NotLinked;
        var partner = Roster.GetPartnerInfo(uuid);
        if (!partner.IsValid) return LevelUpResonanceSlotResult.NotFound;
        if (partner.level >= Roster.GetPartnerMaxLevel()) return LevelUpResonanceSlotResult.MaxLevel;
        if (partner.level >= RoleManager.Instance.GetLevel()) return LevelUpResonanceSlotResult.ExceedPlayerLevel;
        var affordable = partner.LevelRow()?.CostConfigs.TrueForAll(cost => cost.isEnough) == true;
        return affordable ? LevelUpResonanceSlotResult.Success : LevelUpResonanceSlotResult.ItemNotEnough;
    }

    /// <summary>Without materials, <see cref="StarUpPartnerResult.ItemNotMatched"/> means that the partner can take a star.</summary>
    public static StarUpPartnerResult CanStartUpPartner(string UUID, List<string>? materialUUIDs = null)
    {
        var target = Roster.GetPartnerInfo(UUID);
        if (!target.IsValid) return StarUpPartnerResult.NotFound;
        if (target.StarRow is not { nextStar: not -1 } row) return StarUpPartnerResult.Disabled;
        if (row.nextStar == 0) return StarUpPartnerResult.ExceedMax;
        if (materialUUIDs is not { Count: > 0 }) return StarUpPartnerResult.ItemNotMatched;

        // An extra copy may fill a place that is open to its race.
        var missing = StarUpMaterialInfo.Missing(target, materialUUIDs.Select(Roster.GetPartnerInfo).Where(IsFree), out var surplus);
        return missing.Count == 0 && surplus == 0 ? StarUpPartnerResult.Success : StarUpPartnerResult.ItemNotMatched;

        static bool IsFree(PartnerInfo material) => material is { IsValid: true, isLock: false, isLinked: false };
    }

    public static DecomposePartnerResult CanDecomposePartner(string UUIDs) => UUIDs.Split(',')
        .Select(uuid => Roster.GetPartnerInfo(uuid) switch
        {
            { IsValid: false } => DecomposePartnerResult.NotFound,
            { isLock: true } => DecomposePartnerResult.Locked,
            { star: not 0 } => DecomposePartnerResult.NotInitQuality,
            _ => DecomposePartnerResult.Success,
        })
        .FirstOrDefault(result => result != DecomposePartnerResult.Success);

    public static GetPartnerCollectRewardResult CanGetPartnerCollectReward(int partnerId) => Roster.GetPartnerCoolectInfo(partnerId) switch
    {
        { IsValid: false } => GetPartnerCollectRewardResult.NotFound,
        { hasGetReward: true } => GetPartnerCollectRewardResult.HasGotRewards,
        _ => GetPartnerCollectRewardResult.Success,
    };

    public static PartnerReturnResult CanPartnerReturn() =>
        ReturnCost.isEnough ? PartnerReturnResult.Success : PartnerReturnResult.ItemNotEnough;

    public static BindPartnerResonanceResult CanBindPartnerResonance(Dictionary<int, string>? slotInfos) =>
        slotInfos == null ? BindPartnerResonanceResult.Error
        : slotInfos.Any(slot => Roster.GetSlotInfo(slot.Key).UUID == slot.Value) ? BindPartnerResonanceResult.HasBind
        : BindPartnerResonanceResult.Success;
}
