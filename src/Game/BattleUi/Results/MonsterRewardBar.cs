namespace Lantern.Game.BattleUi;

/// <summary>What one reward bar shows: the foe that stood for a level, and what it has left behind.</summary>
public record MonsterRewardBar(string monsterIcon, int type, string rank, List<ItemInfo> items)
{
    /// <summary>Goods without a row are left out.</summary>
    public static MonsterRewardBar Of(LevelDBNode level, IEnumerable<KeyValuePair<int, int>>? goods) => new(
        LevelTexts.CreatHeadIcon(level), level.levelType, LevelTexts.RankOf(level),
        [.. (goods ?? []).Where(item => ConfigManager.Instance.GetItemDBNodeByID(item.Key) != null)
            .Select(item => new ItemInfo(item.Key, item.Value))]);
}
