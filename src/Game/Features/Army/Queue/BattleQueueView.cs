namespace Lantern.Game.Features.Army;

/// <summary>The formation: who stands in the five places. Nothing reaches the server before the player confirms.</summary>
public partial class BattleQueueView : UIBaseView
{
    public const string PATH = "BattleQueueView@1";

    private const int FullText = 30008, RoomLeftText = 30011, VirtuesText = 9040;
    private const float SlideSeconds = 0.2f;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public List<BattleQueueItemBase> m_Slots = [];
    [Bound] public List<Label> m_LabelVirtues = [];
    [Bound] public Toggle m_CheckBoxRecommend = null!;
    [Bound] public Picture m_IconBigSkill = null!, m_Quality = null!;
    [Bound] public Label m_captainAddition = null!;
    [Bound] public Node m_book = null!;

    /// <summary>One over each place; those that are shown are still locked.</summary>
    [Bound] public List<BattleQueueLimit> m_QueueLimit = [];

    private BattleQueueListType _listed = BattleQueueListType.NPC;

    public BattleQueueView() => m_UIBaseType = UIBaseType.PartnerResonanceBindPanel;

    private static BattleQueueVo Store => BattleQueueVo.Instance;

    private CellRows<BattleQueueItemBase, BattleQueueBaseVO> Cells => field ??= new(m_UIWrapcontent, m_UIViewContents, 9,
        MakeCell, (cell, unit) => cell.SetDate(unit, isPlaced: Store.IsInFightVo(unit.ID)));

    [Op] public void OnClickNPCBtn() => ShowList(BattleQueueListType.NPC);

    [Op] public void OnClickHeroBtn() => ShowList(BattleQueueListType.Hero);

    [Op]
    public void OnRecommendBtn()
    {
        Store.IsRecommend = m_CheckBoxRecommend.Value;
        Changed();
    }

    [Op] public void OpenTeamAttributeTotalView() => UIManager.Instance.OpenPanel(TeamAttributeTotalView.PATH);

    [Op]
    public void OpenIllustratedHandbookView() =>
        ModulesManager.Instance.OpenPanel(ArmyEvents.Add_IllustratedhandbookView, ArmyEvents.Remove_BattleQueueView, ArmyEvents.Add_BattleQueueModel);

    [Op] public void OpenMaxSkillView() => UIManager.Instance.OpenPanel(SpecialSkillView.PATH);

    [Op]
    public void OnConfirm()
    {
        var waiting = Enum.GetValues<BattleQueueListType>().SelectMany(Store.GetBattleQueueListVO).Any(CanJoin);
        if (waiting && Store.FightEphemeralData.Count < Store.GetQueueLimit().Quantity) Tips.CreateTipsBox(Store.CS_UpdateArenaPos, this.GetText(RoomLeftText));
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
        Listen(BattleUiEvents.UpdateQuality, quality => m_Quality.Name = $"riziz{quality}");
        m_book.Shown = !Store.isFriendPK;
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

    /// <summary>Soldiers of a kind may stand side by side, but nobody stands there twice.</summary>
    private static bool CanJoin(BattleQueueBaseVO unit) => !Store.FightEphemeralData.Exists(placed => placed == unit || (unit.isHero && placed.sID == unit.sID));

    private BattleQueueItemBase MakeCell(Node row)
    {
        var cell = BattleQueueItemBase.Create(row, OnClickUpBattle);
        if (!Store.isFriendPK) cell.LetHold(ArmyEvents.Remove_BattleQueueView, ArmyEvents.Add_BattleQueueModel);
        return cell;
    }

    private void InitUI()
    {
        Store.UndoFightEphemeralData();
        Refresh();
    }

    private void ShowList(BattleQueueListType type)
    {
        _listed = type;
        Cells.Show(Store.GetBattleQueueListVO(type));
    }

    private void OnClickUpBattle(BattleQueueBaseVO unit)
    {
        var isPlaced = Store.IsInFightVo(unit.ID);
        int? refusal = isPlaced ? unit.IsOwnFigure ? BattleQueueVo.NoDrummerText : null
            : !CanJoin(unit) ? BattleQueueVo.NotOnCallText
            : Store.FightEphemeralData.Count >= Store.GetQueueLimit().Quantity ? FullText : null;
        if (refusal != null)
        {
            this.CreateTipsText(refusal.Value);
            return;
        }
        var before = WhereTheyAre();
        if (!isPlaced && Node.Below<BattleQueueItemBase>().Find(card => card.m_BQBaseVO == unit) is { } listed) before[unit] = listed.Node.WorldPosition;
        if (isPlaced) Store.RemoveToFightListVo(unit);
        else Store.AddToFightListVo(unit);
        Changed();
        SlideFrom(before);
    }

    private void OnDropSwopBattle(int from, int to)
    {
        if (to < 0) return;
        var (moved, other) = (Store.UnitAt(from + 1), Store.UnitAt(to + 1));
        moved?.ephemeralFightIdx = to + 1;
        other?.ephemeralFightIdx = from + 1;
        Store.IsRecommend = false;
        Refresh();
    }

    private Dictionary<BattleQueueBaseVO, Vector3> WhereTheyAre() =>
        m_Slots.Where(slot => slot.m_BQBaseVO != null).ToDictionary(slot => slot.m_BQBaseVO!, slot => slot.Node.WorldPosition);

    /// <summary>Whoever has changed places slides there; who has just joined comes from the list.</summary>
    private void SlideFrom(Dictionary<BattleQueueBaseVO, Vector3> before)
    {
        foreach (var card in m_Slots.Where(slot => slot.m_BQBaseVO != null).Select(slot => slot.Node))
        {
            var (home, from) = (card.Position, before.GetValueOrDefault(card.Get<BattleQueueItemBase>()!.m_BQBaseVO!, card.WorldPosition));
            if (from == card.WorldPosition) continue;
            card.Position = card.Parent!.FromWorld(from);
            card.MoveTo(home, SlideSeconds);
        }
    }

    /// <summary>Whoever stands foremost leads, and says what the army gets when he steps in front.</summary>
    private void UpdateTeam()
    {
        var captain = m_Slots.Find(slot => slot.m_BQBaseVO != null);
        foreach (var slot in m_Slots) slot.m_Captain?.Shown = slot == captain;
        var skills = ColumnText.Ints(captain?.m_BQBaseVO?.attrNode?.skills ?? "", ",");
        var lead = SkillSystem.getInstance.GetSkillDBNodes(skills).OfType<SkillDBNode>().FirstOrDefault(skill => skill.SkillType == (int)SkillEnum.SkillType.ChangeSkill);
        m_captainAddition.Text = captain?.m_BQBaseVO is not { } unit ? ""
            : DisplayLanguage.Pick($"队长 {unit.Name}", $"Captain {unit.Name}") + (lead == null ? "" : $": {SkillIcon.DescriptionOf(lead)}");
    }

    private void ShowLimits()
    {
        var (empty, levels) = (m_Slots.FindAll(slot => slot.m_BQBaseVO == null), Store.GetQueueLimit().Levels);
        foreach (var (place, limit) in m_QueueLimit.Index())
        {
            var locked = empty.IndexOf(m_Slots[place]) - Math.Max(empty.Count - levels.Count, 0);
            limit.Node.Shown = locked >= 0 && m_Slots[place].m_BQBaseVO == null && locked < levels.Count;
            if (limit.Node.Shown) limit.SetInit($"Lv{levels[locked]}");
        }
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
            slot.SetDate(Store.UnitAt(place + 1), isPlaced: false);
            slot.Node.Get<BattleQueueDragDropItem>()!.Interactable = !Store.IsHaveVacancy(place + 1);
        }
        foreach (var (part, total) in Store.GetTeamAttributesValue().Index())
            m_LabelVirtues[part].Text = $"{this.GetText(VirtuesText, part)} {total}";
        m_CheckBoxRecommend.Set(Store.IsRecommend, tell: false);
        UpdateTeam();
        ShowLimits();
        var ultimate = Store.m_BigSkillID == 0 ? null : SkillSystem.getInstance.getSkillDBNodeBySkillId(Store.m_BigSkillID);
        m_IconBigSkill.Name = $"{ultimate?.IconId}";
        Cells.Show(Store.GetBattleQueueListVO(_listed), stay: true);
    }
}
