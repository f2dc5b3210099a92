namespace Lantern.Game.Features.Army;

/// <summary>Opens and closes the soldiers' screen.</summary>
public class MercenaryModule : ModuleBase
{
    private const int StarBadge = 48;

    public override void addEvents()
    {
        Screen(MercenaryView.PATH, ArmyEvents.OPEN_MERCENARY_VIEW, ArmyEvents.CLOSE_MERCENARY_VIEW,
            turnTo: page => MercenaryIntensify.m_PanelType = Enum.Parse<MercenaryIntensify.MercenaryIntensifyType>(page));
        Badge(StarBadge, () => !LockFunction.Instance.IsLock(ModuleType.MercenaryModule)
            && BattleQueueVo.Instance.NPCDateList.Exists(soldier => soldier is { fightIdx: > 0, CanRiseAStar: true }));
    }
}
