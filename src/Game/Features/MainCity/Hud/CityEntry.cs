namespace Lantern.Game.Features.MainCity;

/// <summary>The door to a feature. It shows only when this build has the feature and the player has unlocked it.</summary>
public class CityEntry : Component
{
    /// <summary>The template that it opens; without one, the number of the door that <see cref="ModulesManager"/> opens.</summary>
    public string Screen = "";
    public int View;

    /// <summary>The row of the open-function table that unlocks it, where it has no door.</summary>
    public string Lock = "";

    private bool? _isBuilt;

    /// <summary>The feature has ended, such as the event of the first seven days.</summary>
    public bool IsOver { get; set; }

    public bool IsOpen => !IsOver && (_isBuilt ??= Screen != "" ? Content.Has(Screen) : ModulesManager.Instance.IsBuilt(View))
        && !(Lock != "" ? LockFunction.Instance.IsLock(Lock) : Door is { @lock: not 0 } door && LockFunction.Instance.IsLock(door.@lock));

    private DoorDBNode? Door => Tables.Row<DoorDBNode>(View);

    public bool Leads(OpenFunctionDBNode feature) => Lock == feature.name || Door?.@lock == feature.id;

    public void Refresh()
    {
        if (Node.Shown == IsOpen) return;
        Node.Shown = !Node.Shown;
        Node.Parent?.Get<Grid>()?.LayOut();
    }

    [Op]
    public void Open()
    {
        if (Screen != "") UIManager.Instance.OpenPanel(Screen);
        else ModulesManager.Instance.CommonOpenView(View);
    }
}
