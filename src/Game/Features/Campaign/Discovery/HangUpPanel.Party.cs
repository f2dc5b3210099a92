namespace Lantern.Game.Features.Campaign;

// The left side: choosing and sending the party, and following it on its way.
public partial class HangUpPanel
{
    private const int NobodyText = 66013, NoHeroText = 66014, CancelText = 66069, NoMapText = 66070;

    [Bound] public List<HangUpUnitItem> m_party = [];
    [Bound] public List<Toggle> m_hours = [];
    [Bound] public Grid m_UIGrid_Hero = null!, m_rewards = null!;
    [Bound] public Node m_preparing = null!, m_away = null!, m_Cancel = null!, m_GetRewerd = null!;
    [Bound] public LoopPool m_loopPoolEvent = null!;
    [Bound] public Label m_gold = null!, m_diamond = null!, m_countdown = null!;
    [Bound] public Slider m_progress = null!;
    [Bound] public Picture m_land = null!;
    [Bound] public MoveTween m_march = null!;

    private int _linesShown;

    private static BattleQueueVo Army => BattleQueueVo.Instance;

    [Op] public void OnChooseTimer(int hours) => Store.Hours = hours;

    [Op] public void OnClickGetReward() => RoleManager.Request(CampaignEvents.CS_GetDiscoveryReward);

    [Op] public void OnClickCancel() =>
        Tips.CreateTipsBox(() => RoleManager.Request(CampaignEvents.CS_CancelDiscovery), this.GetText(CancelText));

    [Op]
    public void OnClickUnit(Node card)
    {
        if (Store.IsDisConvey || card.Get<HangUpUnitItem>()?.Unit is not { } unit) return;
        if (HangUpModeleVo.Toggle(unit) is var refusal and > 0)
        {
            Tips.CreateTipsText(this.GetText(refusal));
            return;
        }
        Army.CS_UpdateDiscoveryPos();
        ShowState();
    }

    [Op]
    public void OnConfirmBattleQueue()
    {
        var refusal = Army.DiscoveryListDateTemp.Count == 0 ? NobodyText
            : !Army.IsHeroToMaxLimitDiscovery ? NoHeroText
            : Store.ChosenMap < 0 ? NoMapText : 0;
        if (refusal > 0) Tips.CreateTipsText(this.GetText(refusal));
        else RoleManager.Request(CampaignEvents.CS_StartDiscovery, Store.ChosenMap, Store.Hours);
    }

    private void InitUnitList()
    {
        foreach (var card in m_UIGrid_Hero.Node.Children) card.Destroy();
        foreach (var unit in Army.AllDateList.Where(unit => !unit.IsOwnFigure).OrderByDescending(unit => (unit.isHero, unit.quality, unit.power)))
        {
            var card = GoodsLook.Make<HangUpUnitItem>("HangUpUnitItem@01", m_UIGrid_Hero.Node);
            card.Node.Name = $"Unit{unit.ID}";
            card.Node.Need<Listener>().onClick = OnClickUnit;
            card.Show(unit);
        }
        m_UIGrid_Hero.LayOut();
    }

    private void ShowState()
    {
        var (state, map) = (Store.type, Store.DisConveyMap ?? Store.MapItemUUID.GetValueOrDefault(Store.ChosenMap));
        (m_preparing.Shown, m_away.Shown) = (!Store.IsDisConvey, Store.IsDisConvey);
        (m_Cancel.Shown, m_GetRewerd.Shown) = (state == HangUpMapDiscoveryType.Discovery, state == HangUpMapDiscoveryType.Finish);
        m_march.Enabled = state == HangUpMapDiscoveryType.Discovery;
        m_land.Name = map?.Row.icon ?? "Chapter1";
        foreach (var (place, slot) in m_party.Index()) slot.Show(Army.DiscoveryListDateTemp.FirstOrDefault(unit => unit.ephemeralDiscoveryIdx == place + 1));
        foreach (var card in m_UIGrid_Hero.Node.Below<HangUpUnitItem>(hidden: true)) card.m_taken.Shown = Army.IsInDiscoveryVo(card.Unit!.ID);
        OnUI_EventScript(null);
    }

    private void OnCountDown()
    {
        if (Store.DisConveyMap is not { } map) return;
        m_countdown.Text =
            map.SecondsLeft > 0 ? CommonFunction.IntChooseTime(map.SecondsLeft) : DisplayLanguage.Pick("回来啦", "They are back");
        m_progress.Value = 1 - (float)map.SecondsLeft / Math.Max(map.duration1, 1);
        if (map is { SecondsLeft: 0, type: HangUpMapDiscoveryType.Discovery }) RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryMap);
        if (Store.GetEventQueue.Count != _linesShown) OnUI_EventScript(null);
    }

    private void OnUI_EventScript(object? _)
    {
        if (!Store.IsDisConvey) return;
        var (lines, found) = (Store.GetEventQueue, Store.DisCoveryReward);
        Fill(m_loopPoolEvent, lines);
        if (_linesShown <= 1 || lines.Count < _linesShown) m_loopPoolEvent.SetFinallyItem();
        else if (lines.Count > _linesShown) m_loopPoolEvent.AddFinallyItem();
        _linesShown = lines.Count;

        (m_gold.Text, m_diamond.Text) = ($"{found.GetGold}", $"{found.GetDiamon}");
        foreach (var cell in m_rewards.Node.Children) cell.Destroy();
        foreach (var item in found.GetReward) ItemIcon.Create(m_rewards.Node).Init(item);
        m_rewards.LayOut();
    }
}
