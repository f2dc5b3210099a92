namespace Lantern.Game.Battle.Skills;

/// <summary>Tells a weather object's tree that a burning or freezing skill has touched it.</summary>
public class EffectMoveColliderChangeProperty : Component
{
    private Var<WeatherCollider>? collider;

    protected override void OnMade()
    {
        foreach (var tree in Node.Below<Tree>().Where(tree => tree.Node == Node && tree.Name == "Weather"))
            collider = tree.NeedVar("ColliderProperty", WeatherCollider.None);
    }

    public void SetColliderProperty(int type) => collider?.Value = (WeatherCollider)type;
}
