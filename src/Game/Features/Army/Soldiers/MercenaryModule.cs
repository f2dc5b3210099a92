namespace Lantern.Game.Features.Army;

/// <summary>Opens and closes the soldiers' screen.</summary>
public class MercenaryModule : EconomyModule
{
    public override void addEvents() => OpenAndClose(MercenaryView.PATH, ArmyEvents.OPEN_MERCENARY_VIEW, ArmyEvents.CLOSE_MERCENARY_VIEW);
}
