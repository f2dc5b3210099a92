namespace Lantern.Game.Items;

// What opens the slots that are still locked.
public partial class SoulMasterVo
{
    private const int MaxLevel = 100;

    /// <summary>How many passive places the line-up shows. Until the second lamp can be lit, only the open one and the next.</summary>
    public int PassivesInSight => rank == 1 && ConfigManager.Instance.GetSoulMasterRankDBNode(2) is { needLevel: var second }
        && level < second ? 2 : passiveSkills.Count;

    /// <summary>The rank that opens a link slot.</summary>
    public SoulMasterRankDBNode? GetLinkPartnerUnlockConfig(int slotID) =>
        Upwards(rank, ConfigManager.Instance.GetSoulMasterRankDBNode).FirstOrDefault(rank => rank.linkNumber >= slotID);

    /// <summary>The level that opens a passive slot; 0 for none.</summary>
    public int GetPassiveSlotUnlockedLevel(int slotID) =>
        Upwards(level, ConfigManager.Instance.GetSoulMasterLevelDBNode)
            .FirstOrDefault(level => level.passiveSkillNum >= slotID)?.id ?? 0;

    private static IEnumerable<T> Upwards<T>(int from, Func<int, T?> rowOf) where T : class =>
        Enumerable.Range(from, MaxLevel).Select(rowOf).TakeWhile(row => row != null)!;
}
