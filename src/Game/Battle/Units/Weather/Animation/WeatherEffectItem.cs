namespace Lantern.Game.Battle.Units;

/// <summary>What an effect follows, and at what offset.</summary>
public class WeatherEffectParent
{
    public Node? m_parent;
    public Vector3 offset;
}

/// <summary>An effect that shows one of its variants, drawn by weight, each time it appears; it lives as long as what it follows.</summary>
public class WeatherEffectItem : Component
{
    /// <summary>It stays where it is put.</summary>
    public bool IsOnlyPlayAnimation;

    public WeatherEffectParent effectParent = new();
    public TreeParam treeParam = new();

    protected override void OnShown()
    {
        var variants = Node.Below<WeatherEffectInfo>(hidden: true);
        variants.ForEach(variant => variant.Node.Shown = false);
        var roll = Chance.Int(0, Math.Max(variants.Sum(variant => variant.weight), 1));
        if (variants.Find(variant => (roll -= variant.weight) < 0) is not { } drawn) return;
        drawn.Node.Shown = true;
        drawn.Init(treeParam);
    }

    protected override void OnFrame()
    {
        if (IsOnlyPlayAnimation) return;
        if (!effectParent.m_parent.Alive())
        {
            Node.Destroy();
            return;
        }
        Node.WorldPosition = effectParent.m_parent.WorldPosition;
        Node.Position += effectParent.offset + (treeParam.enable ? treeParam.offset : Vector3.Zero);
    }
}

/// <summary>One variant of an effect: it plays its frames on the picture of its node, and hides.</summary>
public class WeatherEffectInfo : WeatherFrames
{
    public int weight = 10, PlayTimes = 1;

    private TreeParam treeParam = new();
    private Vector3 baseSize;
    private int m_index;

    public void Init(TreeParam param) => (treeParam, Node.Scale) = (param, baseSize * param.size);

    protected override void OnMade() => baseSize = Node.Scale;

    protected override void OnShown() => m_index = 0;

    protected override void OnFixed() => m_index++;

    protected override void OnFrame()
    {
        if (FrameOf(SpriteArray, treeParam.speed * m_index, PlayTimes) is { } frame) Node.Get<Picture>()?.Image = frame;
        else Node.Shown = false;
    }
}
