namespace Lantern.Game.Battle.Units;

/// <summary>Has the open detail panel refreshed whenever its node appears.</summary>
public class CheckEnableEnd : Component
{
    protected override void OnShown() => DispatchMethod.dispatchEvent(UnitsEvents.UI_UpdateDetailPanel);
}
