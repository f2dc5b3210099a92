namespace Lantern.Game.Battle.Units;

/// <summary>Sits on the battle's interface: it lets drops burst out of foes, and knows the counters that they fly to.</summary>
public class ItemDropsControl : Component
{
    private const string BurstTemplate = "ItemDrops@01";

    /// <summary>More pieces at once would hide each other and the beat lane below them.</summary>
    private const int MostPieces = 6;

    /// <summary>The counters of gold, goods, boss goods and energy.</summary>
    [Bound] public Node? mCurrenay1, mCurrenay2, mCurrenay3, mCurrenay4;

    public static ItemDropsControl? Instance { get => field.Alive() ? field : null; private set; }

    /// <summary>An amount in pieces of the given size, or larger ones where there would be too many, and the rest.</summary>
    public static IEnumerable<float> Pieces(float amount, int size)
    {
        size = size <= 0 ? int.MaxValue : Math.Max(size, (int)MathF.Ceiling(amount / MostPieces));
        for (; amount > 0; amount -= size) yield return Math.Min(amount, size);
    }

    public Node? AnchorOf(DropData.DropType type) => type switch
    {
        DropData.DropType.Item or DropData.DropType.CommonFoe => mCurrenay2,
        DropData.DropType.ItemBoss or DropData.DropType.CommonBoss => mCurrenay3,
        DropData.DropType.Energy => mCurrenay4,
        _ => mCurrenay1,
    };

    public void SetDrop(Node monster, DropData data)
    {
        var sizes = monster.Get<FoeControl>()?.Foe_Data_LevelNode?.dropParams ?? new DropParams();
        Scatter(monster, DropData.DropType.Gold, data.gold, sizes.dropGoldPercent);
        Scatter(monster, DropData.DropType.Item, data.itemNum);
        Scatter(monster, DropData.DropType.ItemBoss, data.itemBossNum);
        Scatter(monster, DropData.DropType.Energy, data.energy, sizes.dropEnergyPercent);
        if (data.CommonId.Count > 0) Burst(monster)?.SetDataCommon(data.CommonId, data.CommonType);
    }

    protected override void OnMade() => Instance = this;

    private static void Scatter(Node monster, DropData.DropType type, float amount, int size = 0)
    {
        if (amount <= 0 || Burst(monster) is not { } burst) return;
        foreach (var piece in Pieces(amount, size)) burst.SetData(piece, type);
    }

    /// <summary>Drops lie on the lane itself, where the army can walk into them.</summary>
    private static ItemDrops? Burst(Node monster)
    {
        if (ScreenElements.getInstance?.mEffectSpace is not { } lane || ResourcesManager.Load(BurstTemplate) is not { } burst) return null;
        burst.Put(lane);
        burst.Position = new Vector3(lane.FromWorld(monster.WorldPosition).X, Role.GroundY, 0);
        return burst.Get<ItemDrops>();
    }
}
