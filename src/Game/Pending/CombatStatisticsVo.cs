namespace Lantern.Game.Pending;

public partial class CombatStatisticsVo
{
    public static CombatStatisticsVo Instance => new();
    public bool isTimeOut;
    public Dictionary<MySkillBase, DamageAOECacheItem> AOECache = [];
    public void AddItem(DamageStaticticsItem item) { }
    public void AddAOEItem(MySkillBase key, DamageAOECacheItem item) { }
    public void AddDamageFromEnd(DamageStaticticsItem item) { }
    public void ParseDamageFromEnd(DamageStaticticsItem item) { }
    public bool GetDamageStaticticsItemHasAddedCount(string key) => false;
}
