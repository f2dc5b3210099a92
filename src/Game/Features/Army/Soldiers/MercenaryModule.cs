namespace Lantern.Game.Features.Army;

/// <summary>Opens and closes the soldiers' screen.</summary>
public class MercenaryModule : ModuleBase
{
    public override void addEvents() => Screen(MercenaryView.PATH, ArmyEvents.OPEN_MERCENARY_VIEW, ArmyEvents.CLOSE_MERCENARY_VIEW);
}
