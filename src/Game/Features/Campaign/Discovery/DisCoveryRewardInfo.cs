namespace Lantern.Game.Features.Campaign;

/// <summary>What a discovery finds and when, and how much of it is found by now.</summary>
public class DisCoveryRewardInfo
{
    private const int Gold = 999998, Diamonds = 222222;

    private readonly List<(int Due, ItemInfo Item)> _finds = [];

    /// <summary>All that is due, one entry for each item.</summary>
    public List<ItemInfo> GetRewardItem => [.. _finds.Where(find => find.Due <= SystemTime.Seconds)
        .GroupBy(find => find.Item.id, (id, alike) => new ItemInfo(id, alike.Sum(find => find.Item.num)))];

    public int GetGold => GetRewardItem.Find(item => item.id == Gold).num;
    public int GetDiamon => GetRewardItem.Find(item => item.id == Diamonds).num;
    public List<ItemInfo> GetReward => GetRewardItem.FindAll(item => item.id is not (Gold or Diamonds));

    public void AddReward(int due, List<ItemInfo> rewards) => _finds.AddRange(rewards.Select(item => (due, item)));

    public void Clear() => _finds.Clear();
}
