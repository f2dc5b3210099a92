namespace Lantern.Game.Features.Competition;

/// <summary>Opens the arena's screens, asks for a rival and for chests, and keeps the length of the fight.</summary>
public class ArenaModule : ModuleBase
{
    public const int NoFightsLeftText = 170034;

    private const int FetchedText = 9055, NotFetchedText = 9059;

    private static ArenaModelVo Store => ArenaModelVo.Instance;

    public override void addEvents()
    {
        Screen(ArenaPanel.Template, CompetitionEvents.ARENA_MODEL_ADD, CompetitionEvents.ARENA_MODEL_REMOVE);
        Screen(ArenaReadyPanel.Template, WorldEvents.ARENAREADY_MODEL_ADD, CompetitionEvents.ARENAREADY_MODEL_REMOVE);
        Listen(CompetitionEvents.CS_MatchingStart, StartMatching);
        Forward(CompetitionEvents.CS_MatchingCancel);
        Listen(CompetitionEvents.SC_MatchingError, OnMatchingError);
        Listen(CompetitionEvents.SC_MatchingCancelSuccess, EndSearch);
        Listen(CompetitionEvents.SC_MatchingCancelFail, EndSearch);
        Listen(CompetitionEvents.SC_BroadcastMatch, name => Store.AddPlayerNameList(name));
        Forward(CompetitionEvents.CS_GetHasTime);
        OnReply(CompetitionEvents.SC_GetHasTime, OnFightTime);
        Forward(CompetitionEvents.Chest_CS_OpenUI);
        Forward(CompetitionEvents.Chest_CS_Fetch);
        OnReply(CompetitionEvents.Chest_SC_OpenUI_Ret, OnChests);
        OnReply(CompetitionEvents.Chest_SC_Update, OnChests);
        OnReply(CompetitionEvents.Chest_CS_Fetch_Ret, reply => this.CreateTipsText(reply.Int(0) == 1 ? FetchedText : NotFetchedText));
        Listen(WorldEvents.CC_LOADSCENEFINISH, OnMapLoaded);
    }

    private static void StartMatching(object? _)
    {
        DataEyeInfo.Current.Count(DataEyeReasonType.竞技场挑战, TriggerType.PVP匹配触发次数);
        RoleManager.Request(CompetitionEvents.CS_MatchingStart, RoleManager.Instance.getEntityID(), PianoInputVo.keyCount);
    }

    private void OnMatchingError(object? _)
    {
        this.CreateTipsText(NoFightsLeftText);
        EndSearch(null);
    }

    private static void EndSearch(object? _) => DispatchMethod.dispatchEvent(CompetitionEvents.ARENA_SEARCH_REMOVE);

    private static void OnFightTime(Reply reply)
    {
        if (reply.Count > 0) Store.SetPVPTime(reply.Int(0));
    }

    private static void OnChests(Reply reply)
    {
        Store.UpdateArenaRewardData(reply.Text(0));
        DispatchMethod.dispatchEvent(CompetitionEvents.UI_SHOW_REWARD_ITEM);
    }

    // After a lost connection the player is back in the city, perhaps with the search or a ready screen still open.
    private static void OnMapLoaded(object? _)
    {
        if (!GameData.mainScene) return;
        EndSearch(null);
        DispatchMethod.dispatchEvent(CompetitionEvents.ARENAREADY_MODEL_REMOVE);
        UIManager.Instance.ClosePanel(ExpeditionReadyView.Template);
        UIManager.Instance.ClosePanel(ExpeditionResult.Template);
    }
}
