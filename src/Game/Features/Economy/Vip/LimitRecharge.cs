namespace Lantern.Game.Features.Economy;

/// <summary>Hides what belongs to the parcels in a build that has none.</summary>
public class LimitRecharge : Component
{
    public List<Node> m_ObjectList = [];

    protected override void OnFirst()
    {
        foreach (var part in m_ObjectList) part.Shown = AppConfig.Instance.isAbleRecharge;
    }
}
