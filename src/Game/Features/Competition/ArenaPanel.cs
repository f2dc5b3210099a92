namespace Lantern.Game.Features.Competition;

/// <summary>The arena's screen: the standing, the tiers, and the way into a fight.</summary>
public class ArenaPanel : UIBaseView
{
    public const string Template = "ArenaView@01";

    private const int ArenaShopView = 15;

    [Bound] public ArenaMainInfo m_mainInfo = null!;
    [Bound] public ArenaSearchPanel m_arenaSearchPanel = null!;

    [Op] public void OnShop() => ModulesManager.Instance.CommonOpenView(ArenaShopView);

    [Op]
    public void OnStart()
    {
        if (m_mainInfo.surplus <= 0)
        {
            Tips.CreateTipsText(this.GetText(ArenaModule.NoFightsLeftText));
            return;
        }
        SoulMasterVo.Instance.SyncToServer();
        m_arenaSearchPanel.Show();
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_MatchingStart);
    }

    public override void OnClose() => ModulesManager.Instance.ClosePanel(CompetitionEvents.ARENA_MODEL_REMOVE);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ArenaView;

    protected override void RegistEvent() => DispatchMethod.registerEvent(CompetitionEvents.ARENA_SEARCH_REMOVE, HideSearch);

    protected override void RemoveEvent() => DispatchMethod.removeEvent(CompetitionEvents.ARENA_SEARCH_REMOVE, HideSearch);

    private void HideSearch(object? _) => m_arenaSearchPanel.Hide();
}
