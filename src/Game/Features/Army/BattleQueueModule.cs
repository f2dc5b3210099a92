namespace Lantern.Game.Features.Army;

/// <summary>Hands the server's replies to the army's store, and opens the formation and the handbook.</summary>
public class BattleQueueModule : ModuleBase
{
    private static BattleQueueVo Store => BattleQueueVo.Instance;

    /// <summary>The page that lies over the formation, one at most.</summary>
    private string m_ChildView = "";

    public override void addEvents()
    {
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
        Screen(BattleQueueView.PATH, ArmyEvents.Add_BattleQueueModel, ArmyEvents.Remove_BattleQueueView);
        Listen(ArmyEvents.OPEN_BATTLEQUEUE_CHILD_VIEW, path => OpenChildView((string)path!));
        Listen(BattleUiEvents.CLISE_BATTLEQUEUE_CHILD_VIEW, path => UIManager.Instance.ClosePanel((string)path!));
        Listen(ArmyEvents.Remove_BattleQueueView, _ => UIManager.Instance.ClosePanel(m_ChildView));
        Screen(IllustratedHandbookView.PATH, ArmyEvents.Add_IllustratedhandbookView, ArmyEvents.Remove_IllustratedhandbookView);
    }

    public override void revert() => Store.Revert();

    private void OpenChildView(string path)
    {
        UIManager.Instance.ClosePanel(m_ChildView);
        UIManager.Instance.OpenPanel(m_ChildView = path);
    }
}
