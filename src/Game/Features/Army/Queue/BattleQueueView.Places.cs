namespace Lantern.Game.Features.Army;

// The five places on the stage: figures come from the list, slide, trade places and leave.
public partial class BattleQueueView
{
    private const float SlideSeconds = 0.2f;

    /// <summary>The five places. The first stands in front.</summary>
    [Bound] public Grid m_UIGrid_IntoBattle = null!;

    /// <summary>What the army gets when the captain steps in front.</summary>
    [Bound] public Label m_captainAddition = null!;

    /// <summary>One in each place. Those that are shown are still locked.</summary>
    [Bound] public List<BattleQueueLimit> m_QueueLimit = [];

    /// <summary>The cards of the line-up, by the unit's number and by the place, from 1.</summary>
    public readonly Dictionary<int, BattleQueueItemBase> m_FightItemMap = [];
    public readonly SortedDictionary<int, BattleQueueItemBase> m_QueueItemMap = [];

    private void InitFightList()
    {
        foreach (var card in m_FightItemMap.Values) card.Node.Destroy();
        m_FightItemMap.Clear();
        m_QueueItemMap.Clear();
        foreach (var unit in Store.FightEphemeralData.OrderBy(unit => unit.ephemeralFightIdx))
            NumForItemSlot(MakeFightItem(unit), unit.ephemeralFightIdx);
        UpdateTeam();
    }

    private BattleQueueItemBase MakeFightItem(BattleQueueBaseVO unit)
    {
        var template = unit.isHero ? BattleQueueHeroItem.FIGURE_PATH : BattleQueueNPCItem.FIGURE_PATH;
        var card = m_FightItemMap[unit.ID] = GoodsLook.Make<BattleQueueItemBase>(template, m_UIGrid_IntoBattle.Node);
        card.onTap = OnClickDownBattle;
        card.Node.Get<BattleQueueDragDropItem>()!.Dropped = OnDragMoveBattle;
        card.SetDate(unit);
        return card;
    }

    /// <summary>Puts a card into a place at once, without sliding.</summary>
    private void NumForItemSlot(BattleQueueItemBase card, int place)
    {
        card.Node.Name = $"BattleQueueItem_{place}";
        card.Node.Put(m_UIGrid_IntoBattle.Node.Children[place - 1]);
        card.Node.Position = Vector3.Zero;
        card.SetChangeFightPos(place);
        SaveQueuePos(card);
    }

    private void SaveQueuePos(BattleQueueItemBase card) => m_QueueItemMap[card.m_BQBaseVO!.ephemeralFightIdx] = card;

    private void RemoveQueuePos(BattleQueueBaseVO unit) => m_QueueItemMap.Remove(unit.ephemeralFightIdx);

    /// <summary>Adds a unit to the line-up. Its card slides there from the list.</summary>
    private void SetUpBattleState(BattleQueueBaseVO unit, Vector3 from)
    {
        Store.AddToFightListVo(unit);
        var card = MakeFightItem(unit);
        card.Node.WorldPosition = from;
        SlideTo(card, unit.ephemeralFightIdx);
        Arrange();
    }

    private void SetDownBattleState(BattleQueueBaseVO unit)
    {
        RemoveQueuePos(unit);
        Store.RemoveToFightListVo(unit);
        if (m_FightItemMap.Remove(unit.ID, out var card)) card.Node.Destroy();
        Arrange();
    }

    private void Arrange()
    {
        _isEdited = true;
        if (Store.IsRecommend) SetRecommendSortTweenPosition();
        else UpdateTeam();
        RefreshList(stay: true);
    }

    /// <summary>Closes the gaps, and puts each unit into the place that suits its profession.</summary>
    private void SetRecommendSortTweenPosition()
    {
        m_QueueItemMap.Clear();
        foreach (var (index, unit) in Store.RecommendSortFightListDate.Index()) SlideTo(m_FightItemMap[unit.ID], index + 1);
        UpdateTeam();
    }

    private void SlideTo(BattleQueueItemBase card, int place)
    {
        var from = card.Node.WorldPosition;
        NumForItemSlot(card, place);
        if (card.Node.WorldPosition == from) return;
        card.Node.WorldPosition = from;
        card.SetTweenPosition(Vector3.Zero, SlideSeconds);
    }

    private void OnDragMoveBattle(BattleQueueDragDropItem dragged)
    {
        if (dragged.surfaceCall?.Above<BattleQueueItemBase>() is { } other && m_FightItemMap.ContainsValue(other))
        {
            OnDropSwopBattle(other, dragged.Node.Get<BattleQueueItemBase>()!);
            return;
        }
        var place = m_UIGrid_IntoBattle.Node.Children.ToList().IndexOf(dragged.surfaceCall!) + 1;
        if (place < 1) return;
        var card = dragged.Node.Get<BattleQueueItemBase>()!;
        RemoveQueuePos(card.m_BQBaseVO!);
        NumForItemSlot(card, place);
        KeepOwnOrder();
    }

    private void OnDropSwopBattle(BattleQueueItemBase target, BattleQueueItemBase dragged)
    {
        var (to, from) = (target.m_BQBaseVO!.ephemeralFightIdx, dragged.m_BQBaseVO!.ephemeralFightIdx);
        NumForItemSlot(target, from);
        NumForItemSlot(dragged, to);
        KeepOwnOrder();
    }

    // A player who arranges the units by hand wants them to stay so: the automatic order is switched off.
    private void KeepOwnOrder()
    {
        Store.SetLocalRecommend(false);
        SetCheckBoxState();
        UpdateTeam();
    }

    private void UpdateTeam()
    {
        SetCaptainIcon();
        InitTeamAttrInfo();
        InitQueueLimit();
    }

    /// <summary>The foremost unit is the captain. Marks it, and says what the army gets when it steps in front.</summary>
    private void SetCaptainIcon()
    {
        var captain = m_QueueItemMap.Values.FirstOrDefault();
        foreach (var card in m_QueueItemMap.Values) card.SetCaptainSprite(card == captain);
        var skills = ColumnText.Ints(captain?.m_BQBaseVO?.attrNode?.skills ?? "", ",");
        var lead = SkillSystem.getInstance.GetSkillDBNodes(skills).OfType<SkillDBNode>()
            .FirstOrDefault(skill => skill.SkillType == (int)SkillEnum.SkillType.ChangeSkill);
        m_captainAddition.Text = captain?.m_BQBaseVO is not { } unit ? ""
            : DisplayLanguage.Pick($"队长 {unit.Name}", $"Captain {unit.Name}")
                + (lead == null ? "" : $"{DisplayLanguage.Pick("：", ": ")}{SkillIcon.DescriptionOf(lead)}");
    }

    /// <summary>Shows the last free places as locked, each with the level that opens one more.</summary>
    private void InitQueueLimit()
    {
        var hints = Store.GetQueueLimit().m_DesList;
        var free = Enumerable.Range(1, BattleQueueVo.GRID_NUM).Where(Store.IsHaveVacancy).TakeLast(hints.Count).Reverse().ToList();
        foreach (var (index, limit) in m_QueueLimit.Index())
        {
            var locked = free.IndexOf(index + 1);
            limit.Node.Shown = locked >= 0;
            if (limit.Node.Shown) limit.SetInit(hints[locked]);
        }
    }
}
