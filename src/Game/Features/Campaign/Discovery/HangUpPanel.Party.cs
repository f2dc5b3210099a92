namespace Lantern.Game.Features.Campaign;

// The left side: choosing and sending the party, and following it on its way.
public partial class HangUpPanel
{
    private const int NobodyText = 66013, NoHeroText = 66014, CancelText = 66069, NoMapText = 66070;
    private const float SlideSeconds = 0.2f;

    /// <summary>The places of the party, foremost first.</summary>
    [Bound] public List<Node> m_BattleQueueList = [];

    [Bound] public Grid m_UIGrid_Hero = null!;
    [Bound] public Panel m_UIScrollView_Hero = null!;
    [Bound] public Node m_Cancel = null!, m_GetRewerd = null!, m_finish = null!;
    [Bound] public LoopPool m_loopPoolEvent = null!, m_loopPoolRewerd = null!;
    [Bound] public Label m_gold = null!, m_diamond = null!, m_countdown = null!;
    [Bound] public Slider m_progress = null!;
    [Bound] public Picture m_land = null!;
    [Bound] public MoveTween m_march = null!;

    private readonly Dictionary<int, BattleQueueItemBase> m_ItemMap = [], m_FightItemMap = [];
    private BattleQueueListType m_ListType = BattleQueueListType.Hero;

    /// <summary>How many lines of the diary were shown last.</summary>
    private int flag;

    private static BattleQueueVo Army => BattleQueueVo.Instance;

    [Op] public void OnClickNPCBtn() => ShowUnits(BattleQueueListType.NPC);
    [Op] public void OnClickHeroBtn() => ShowUnits(BattleQueueListType.Hero);
    [Op] public void OnClickGetReward() => RoleManager.Request(CampaignEvents.CS_GetDiscoveryReward);

    [Op] public void OnClickCancel() =>
        Tips.CreateTipsBox(() => RoleManager.Request(CampaignEvents.CS_CancelDiscovery), this.GetText(CancelText));

    [Op]
    public void OnConfirmBattleQueue()
    {
        var refusal = Army.DiscoveryListDateTemp.Count == 0 ? NobodyText
            : !Army.IsHeroToMaxLimitDiscovery ? NoHeroText
            : HangUpMapItem.m_ChooseIndex < 0 ? NoMapText : 0;
        if (refusal > 0) Tips.CreateTipsText(this.GetText(refusal));
        else RoleManager.Request(CampaignEvents.CS_StartDiscovery, HangUpMapItem.m_ChooseIndex, HangUpTimer.m_index);
    }

    private void ShowUnits(BattleQueueListType type)
    {
        m_ListType = type;
        HideGameObjectManager.dispatchEvent(type == BattleQueueListType.Hero ? HideEvent.探索英雄高亮 : HideEvent.探索雇佣兵高亮, true);
        InitUnitList();
        m_UIScrollView_Hero.Node.Need<Scroller>().ToStart();
    }

    private void InitLists()
    {
        InitUnitList();
        InitFightList();
    }

    /// <summary>Shows the soldiers or the heroes. The player's own figure cannot be sent.</summary>
    private void InitUnitList()
    {
        foreach (var card in m_UIGrid_Hero.Node.Children) card.Destroy();
        m_ItemMap.Clear();
        foreach (var unit in Army.AllDateList.Where(unit => unit.isHero == (m_ListType == BattleQueueListType.Hero) && !unit.IsOwnFigure)
                     .OrderByDescending(unit => (unit.quality, unit.power)))
        {
            var card = m_ItemMap[unit.ID] =
                Make(unit.isHero ? BattleQueueHeroItem.ITEM_PATH_1 : BattleQueueNPCItem.ITEM_PATH_1, m_UIGrid_Hero.Node, OnClickUpBattle);
            (card.Node.Name, card.ViewType) = ($"Unit{unit.ID}", BattleQueueItemViewType.HangUpQueue);
            card.SetDate(unit);
        }
        m_UIGrid_Hero.LayOut();
    }

    /// <summary>Puts the party's cards into their places. Those that have moved slide there from <paramref name="before"/>.</summary>
    private void InitFightList(Dictionary<int, Vector3>? before = null)
    {
        foreach (var card in m_FightItemMap.Values) card.Node.Destroy();
        m_FightItemMap.Clear();
        foreach (var unit in Army.DiscoveryListDateTempSort)
        {
            var slot = m_BattleQueueList[unit.ephemeralDiscoveryIdx - 1];
            var card = m_FightItemMap[unit.ID] =
                Make(unit.isHero ? BattleQueueHeroItem.ITEM_PATH_2 : BattleQueueNPCItem.ITEM_PATH_2, slot, OnClickDownBattle);
            card.Node.Name = $"BattleQueueItem_{unit.ephemeralDiscoveryIdx}";
            card.SetDate(unit);
            card.Node.Get<BattleQueueDragDropItem>()!.Dropped = drag => OnDragMoveBattle(unit, drag.surfaceCall);
            if (before?.TryGetValue(unit.ID, out var from) == true) SetUpBattleTweenPosition(card, from);
        }
        foreach (var card in m_ItemMap.Values) card.UpdateUI();
    }

    private static BattleQueueItemBase Make(string template, Node parent, Action<BattleQueueBaseVO> tapped)
    {
        var card = GoodsLook.Make<BattleQueueItemBase>(template, parent);
        card.onTap = item => tapped(item.m_BQBaseVO!);
        return card;
    }

    private void OnClickUpBattle(BattleQueueBaseVO unit)
    {
        if (Army.IsInDiscoveryVo(unit.ID))
        {
            OnClickDownBattle(unit);
            return;
        }
        if (HangUpModeleVo.RefusalOf(unit) is var refusal and > 0) Tips.CreateTipsText(this.GetText(refusal));
        else ChangeParty(() => Army.AddToDiscoveryListVo(unit));
    }

    private void OnClickDownBattle(BattleQueueBaseVO unit)
    {
        if (!Store.IsDisConvey) ChangeParty(() => Army.RemoveToDiscoveryListVo(unit));
    }

    private void OnDragMoveBattle(BattleQueueBaseVO unit, Node? surface)
    {
        var place = 1 + m_BattleQueueList.FindIndex(slot => surface != null && (slot == surface || slot == surface.Parent));
        if (place > 0 && place != unit.ephemeralDiscoveryIdx) ChangeParty(() => Army.SetChangePosDiscovery(unit, place));
    }

    private void ChangeParty(Action change)
    {
        var before = m_ItemMap.Concat(m_FightItemMap).GroupBy(card => card.Key)
            .ToDictionary(cards => cards.Key, cards => cards.Last().Value.Node.WorldPosition);
        change();
        InitFightList(before);
        Army.CS_UpdateDiscoveryPos();

        // An answer that is on its way still has the old party, so the new one is asked for, too.
        if (_awaited == 0) return;
        _awaited++;
        Army.CS_GetBattleQueueData();
    }

    private static void SetUpBattleTweenPosition(BattleQueueItemBase card, Vector3 from)
    {
        card.Node.Position = card.Node.Parent!.FromWorld(from);
        card.SetTweenPosition(Vector3.Zero, SlideSeconds);
    }

    private void ShowState()
    {
        var (state, map) = (Store.type, Store.DisConveyMap ?? Store.MapItemUUID.GetValueOrDefault(HangUpMapItem.m_ChooseIndex));
        HideGameObjectManager.dispatchEvent(HideEvent.探索整备界面高亮, !Store.IsDisConvey);
        (m_Cancel.Shown, m_GetRewerd.Shown) = (state == HangUpMapDiscoveryType.Discovery, state == HangUpMapDiscoveryType.Finish);
        m_march.Enabled = state == HangUpMapDiscoveryType.Discovery;
        m_land.Name = map?.Row.icon ?? "Chapter1";
        foreach (var card in m_FightItemMap.Values) card.Node.Get<BattleQueueDragDropItem>()!.CanDrag = !Store.IsDisConvey;
        OnUI_EventScript();
    }

    private void OnCountDown()
    {
        if (Store.DisConveyMap is not { } map) return;
        var isBack = map.SecondsLeft == 0;
        (m_countdown.Node.Shown, m_finish.Shown, m_countdown.Text) =
            (!isBack, isBack, CommonFunction.DeltaGameTimeDes(map.finishGameTime1));
        m_progress.Value = 1 - (float)map.SecondsLeft / Math.Max(map.duration1, 1);
        if (isBack && map.type == HangUpMapDiscoveryType.Discovery) RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryMap);
        if (Store.GetEventQueue.Count != flag) OnUI_EventScript();
    }

    private void OnUI_EventScript()
    {
        if (!Store.IsDisConvey) return;
        var (lines, found) = (Store.GetEventQueue, Store.DisCoveryReward);
        Fill(m_loopPoolEvent, lines);
        if (flag <= 1 || lines.Count < flag) m_loopPoolEvent.SetFinallyItem();
        else if (lines.Count > flag) m_loopPoolEvent.AddFinallyItem();
        flag = lines.Count;
        Fill(m_loopPoolRewerd, Store.GetRewerdQueue);
        (m_gold.Text, m_diamond.Text) = ($"{found.GetGold}", $"{found.GetDiamon}");
    }
}
