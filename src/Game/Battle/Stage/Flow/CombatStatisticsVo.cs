using System.Text.Json;

namespace Lantern.Game.Battle.Stage;

/// <summary>The part of a battle's statistics that outlasts a broken connection.</summary>
public class CombatStatisticsSaveData
{
    public List<DamageStaticticsItem> DamageList = [];
    public float AllDamage;

    /// <summary>The last whole second sampled, and the second at which sampling stopped.</summary>
    public float passTime, stopTime;

    /// <summary>The average damage a second (y) up to each second (x).</summary>
    public List<Vector2> points = [];

    public bool makePoints = true, hasStoped;
}

/// <summary>The damage that each skill has dealt in one battle, and a chart of the damage a second.</summary>
[Lasts(One.Login)]
public class CombatStatisticsVo : Singleton<CombatStatisticsVo>
{
    private const string SaveKey = "CombatStatisticsSaveData";
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    public CombatStatisticsSaveData saveData = new();

    /// <summary>The figures come from the local save, and nothing is added to them.</summary>
    public bool isReConnected;

    public bool isBuffed;

    public OrderedDictionary<string, DamageStaticticsItem> DamageItemDic { get; } = [];

    /// <summary>The area skills whose hits are still coming in.</summary>
    public Dictionary<MySkillBase, DamageAOECacheItem> DamageAOECache { get; } = [];

    public Fight? Fight => FightManager.Current;
    public float AllDamage => saveData.AllDamage;
    public float passTime => saveData.passTime;
    public float stopTime => saveData.stopTime;
    public List<Vector2> points => saveData.points;
    public bool makePoints => saveData.makePoints;
    public bool hasStoped => saveData.hasStoped;

    public List<DamageStaticticsItem> DamageList =>
        isReConnected ? saveData.DamageList : [.. DamageItemDic.Values.Select(item => item.GetCopy())];

    public bool IsTimeOut
    {
        get;
        set
        {
            if (value) StopLineCharData();
            field = value;
        }
    }

    /// <summary>Files a record under skill, buff and source. A record that comes again adds its damage, but no cast.</summary>
    public void AddItem(DamageStaticticsItem item)
    {
        if (isReConnected) return;
        if (item.skillID == "-1")
        {
            MyDebug.LogError("技能ID未赋值");
            return;
        }
        if (item.totalDamage < 0) MyDebug.LogError($"{item.skillID}伤害为负！{item.totalDamage}");

        var keyed = item.GetCopy();
        if (item.buffId > 0) (keyed.skillID, keyed.damageFrom) = ($"{item.skillID},{item.buffId}", DamageFrom.Buff);
        keyed.hasAddCount = true;
        if (!DamageItemDic.TryAdd(AddDamageFromEnd(keyed).skillID, keyed))
        {
            var entry = DamageItemDic[keyed.skillID];
            if (!item.hasAddCount) entry.totleCount += item.totleCount;
            entry.totalDamage += item.totalDamage;
        }
        item.hasAddCount = true;
        saveData.AllDamage += item.totalDamage;
    }

    /// <summary>Appends the digit of the record's source to its skill id.</summary>
    public DamageStaticticsItem AddDamageFromEnd(DamageStaticticsItem item)
    {
        item.skillID += item.damageFrom switch { DamageFrom.Direct => "1", DamageFrom.Buff or DamageFrom.SkillTree => "2", _ => "" };
        return item;
    }

    public DamageStaticticsItem ParseDamageFromEnd(DamageStaticticsItem item)
    {
        (item.damageFrom, item.skillID) = ((DamageFrom)(item.skillID[^1] - '0'), item.skillID[..^1]);
        return item;
    }

    public bool GetDamageStaticticsItemHasAddedCount(string skillId) => DamageItemDic.GetValueOrDefault(skillId)?.hasAddCount == true;

    public void AddAOEItem(MySkillBase skill, DamageAOECacheItem item)
    {
        if (item.skillID == -1) return;
        if (!DamageAOECache.TryGetValue(skill, out var entry))
        {
            item.subitemCount--;
            DamageAOECache[skill] = item;
            return;
        }
        entry.subitemCount--;
        entry.damage += item.damage;
        if (item.subitemCount < 1) DamageAOECache.Remove(skill);
    }

    public void ClearDamageItems()
    {
        DamageItemDic.Clear();
        DamageAOECache.Clear();
        if (!isReConnected) saveData.AllDamage = 0;
    }

    public void ClearLineCharData(object? _ = null) =>
        saveData = new CombatStatisticsSaveData { DamageList = saveData.DamageList, AllDamage = AllDamage };

    public void ClearCombatStatisticData()
    {
        isReConnected = false;
        ClearDamageItems();
        ClearLineCharData();
    }

    /// <summary>One step of the chart, called every frame: a point for each whole second.</summary>
    public void StartLineCharData()
    {
        if (isReConnected || hasStoped || Fight == null) return;
        var second = (int)(Fight.isFighting ? Fight.elapsedTime : passTime);         // the time after the verdict does not count
        if (!makePoints)
        {
            (saveData.stopTime, saveData.hasStoped) = (second, true);
        }
        else if (second > passTime)
        {
            saveData.passTime = second;
            points.Add(new Vector2(second, AllDamage / second));
        }
    }

    /// <summary>Closes the chart and saves the statistics.</summary>
    public void StopLineCharData(object? _ = null)
    {
        if (isReConnected) return;
        saveData.makePoints = false;
        points.Add(new Vector2(passTime + 1, passTime > 0 ? AllDamage / passTime + 1 : AllDamage));
        saveData.DamageList = DamageList;
        SaveStatisticsData();
    }

    public void SaveStatisticsData() => LocalDateManager.SetStringById(SaveKey, JsonSerializer.Serialize(saveData, WithFields));

    public void LoadStatisticsData() =>
        saveData = JsonSerializer.Deserialize<CombatStatisticsSaveData>(LocalDateManager.GetStringById(SaveKey, "{}"), WithFields) ?? new();

    [Rehearsed]
    private static void RehearseSaving() => JsonSerializer.Serialize(new CombatStatisticsSaveData { points = [Vector2.Zero] }, WithFields);
}
