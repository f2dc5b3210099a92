using System.Globalization;

namespace Lantern.Game.Items;

/// <summary>The lamps of the mirror as the server last sent them, what is chosen there, and the player's levels and experience.</summary>
[Lasts(One.Login)]
public partial class HeroSelectVo : Singleton<HeroSelectVo>
{
    private const int NumbersPerSlot = 6;

    public List<HeroEquipSlotInfo> equipSlotInfos { get; private set; } = [];

    /// <summary>The pieces that are picked as food for the chosen lamp.</summary>
    public readonly List<EquipVO> strenthList = [];

    /// <summary>The pieces that lamps were fed with. They may still be in the bag until the server has answered.</summary>
    public readonly HashSet<string> eaten = [];

    public HeroEquipSlotInfo? curSlotInfo;

    /// <summary>The rows of the pieces that are worn, by their places.</summary>
    public readonly Dictionary<int, EquipDBNode> SoltPosDic = [];

    /// <summary>The place of the chosen lamp that the next stone goes into: 1 or 2.</summary>
    public int inlayFrame = 1;

    private static ConfigManager Config => ConfigManager.Instance;

    /// <summary>Takes texts of one word and six groups of six numbers. Where a number cannot be read, the rest stays as it was.</summary>
    public void InitSlotInfo(object? payload)
    {
        if (payload is not List<object> lines) return;
        foreach (var line in lines)
        {
            foreach (var (index, group) in Reply.TextOf(line).Split(' ').Skip(1).Chunk(NumbersPerSlot).Take(NumbersPerSlot).Index())
            {
                var numbers = group.Select(text => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : (int?)null);
                if (numbers.OfType<int>().ToArray() is not [var slot, var exp, var level, var stars, var first, var second]) break;
                var info = equipSlotInfos.ElementAtOrDefault(index) ?? new HeroEquipSlotInfo();        // an open page goes on showing it
                (info.slotIndex, info.strenthExp, info.strenthLevel, info.starLevel) = (slot, exp, level, stars);
                (info.inlayStoneOne, info.inlayStoneTwo) = (first, second);
                if (index >= equipSlotInfos.Count) equipSlotInfos.Add(info);
            }
        }
        equipSlotInfos = [.. equipSlotInfos.OrderBy(slot => slot.slotIndex)];
    }

    public PlayerPowerDBNode? GetNextLevelPlayerNode(int level) => GetLevelPlayerNode(Math.Min(level + 1, maxStrenthLv));

    public PlayerPowerDBNode? GetLevelPlayerNode(int level) => Config.GetPlayerDBNode(level);

    /// <summary>The experience that the row after a level asks for.</summary>
    public int GetPlayerLevelUpExp(int level) => GetNextLevelPlayerNode(level)?.exp ?? 0;

    /// <summary>How full the experience bar is, measured by the row after the level.</summary>
    public float GetPlayerExpPercent(int level, int exp) => GetNextLevelPlayerNode(level) is { exp: > 0 } row ? (float)exp / row.exp : 0;

    /// <summary>The level and bar after a gain. Exactly the needed experience is enough; past the last row the bar is full.</summary>
    public ExpAreaNode GetCurExpAreaNode(ExpAreaNode lastNode, int addExp)
    {
        var (level, total) = (lastNode.level, lastNode.exp + addExp);
        while (GetLevelPlayerNode(level) is { } row)
        {
            if (total < row.exp) return new ExpAreaNode(level, total, (float)total / row.exp);
            if (GetLevelPlayerNode(level + 1) == null) break;
            total -= row.exp;
            level++;
        }
        return new ExpAreaNode(level, total, 1);
    }

    /// <summary>The row id for a lamp's stars: the lamp's number, then ten times its stars. Lamp 3 with two stars has row 320.</summary>
    public int GetPromoteId(HeroEquipSlotInfo? slotInfo) => slotInfo == null ? 0 : Joined(slotInfo.slotIndex, 10 * slotInfo.starLevel);

    public EquipPromoteDBNode? GetEquipPromoteDBNode(HeroEquipSlotInfo? slotInfo) => Config.GetEquipPromoteDBNode(GetPromoteId(slotInfo));

    /// <summary>Row ids are numbers written one after the other, such as 320 for 3 and 20. 0 if the result is not a number.</summary>
    internal static int Joined(params int[] parts) => int.TryParse(string.Concat(parts), CultureInfo.InvariantCulture, out var id) ? id : 0;
}
