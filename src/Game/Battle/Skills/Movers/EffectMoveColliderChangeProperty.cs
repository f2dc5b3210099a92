namespace Lantern.Game.Battle.Skills;

/// <summary>Tells a weather object's tree that a burning or freezing skill has touched it.</summary>
public class EffectMoveColliderChangeProperty : Component
{
    private Var<WeatherCollider>? collider;

    protected override void OnMade()
    {
        foreach (var tree in TreeVariables.TreesOn(Node).Where(tree => tree.Name == "Weather"))
            collider = tree.NeedVar(TreeVariables.ColliderProperty, WeatherCollider.None);
    }

    public void SetColliderProperty(int type) => collider?.Value = (WeatherCollider)type;
}
