namespace Lantern.Game.Features.Competition;

/// <summary>Opens the arena's screens, asks for a rival and keeps the length of the fight.</summary>
public class ArenaModule : ModuleBase
{
    public const int NoFightsLeftText = 170034;

    private static ArenaModelVo Store => ArenaModelVo.Instance;

    private (string Name, MethodDelgate Handler)[] Handlers => field ??=
    [
        (CompetitionEvents.ARENA_MODEL_ADD, _ => UIManager.Instance.OpenPanel(ArenaPanel.Template)),
        (CompetitionEvents.ARENA_MODEL_REMOVE, _ => UIManager.Instance.ClosePanel(ArenaPanel.Template)),
        (WorldEvents.ARENAREADY_MODEL_ADD, OpenReadyScreen),
        (CompetitionEvents.ARENAREADY_MODEL_REMOVE, _ => UIManager.Instance.ClosePanel(ArenaReadyPanel.Template)),
        (CompetitionEvents.CS_MatchingStart, StartMatching),
        (CompetitionEvents.CS_MatchingCancel, _ => RoleManager.Request(CompetitionEvents.CS_MatchingCancel)),
        (CompetitionEvents.SC_MatchingError, OnMatchingError),
        (CompetitionEvents.SC_MatchingCancelSuccess, EndSearch),
        (CompetitionEvents.SC_MatchingCancelFail, EndSearch),
        (CompetitionEvents.SC_BroadcastMatch, name => Store.AddPlayerNameList(name)),
        (CompetitionEvents.CS_GetHasTime, _ => RoleManager.Request(CompetitionEvents.CS_GetHasTime)),
        (CompetitionEvents.SC_GetHasTime, OnFightTime),
        (WorldEvents.CC_LOADSCENEFINISH, OnMapLoaded),
    ];

    public override void addEvents()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
    }

    public override void removeEvents()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.removeEvent(name, handler);
    }

    private static void StartMatching(object? _)
    {
        PersonalShowVo.Instance.m_DataEyeInfo.Count(DataEyeReasonType.竞技场挑战, TriggerType.PVP匹配触发次数);
        RoleManager.Request(CompetitionEvents.CS_MatchingStart, RoleManager.Instance.getEntityID(), PianoInputVo.keyCount);
    }

    private void OnMatchingError(object? _)
    {
        Tips.CreateTipsText(this.GetText(NoFightsLeftText));
        EndSearch(null);
    }

    private static void EndSearch(object? _) => DispatchMethod.dispatchEvent(CompetitionEvents.ARENA_SEARCH_REMOVE);

    private static void OpenReadyScreen(object? _) => UIManager.Instance.OpenPanel(ArenaReadyPanel.Template);

    private static void OnFightTime(object? reply)
    {
        if (reply is List<object> and [var seconds, ..]) Store.SetPVPTime(CommonTool.ToInt32(seconds));
    }

    // A lost connection ends in the city, from the search and from the ready screen too.
    private static void OnMapLoaded(object? _)
    {
        if (!GameData.mainScene) return;
        EndSearch(null);
        DispatchMethod.dispatchEvent(CompetitionEvents.ARENAREADY_MODEL_REMOVE);
        if (BattleResultVo.Instance.returnModule != ModuleType.ArenaModule) return;
        BattleResultVo.Instance.returnModule = ModuleType.Nothing;
        DispatchMethod.dispatchEvent(CompetitionEvents.ARENA_MODEL_ADD);
    }
}
