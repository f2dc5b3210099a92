namespace Lantern.Game.Ui;

/// <summary>Makes the actor on its node one of the right-hand side.</summary>
public class ChangeRoleDir : Component
{
    protected override void OnFirst()
    {
        if (Node.Get<Role>()?.mEntity is not { _namePropMapping: { } ids } entity) return;
        if (!ids.TryGetValue(PropIDType.ROLE_DIR, out var id)) return;
        if (entity.getProps(id) is { } property && property.ContainsKey("value")) property["value"] = 1;
    }
}
