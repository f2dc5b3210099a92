namespace Lantern.Game.Battle.Stage;

/// <summary>A tap on a unit marks or unmarks it. A marked own unit comes to the front at the next change of places.</summary>
public class UnitChoice : Component
{
    /// <summary>The width in which a unit takes taps, as a share of its height.</summary>
    private const float Width = 0.7f;

    private Role? _chosen;

    protected override void OnShown()
    {
        Pointer.Clicked.Add(OnClickAnywhere);
        DispatchMethod.registerEvent(BattleUiEvents.PropertyPanelEntity, OnEntity);
        DispatchMethod.registerEvent(ActorsEvents.PropertyPanelHide, OnHide);
    }

    protected override void OnHidden()
    {
        Pointer.Clicked.Remove(OnClickAnywhere);
        DispatchMethod.removeEvent(BattleUiEvents.PropertyPanelEntity, OnEntity);
        DispatchMethod.removeEvent(ActorsEvents.PropertyPanelHide, OnHide);
    }

    // Units have no touch areas, so drops, props and the interface get the tap first.
    private void OnClickAnywhere(Node touched)
    {
        if (touched.Parent != null && touched.Get<Box>() is not { Silent: true, Solid: true }) return;
        var unit = UnitAt(Pointer.Position);
        if (unit != null || _chosen != null) Choose(unit == _chosen ? null : unit);
    }

    private void OnEntity(object? entity)
    {
        if (entity is Entity { mRole: { } role }) Choose(role);
    }

    private void OnHide(object? _) => Mark(null);

    private void Choose(Role? unit)
    {
        var sides = RoleProbe.Instance;
        if (unit is { IsOwnSide: true }) sides.wantFirstRole = unit;
        else if (_chosen == sides.wantFirstRole) sides.wantFirstRole = null;
        Mark(unit);
        DispatchMethod.dispatchEvent(ActorsEvents.BattleQueueItemBaseEntity, unit?.mEntity);
    }

    private void Mark(Role? unit)
    {
        if (_chosen.Alive() && _chosen != unit) Show(_chosen, false);
        _chosen = unit;
        if (unit != null) Show(unit, true);
    }

    private static void Show(Role unit, bool isChosen)
    {
        unit.isChoice = isChosen;
        unit.updateBloodPos();
    }

    private static Role? UnitAt(Vector2 screen)
    {
        if (ScreenElements.getInstance is not { mCameraMove: { } camera, mRoleSpace: { } space }) return null;
        var place = space.FromWorld(camera.ToWorld(new Vector3(screen, 0)));
        return RoleProbe.Instance.mTeam1.Concat(RoleProbe.Instance.mTeam2)
            .Where(unit => unit.Alive() && !unit.isDead() && !unit.IsPlayerUnit && unit.mBlood != null)
            .Where(unit => MathF.Abs(place.X - unit.X) < unit.Height * Width / 2
                && place.Y >= unit.Node.Position.Y && place.Y < unit.Node.Position.Y + unit.Height)
            .MinBy(unit => MathF.Abs(place.X - unit.X));
    }
}
