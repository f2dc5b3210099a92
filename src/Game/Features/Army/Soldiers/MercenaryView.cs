namespace Lantern.Game.Features.Army;

/// <summary>The soldiers' screen: one page to train them, one to merge five into one.</summary>
public class MercenaryView : UIBaseView
{
    public enum MercenaryViewType { Intensify, Compound }

    public const string PATH = "MercenaryView@01";

    /// <summary>The page that the next opening begins with.</summary>
    [Lasts(One.Login)] public static MercenaryViewType FirstPage;

    [Bound] public List<Toggle> m_Tabs = [];
    [Bound] public MercenaryIntensify m_MercenaryIntensify = null!;
    [Bound] public Node m_Pages = null!;

    public MercenaryCompound? m_MercenaryCompound;

    private MercenaryViewType m_MercenaryViewType;

    public MercenaryView() => m_UIBaseType = UIBaseType.SoulMasterView;

    [Op] public void OnClickIntensifyBtn() => SetPanelType(MercenaryViewType.Intensify);

    [Op] public void OnClickCompoundBtn() => SetPanelType(MercenaryViewType.Compound);

    [Op] public void OpenIllustratedHandbookView() => ModulesManager.Instance.OpenPanel(ArmyEvents.Add_IllustratedhandbookView);

    [Op] public void OpenFormation() => ModulesManager.Instance.OpenPanel(ArmyEvents.Add_BattleQueueModel);

    [Op] public void OpenRecruiting() => ModulesManager.Instance.OpenPanel(ArmyEvents.Extract_MODEL_ADD);

    /// <summary>Also called when the open screen is asked for again, perhaps for another soldier.</summary>
    [Op]
    public void OnReInit()
    {
        SetPanelType(FirstPage);
        FirstPage = MercenaryViewType.Intensify;
    }

    [Op] public override void OnClose() => ModulesManager.Instance.ClosePanel(ArmyEvents.CLOSE_MERCENARY_VIEW);

    // Wins, levels and the line-up change the army without a message, so the screen always asks for it.
    protected override void OnInit()
    {
        Listen(ArmyEvents.Update_BattleQueueData, _ => ShowArmy());
        Listen(ArmyEvents.Update_MercenaryData, _ => m_MercenaryIntensify.Refresh());
        Listen(ItemsEvents.CC_BAG_UPDATE_DATA, _ => m_MercenaryIntensify.InitRightInfo());
        Listen(ArmyEvents.Mercenary_UpStar_Rsp, soldier => Celebrate(soldier, "PartnerStarUpEffect@01"));
        Listen(ArmyEvents.Mercenary_Advance_Rsp, soldier => Celebrate(soldier, "jinjie@Effect"));
        Listen(ArmyEvents.Update_CompoundData, id => m_MercenaryCompound?.UpdateInfo((int)id!));
        OnReInit();
        BattleQueueVo.Instance.CS_GetBattleQueueData();
    }

    private void ShowArmy()
    {
        if (m_MercenaryViewType == MercenaryViewType.Compound) m_MercenaryCompound!.Refresh();
        else m_MercenaryIntensify.InitList();
    }

    // On a slow line another soldier may have been chosen since.
    private void Celebrate(object? soldier, string effect)
    {
        if (soldier == m_MercenaryIntensify.m_NpcVO) m_MercenaryIntensify.m_Stand.Celebrate(effect);
    }

    private void SetPanelType(MercenaryViewType page)
    {
        m_MercenaryViewType = page;
        m_Tabs[(int)page].Set(true, tell: false);
        var merges = page == MercenaryViewType.Compound;
        if (merges) m_MercenaryCompound ??= GoodsLook.Make<MercenaryCompound>("MercenaryCompound@01", m_Pages);
        m_MercenaryIntensify.Node.Shown = !merges;
        m_MercenaryCompound?.Node.Shown = merges;
        if (merges) m_MercenaryCompound!.Init();
        else m_MercenaryIntensify.InitList();
    }
}
