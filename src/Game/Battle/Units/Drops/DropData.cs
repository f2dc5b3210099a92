namespace Lantern.Game.Battle.Units;

/// <summary>What one foe drops. Every amount is taken out of the level's pools as the record is made.</summary>
public class DropData
{
    public enum DropType { None, Gold, Item, ItemBoss, Diamond, Energy, CommonFoe, CommonBoss, MandatoryDrop }

    public float gold, energy, itemNum, itemBossNum;

    /// <summary>Goods that show their own icon, by id, and the counter they go to.</summary>
    public OrderedDictionary<int, int> CommonId = [];

    public DropType CommonType;

    /// <param name="type">One amount alone, or all of them.</param>
    /// <param name="list">Pairs of goods id and count, which take the place of the foe's goods.</param>
    public DropData(FoeControl? foe, DropType type, List<int>? list)
    {
        if (foe?.Foe_Data_LevelNode?.monsterType is not { } kind || foe.Row() is not { } row) return;
        var plan = PVEManager.Instance.enterCopyInfo;
        var all = type is DropType.None or > DropType.Energy;
        var (isMonster, isBoss, isRhythm) =
            (kind == MonsterTypeEnum.Monster, kind == MonsterTypeEnum.Boss, kind == MonsterTypeEnum.RhythmControl);

        if ((all || type == DropType.Gold) && (isMonster || isRhythm)) gold = plan.GetGoldDropsNum(row.power);
        if ((all || type == DropType.Item) && isMonster) itemNum = plan.GetItemDropsNum(row.power);
        if ((all || type == DropType.ItemBoss) && isBoss) itemBossNum = plan.GetItemBossDropsNum(row.power);
        if ((all || type == DropType.Energy) && isRhythm) energy = plan.GetEnergyDropsNum(row.energyWeight);
        if (all && isMonster) (CommonId, CommonType) = (plan.GetFoeDropFrom(foe), DropType.CommonFoe);
        if (all && isBoss) (CommonId, CommonType) = (plan.GetBossDropFrom(foe), DropType.CommonBoss);

        if (list == null) return;
        (CommonId, CommonType) = ([], DropType.MandatoryDrop);
        for (var i = 0; i + 1 < list.Count; i += 2) CommonId[list[i]] = list[i + 1];
    }
}
