/*
 * Holds the player's VIP state as the server last sent it. SaveDate takes a whole reply and passes
 * its chest flags to SaveChestType, which can also be called alone. Per-level entries are made on
 * first request by GetVipInfo and then kept, so a flag set on one is seen by later readers.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>One VIP level.</summary>
public class VipInfo(int level)
{
    public readonly int vipLevel = level;
    /// <summary>
    /// Level 0 reads row 1, level 1 row 2; a missing row gives an empty node, not null.
    /// </summary>
    public readonly VipDBNode vipDBNode = ConfigManager.Instance.getVipDBNode(level + 1) ?? new();

    /// <summary>Its chest has been fetched.</summary>
    public bool isGeted;
}

/// <summary>The player's VIP experience, days, chests and parcels.</summary>
[Lasts(One.Login)]
public class VipVo : Singleton<VipVo>
{
    private const int MaxLevelRow = 29, UsualMaxLevel = 12, SecondsPerDay = 86400;

    public readonly Dictionary<int, VipInfo> vipList = [];
    public bool vipActive;
    public int vipExp, vipTimeType;

    /// <summary>The ids of the parcels that have been taken.</summary>
    public List<int> takenParcels = [];

    private double _endsAt;

    public int maxVipLevel =>
        int.TryParse(ConfigManager.Instance.GetConfigureNode(MaxLevelRow)?.parameter, out var most) ? most : UsualMaxLevel;
    public int vipLevel => RoleManager.Instance.GetVip();

    /// <summary>The seconds left.</summary>
    public long vipStamp => (long)Math.Max(Math.Ceiling(_endsAt - Now.Real), 0);

    /// <summary>
    /// Rounds up: 1 second left is 1 day, 86401 seconds are 2 days, 0 stays 0.
    /// </summary>
    public int GetLeftDays => (int)Math.Ceiling((double)vipStamp / SecondsPerDay);

    public VipInfo GetVipInfo(int level)
    {
        level = Math.Min(level, maxVipLevel);
        return vipList.TryGetValue(level, out var info) ? info : vipList[level] = new VipInfo(level);
    }

    public void SaveDate(Reply reply)
    {
        (vipActive, vipExp, vipTimeType) = (reply.Int(0) != 0, reply.Int(1), reply.Int(2));
        // Stored as an end time, so vipStamp counts down without further messages.
        _endsAt = Now.Real + (long.TryParse(reply.Text(3), out var seconds) ? (double)seconds : 0);
        SaveChestType(reply.Text(4));
        takenParcels = CommonTool.GetServerTables(reply.Text(5));
    }

    public void SaveChestType(string text)
    {
        // The first flag belongs to level 1. Without Take, flags past the top level would be
        // clamped onto it by GetVipInfo and overwrite its own.
        foreach (var (index, flag) in CommonTool.GetServerTables(text).Take(maxVipLevel).Index()) GetVipInfo(index + 1).isGeted = flag != 0;
    }
}
