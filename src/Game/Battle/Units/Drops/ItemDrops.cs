namespace Lantern.Game.Battle.Units;

/// <summary>One of the paths along which a drop jumps out of a foe.</summary>
public class ItemDropsPath : Component
{
    public List<Vector3> m_ItemPaths = [];

    /// <summary>Nodes whose positions replace the points.</summary>
    [Bound] public List<Node> m_TransPaths = [];

    public IEnumerable<Vector3> PointsIn(Node layer) =>
        m_TransPaths.Count > 0 ? m_TransPaths.Select(node => layer.FromWorld(node.WorldPosition)) : m_ItemPaths;
}

/// <summary>A burst of drops of one kind, which take its paths in turn.</summary>
public class ItemDrops : Component
{
    /// <summary>How far a drop may land beside its path's end.</summary>
    private const float Scatter = 36;

    [Bound] public List<ItemDropsPath> m_ItemDropsPath = [];
    [Bound] public Node m_ItemPos = null!;

    public float m_Duration = 0.5f;
    public int mPathIndex;

    /// <summary>Lets one drop jump out within the next second.</summary>
    public void SetData(float amount, DropData.DropType type) => Later(() => Throw(TemplateOf(type), amount, type), Chance.Float());

    public void SetDataCommon(OrderedDictionary<int, int> goods, DropData.DropType type)
    {
        foreach (var (id, count) in goods) Throw(TemplateOf(type), count, type)?.Get<ItemDropCommon>()?.Init(id, count);
    }

    // Bursts of one foe begin on different paths, or their first drops would lie on each other.
    protected override void OnMade() => mPathIndex = Chance.Int(0, m_ItemDropsPath.Count);

    private static string TemplateOf(DropData.DropType type) => type switch
    {
        DropData.DropType.None or DropData.DropType.Gold => "jinbi@01",
        DropData.DropType.Item => "baoxiangNormal@01",
        DropData.DropType.ItemBoss => "baoxiangGold@01",
        DropData.DropType.Diamond => "Diamond@01",
        DropData.DropType.Energy => "power@01",
        _ => "Common@01",
    };

    private Node? Throw(string template, float amount, DropData.DropType type)
    {
        if (ResourcesManager.Load(template)?.Get<ItemDrop>() is not { } drop) return null;
        drop.Node.Put(m_ItemPos);
        drop.SetData(amount, type);
        var shift = Vector3.UnitX * Chance.Float(-Scatter, Scatter);
        var path = m_ItemDropsPath[mPathIndex++ % m_ItemDropsPath.Count].PointsIn(m_ItemPos);
        drop.OnPlayPathAnimation([.. path.Select(point => point + shift)], m_Duration);
        return drop.Node;
    }
}
