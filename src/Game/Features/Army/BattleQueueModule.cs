/*
 * Connects the army's messages to the objects that act on them. addEvents binds each server reply
 * to a method of the shared BattleQueueVo and each local open or remove event to one of two
 * models; removeEvents undoes this and disposes the models. The module keeps no army data itself.
 */
namespace Lantern.Game.Features.Army;

/// <summary>Hands the server's replies to the army's store, and opens the formation and the handbook.</summary>
public class BattleQueueModule : ModuleBase
{
    private static BattleQueueVo Store => BattleQueueVo.Instance;

    /// <summary>
    /// Both models are made with the module and reused each time their view opens or closes.
    /// </summary>
    private readonly BattleQueueModel m_BattleQueueModel = new();
    private readonly IllustratedHandbookModel m_IllustratedHandbookModel = new();

    public override void addEvents()
    {
        // Store is read at this moment, so the handlers stay bound to the instance that exists
        // when addEvents runs.
        OnReply(ArmyEvents.SC_GetSoldiersInfoRet, Store.SC_GetSoldiersInfoRet);
        OnReply(ArmyEvents.SC_UpdateBattleSoldier, Store.SC_GetSoldiersInfoRet);
        OnReply(ArmyEvents.SC_GetHeroInfo_Re, Store.SC_GetHeroInfo_Re);
        OnReply(ArmyEvents.SC_GetSoldierInfo_Re, Store.SC_GetSoldierInfo_Re);
        OnReply(ArmyEvents.SC_UseExpDanRet, Store.SC_UseExpDanRet);
        OnReply(ArmyEvents.SC_SoldierUpStarRet, Store.SC_SoldierUpStarRet);
        OnReply(ArmyEvents.SC_SoldierUpStepRet, Store.SC_SoldierUpStepRet);
        OnReply(ArmyEvents.SC_SoldierCompoundRet, Store.SC_SoldierCompoundRet);
        OnReply(ArmyEvents.SC_UpdateArenaPosRet, Store.SC_UpdateArenaPosRet);
        OnReply(ArmyEvents.SC_SetBigSkillRet, Store.OnSC_SetBigSkillRet);
        Listen(ArmyEvents.Add_BattleQueueModel, OpenBattleQueueModel);
        Listen(ArmyEvents.Remove_BattleQueueView, RemoveBattleQueueModel);
        Listen(ArmyEvents.Add_IllustratedhandbookView, OpenIllustratedhandbookModel);
        Listen(ArmyEvents.Remove_IllustratedhandbookView, RemoveIllustratedhandbookModel);
    }

    public override void removeEvents()
    {
        // The base goes first, so its own clearing up happens while the models are still
        // undisposed.
        base.removeEvents();
        m_BattleQueueModel.Dispose();
        m_IllustratedHandbookModel.Dispose();
    }

    private void OpenBattleQueueModel(object? _) => m_BattleQueueModel.OpenView();

    private void RemoveBattleQueueModel(object? _) => m_BattleQueueModel.CloseView();

    private void OpenIllustratedhandbookModel(object? _) => m_IllustratedHandbookModel.OpenView();

    private void RemoveIllustratedhandbookModel(object? _) => m_IllustratedHandbookModel.CloseView();
}
