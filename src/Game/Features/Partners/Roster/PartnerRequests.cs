namespace Lantern.Game.Features.Partners;

// The requests of the screens to the partner module, and the results of its checks. The server refuses with the same codes.
public enum LevelUpResonanceSlotResult { Success, NotLinked, NotFound, MaxLevel, ExceedLevelOffet, ExceedPlayerLevel, ItemNotEnough }
public enum StarUpPartnerResult { Success, NotFound, ExceedMax, ItemNotMatched, Disabled }
public enum DecomposePartnerResult { Success, NotFound, Locked, NotInitQuality }
public enum GetPartnerCollectRewardResult { Success, NotFound, HasGotRewards, NotOpened }
public enum LockPartnerResult { Success }
public enum BindPartnerResonanceResult { Success, HasBind, Error }
public enum PartnerReturnResult { Success, NotExit, ItemNotEnough }

/// <summary>The resonance slot to raise by a level.</summary>
public readonly record struct LevelUpResonanceSlotParam(int slotPos, LevelUpResonanceSlotResult result = default);

/// <summary>The partner that gains a star, and those used up for it.</summary>
public sealed record StarUpPartnerParam(string UUID, List<string> materialUUIDs, StarUpPartnerResult result = default)
{
    public static StarUpPartnerParam Of(PartnerInfo? target, List<PartnerInfo> materials) =>
        new(target?.UUID ?? "", materials.ConvertAll(material => material.UUID));
}

/// <summary>The partners to decompose, their UUIDs joined by commas, and in the answer what they gave.</summary>
public sealed record DecomposePartnerParam(string UUIDs, DecomposePartnerResult result = default)
{
    public List<ItemInfo> rewards { get; init; } = [];
}

/// <summary>The partner whose reward for the first meeting is claimed, and in the answer that reward.</summary>
public sealed record GetPartnerCollectRewardsParam(int partnerID, GetPartnerCollectRewardResult result = default)
{
    public List<ItemInfo> rewards { get; init; } = [];
}

/// <summary>The partner to lock or unlock.</summary>
public readonly record struct LockPartnerParam(string UUID, bool isLock, LockPartnerResult result = default);
