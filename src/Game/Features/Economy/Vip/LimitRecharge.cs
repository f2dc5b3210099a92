namespace Lantern.Game.Features.Economy;

/// <summary>Hides what belongs to the parcels of diamonds in a build without them.</summary>
public class LimitRecharge : Component
{
    public List<Node> m_ObjectList = [];

    protected override void OnFirst()
    {
        foreach (var part in m_ObjectList) part.Shown = AppConfig.Instance.isAbleRecharge;
    }
}
