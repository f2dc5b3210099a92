namespace Lantern.Game.Features.Army;

/// <summary>Opens and closes the soldiers' screen.</summary>
public class MercenaryModule : ModuleBase
{
    private readonly MercenaryModel m_MercenaryModel = new();

    public override void addEvents()
    {
        Listen(ArmyEvents.OPEN_MERCENARY_VIEW, _ => m_MercenaryModel.OpenView());
        Listen(ArmyEvents.CLOSE_MERCENARY_VIEW, _ => m_MercenaryModel.CloseView());
        ModulesManager.Instance.AddPages(ArmyEvents.OPEN_MERCENARY_VIEW, page =>
        {
            if (Enum.TryParse<MercenaryIntensify.MercenaryIntensifyType>(page, out var tab)) MercenaryIntensify.m_PanelType = tab;
            else MercenaryView.FirstPage = Enum.Parse<MercenaryView.MercenaryViewType>(page);
        });
        Badge(RedPointType.SoldierStarEntry,
            _ => BattleQueueVo.Instance.NPCDateList.Exists(soldier => soldier is { fightIdx: > 0, CanRiseAStar: true }));
        Badge(RedPointType.SoldiersEntry, _ => !LockFunction.Instance.IsLock(ModuleType.MercenaryModule)
            && RedPointManager.IsLit(RedPointType.SoldierStarEntry, RedPointType.RecruitingEntry));
    }
}
