namespace Lantern.Game.Battle.Stage;

/// <summary>Opens and closes the screen on which units stand: a battle's stage with its HUD, or the city.</summary>
public class ScreenModule : ModuleBase
{
    private const float CityLoadSeconds = 1;
    private const string ChapterTip = "TipsChapter@0";

    /// <summary>The last "SC_PreRelive" message, until the revive panel takes it.</summary>
    public static List<object>? fightInfo;

    /// <summary>A debug switch: every level shows its chapter tip.</summary>
    public static bool isOpenLevelInfo;

    public bool hasPlayBgm;

    private BattleUIModel? _battleUIModel;

    /// <summary>Identifies the current request for a screen, so that a load that ends after the screen was removed is ignored.</summary>
    private object? _enterFight;

    public ScreenModel? screenModel { get; private set; }

    public override void addEvents()
    {
        Listen(WorldEvents.SCREEN_MODEL_ADD, addScreenModel);
        Listen(StageEvents.SCREEN_MODEL_REMOVE, removeScreenModel);
        Listen(StageEvents.SC_GETLEVELINFO, onInitLevelInfo);
        Listen(BattleUiEvents.SC_PreRelive, onShowDeadDes);
        Listen(StageEvents.BATTLEUI_LOAD_OVER, EntityLoadEnd);
        Listen(WorldEvents.CC_LOADSCENEFINISH, onLoadSceneFinish);
    }

    public void addScreenModel(object? _)
    {
        if (_enterFight != null) return;
        var request = _enterFight = new object();
        if (GameData.mainScene) screenModelComplete();
        else DelayFixed.getInstance.Run(OpenStage(request));
    }

    public void removeScreenModel(object? _)
    {
        var (stage, hud) = (screenModel, _battleUIModel);
        (_enterFight, screenModel, _battleUIModel, fightInfo) = (null, null, null, null);
        stage?.dispose();
        hud?.dispose();
        if (hud == null) return;
        ClearBattleAway();
        Lifetimes.End(One.Fight);
    }

    /// <summary>The map has loaded: the level may begin, after its chapter tip if it has one.</summary>
    public void onLoadSceneFinish(object? _)
    {
        if (!GameData.mainScene && GameData.fightType != FightType.PVE) return;
        if (LevelSelectModelVo.Instance.GetCurrentLevelDBNode() is not { } level) return;
        if (UIManager.Instance.HasView(UIBaseType.BattleResult)) return;
        if (!GameData.mainScene)
        {
            GuideVo.Instance(0).updateGuideData(LevelSelectModelVo.Instance.getCurrentLevelId());
            (GuideVo.Instance(0).curGuideTarget as LevelStartGuideObserver)?.result = false;
            if ((isOpenLevelInfo || (int.TryParse(level.description, out var tip) && tip > 0)) && ShowChapterTip(level)) return;
            if (!UIManager.Instance.HasView(UIBaseType.LoadingView)) DispatchMethod.dispatchEvent(AppEvents.Loading_Play_End, -1);
        }
        onDoStory();
    }

    public void EntityLoadEnd(object? _)
    {
        if (!GameData.mainScene && GameData.fightType != FightType.PVE) return;
        if (!GameData.mainScene) DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);
        DispatchMethod.dispatchEvent(PVEManager.PVE_INIT, GameData.mainScene);
    }

    public void onInitLevelInfo(object? payload)
    {
        if (payload is not (List<object> and [var chapter, var level, ..])) return;
        LevelSelectModelVo.Instance.setCurChapterId(CommonTool.ToInt32(chapter));
        LevelSelectModelVo.Instance.setCurLevelId(CommonTool.ToInt32(level));
    }

    public void onShowDeadDes(object? payload) => fightInfo = payload is List<object> values ? [.. values] : null;

    /// <summary>Starts a step of the tutorial whose end starts the one after it, and so on.</summary>
    public static void onNextGuide(int nextGuide)
    {
        if (GuideVo.Instance(0).GetGuideDBNode(nextGuide) is not { } step) return;
        var observer = (BaseViewGuideObserve)GuideObserveUtils.GetObserveAction(step);
        (observer as LevelStartGuideObserver)?.result = true;
        observer.m_OnEndGuideHandler = onNextGuide;
        observer.StartGuide();
    }

    // The last battle's stage is destroyed at the end of this frame; everything else loads on first use.
    private IEnumerator<Rest> OpenStage(object request)
    {
        yield return Rest.Frame;
        if (request != _enterFight) yield break;
        Content.Make(ScreenElements.Template);
        screenModelComplete();
        if (GameData.fightType == FightType.PVE) yield break;

        Content.Make(BattlePvpBackgroundRegister.Template, ScreenElements.getInstance?.mBg);

        // In a level the HUD raises this event itself.
        yield return Rest.Frame;
        if (request == _enterFight) DispatchMethod.dispatchEvent(StageEvents.BATTLEUI_LOAD_OVER, true);
    }

    private void screenModelComplete()
    {
        var model = screenModel = new ScreenModel();
        if (GameData.test) return;
        if (!GameData.mainScene)
        {
            _battleUIModel = new BattleUIModel();
            return;
        }
        DelayFixed.getInstance.Later(() =>
        {
            if (screenModel == model) DispatchMethod.dispatchEvent(StageEvents.BATTLEUI_LOAD_OVER, true);
        }, CityLoadSeconds);
    }

    // After a lost connection or a new login, the battle was not closed in the usual way.
    private static void ClearBattleAway()
    {
        BattleResultPanel.ClosePopups();
        StoryVo.Instance.Revert();
        BattleStoryManager.Clear();
        BubbleControl.ResetAll();
        foreach (var fight in FightManager.getInstance.fights.Values) fight.Abandon();
        GameData.pianoController?.mBGameOver = true;
        PVEObjectsManager.Instance.Reset();
        GameMusicSpace._Instance?.resumeAll();
        Now.Scale = 1;
    }

    private bool ShowChapterTip(LevelDBNode level)
    {
        if (!Content.HasTemplate(ChapterTip) || ResourcesManager.Load3(ChapterTip)?.Get<DisappearTips>() is not { } tip) return false;
        var name = this.GetText(CommonTool.ToInt32(level.name));
        tip.title?.Text = "[b]" + name;
        tip.body?.Text = name;
        ShieldRay.isShield = true;
        tip.onInitCallBack = () =>
        {
            PVEObjectsManager.Instance.DisableAllBehaviorNotWeather(true);
            DispatchMethod.dispatchEvent(BattleUiEvents.CC_Pauseight);
        };
        tip.OverAction = () =>
        {
            DispatchMethod.dispatchEvent(BattleUiEvents.CC_ResumeFight);
            DispatchMethod.dispatchEvent(AppEvents.Loading_Play_End, -1);
            ShieldRay.isShield = false;
            onDoStory();
        };
        return true;
    }

    private static void onDoStory()
    {
        DispatchMethod.dispatchEvent(StoryEvents.Loading_Finish);
        DispatchMethod.dispatchEvent(PlotCommand.LevelChange);
        if (GameData.mainScene) return;
        PVEObjectsManager.Instance.StartAllBehavior();
        BattleStoryManager.Classify(LevelSelectModelVo.Instance.getCurrentLevelId());
        StoryVo.Instance.StartStory(LevelSelectModelVo.Instance.getCurrentLevelId());
    }
}
