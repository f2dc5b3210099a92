namespace Lantern.Game.Features.Army;

/// <summary>The formation: who stands in the five places. Nothing reaches the server before the player confirms.</summary>
public partial class BattleQueueView : UIBaseView
{
    public const string PATH = "BattleQueueView@1";

    private const int FullText = 30008, RoomLeftText = 30011, VirtuesText = 9040;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public List<BattleQueueItemBase> m_Slots = [];
    [Bound] public List<Label> m_LabelVirtues = [];
    [Bound] public Toggle m_CheckBoxRecommend = null!;
    [Bound] public Picture m_IconBigSkill = null!;

    private bool _showsHeroes;

    public BattleQueueView() => m_UIBaseType = UIBaseType.PartnerResonanceBindPanel;

    private static BattleQueueVo Store => BattleQueueVo.Instance;
    private static BattleQueueBaseVO?[] Places => Store.m_FightEphemeralData;

    private CellRows<BattleQueueItemBase, BattleQueueBaseVO> Cells => field ??= new(m_UIWrapcontent, m_UIViewContents, 9,
        row => BattleQueueItemBase.Create(row, OnClickUpBattle), (cell, unit) => cell.SetDate(unit, isPlaced: Places.Contains(unit)));

    [Op] public void OnClickNPCBtn() => ShowList(heroes: false);

    [Op] public void OnClickHeroBtn() => ShowList(heroes: true);

    [Op]
    public void OnRecommendBtn()
    {
        Store.IsRecommend = m_CheckBoxRecommend.Value;
        Changed();
    }

    [Op] public void OpenTeamAttributeTotalView() => UIManager.Instance.OpenPanel(TeamAttributeTotalView.PATH);

    [Op] public void OpenMaxSkillView() => UIManager.Instance.OpenPanel(SpecialSkillView.PATH);

    [Op]
    public void OnConfirm()
    {
        var waiting = Store.GetBattleQueueListVO(true).Concat(Store.GetBattleQueueListVO(false)).Any(unit => !IsKindPlaced(unit));
        if (waiting && Places.Contains(null)) Tips.CreateTipsBox(Store.CS_UpdateArenaPos, this.GetText(RoomLeftText));
        else Store.CS_UpdateArenaPos();
    }

    [Op]
    public override void OnClose()
    {
        if (Store.isFriendPK) AskToLeave();
        else ModulesManager.Instance.ClosePanel(ArmyEvents.Remove_BattleQueueView, "");
    }

    protected override void OnInit()
    {
        Listen(ArmyEvents.Update_BattleQueueData, _ => InitUI());
        Listen(ArmyEvents.Update_BigSkillData, _ => Refresh());
        if (Store.isFriendPK) PrepareDuel();
        else Listen(ArmyEvents.UpdateQueuePosEnd, _ => OnClose());
        foreach (var (place, slot) in m_Slots.Index())
        {
            slot.onTap = OnClickUpBattle;
            slot.Node.Get<BattleQueueDragDropItem>()!.DroppedOn = other => OnDropSwopBattle(place, m_Slots.IndexOf(other));
        }
        InitUI();
        Store.CS_GetBattleQueueData();
    }

    private static bool IsKindPlaced(BattleQueueBaseVO unit) => Places.Any(placed => placed?.sID == unit.sID);

    private void InitUI()
    {
        Store.UndoFightEphemeralData();
        Refresh();
    }

    private void ShowList(bool heroes)
    {
        _showsHeroes = heroes;
        Cells.Show(Store.GetBattleQueueListVO(heroes));
    }

    private void OnClickUpBattle(BattleQueueBaseVO unit)
    {
        var (place, free) = (Array.IndexOf(Places, unit), Array.IndexOf(Places, null));
        int? refusal = place >= 0 ? unit.IsOwnFigure ? BattleQueueVo.NoDrummerText : null
            : IsKindPlaced(unit) ? BattleQueueVo.NotOnCallText
            : free < 0 ? FullText : null;
        if (refusal != null)
        {
            this.CreateTipsText(refusal.Value);
            return;
        }
        if (place >= 0) Places[place] = null;
        else Places[free] = unit;
        Changed();
    }

    private void OnDropSwopBattle(int from, int to)
    {
        if (to < 0) return;
        (Places[from], Places[to], Store.IsRecommend) = (Places[to], Places[from], false);
        Refresh();
    }

    private void Changed()
    {
        if (Store.IsRecommend) Store.ArrangeAsRecommended();
        Refresh();
    }

    private void Refresh()
    {
        foreach (var (place, slot) in m_Slots.Index())
        {
            slot.SetDate(Places[place], isPlaced: false);
            slot.Node.Get<BattleQueueDragDropItem>()!.Interactable = Places[place] != null;
        }
        foreach (var (part, total) in Store.GetTeamAttributesValue().Index())
            m_LabelVirtues[part].Text = $"{this.GetText(VirtuesText, part)} {total}";
        m_CheckBoxRecommend.Set(Store.IsRecommend, tell: false);
        var ultimate = Store.m_BigSkillID == 0 ? null : SkillSystem.getInstance.getSkillDBNodeBySkillId(Store.m_BigSkillID);
        m_IconBigSkill.Name = $"{ultimate?.IconId}";
        Cells.Show(Store.GetBattleQueueListVO(_showsHeroes), stay: true);
    }
}
