namespace Lantern.Game.BattleUi;

// What the HUD adds in a fight that the server decides.
public partial class BattleUIView
{
    /// <summary>How often the sides are put in order again, once a second, since units may arrive late.</summary>
    private const int QueueUpdates = 3;

    // After a sleep of the machine, or when the line has stalled, the server's clock and this one differ.
    private const float SecondsBetweenLooks = 5;

    /// <summary>Holds the clock, from the start to the verdict.</summary>
    private Fight? _relayedFight;

    private float _relayedSince, _nextLook;

    private void AddRelayedPanels()
    {
        FightManager.getInstance.destoryFight(LevelSelectModelVo.Instance.getCurrentLevelId());
        var parts = Node.Get<BattleGuideHide>()!;
        parts.m_pveObject.Get<BattleUIPVE>()!.Destroy();
        foreach (var piece in parts.m_pveObject.Children.Where(static piece => !HelpsEverywhere(piece))) piece.Destroy();
        Content.Make(GameData.CurrentScene == FightType.Expedition ? "BattleUIExpedition@01" : "BattleUIPVP@01", parts.m_commonObject);
        Content.Make("UI_BattlePreRelive@01", Node);
        if (GameData.CurrentScene != FightType.Guild) return;
        Content.Make("BattleSurrender@01", Node);
        Content.Make("BattleKeyInput@01", Node);
    }

    /// <summary>The strip over the stage, and what it says about the drums.</summary>
    private static bool HelpsEverywhere(Node piece) => piece.Get<StageNotes>() != null || piece.Get<DrumsInVain>() != null;

    private void StartRelayedClock()
    {
        _relayedFight = FightManager.getInstance.createFight(CurrentId);
        (_relayedFight.startTimer, _relayedFight.endTimer) = (Now.Game, Now.Game + ArenaModelVo.Instance.PVPTime);
        (_relayedSince, _nextLook) = (Now.Real, Now.Real + SecondsBetweenLooks);
        // The server's clock has run since the stage began to load.
        BattleUITeams.AskForTime();
        addBGM();

        // The arena's towers, which make the march possible, may have arrived only now.
        PianoInputUI.Instance.ReSet();
        Node.Get<BattleGuideHide>()!.m_skillCombo.ShowSkillOrder();
    }

    private void ShowRelayedTime()
    {
        if (_relayedFight is not { } fight || !Beat.IsPlaying) return;
        // The game's clock stands still while the window is frozen; the server's stops only while a connection is lost.
        var (ends, seconds) = (ArenaModelVo.Instance.PVPEnd, ArenaModelVo.Instance.PVPTime);
        timeOut &= ends <= Now.Real;
        if (timeOut) return;
        if (Now.Real >= _nextLook)
        {
            _nextLook = Now.Real + SecondsBetweenLooks;
            BattleUITeams.AskForTime();
        }

        // The server answers in whole seconds, so a smaller difference means nothing.
        var end = Now.Game + ends - Now.Real;
        if (ends - seconds > _relayedSince && Math.Abs(end - fight.endTimer) > 1) fight.endTimer = end;
        ShowTime(fight.leftTimer);
        if (Now.Game < fight.endTimer || Now.Real < ends) return;

        // The server checks its own clock when it is asked for the time.
        timeOut = true;
        BattleUITeams.AskForTime();
    }

    private void OnUpdateQueue(object? _)
    {
        for (var seconds = 1; seconds <= QueueUpdates; seconds++) Later(DelayUpdateQueue, seconds);
    }

    private static void DelayUpdateQueue()
    {
        if (GameData.CurrentScene is FightType.PVP or FightType.Guild) RoleProbe.Instance.Change_Queue();
    }

    private void EndRelayedFight(object? pvpBattleResult)
    {
        GameData.pianoController?.mBGameOver = true;
        GameData.pianoController?.resetComboCount(forced: true, hideLianji: true, playFailSound: false, abortLianji: false);
        BattleResultPanel.ClosePopups();
        DispatchMethod.dispatchEvent(StoryEvents.HIDE_CONTRROL_BTN);

        var (sides, result) = (RoleProbe.Instance, PVPBattleResultBaseInfo.Of(pvpBattleResult).result);
        if (result == PVPBattleResultBaseInfo.Draw) return;
        foreach (var winner in (result == PVPBattleResultBaseInfo.Win ? sides.mTeam1 : sides.mTeam2).ToList())
            winner.mRoleBaseAI?.mVictory();
    }
}
