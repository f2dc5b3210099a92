/*
 * Connects the city's events to the code that acts on them. create starts the clock and publishes
 * instance, addEvents binds the messages to their handlers, update steps the clock and then the
 * fading monsters, and revert closes what may still be open. The title page and the chapter model
 * are each held in a field that is null while there is none, and the add and remove handlers keep
 * it so. Payloads arrive untyped; handlers such as OnMoveTo check the shape first and ignore a
 * mismatch.
 */
using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Features.MainCity;

/// <summary>The module of the main city: enters it, keeps its clock, shows rewards and lets beaten monsters go.</summary>
public partial class MainModule : ModuleBase
{
    private const int NoMoveSkill = -5;

    /// <summary>
    /// Null until create has run; ShowReward then calls back at once, without a popup.
    /// </summary>
    public static MainModule? instance;

    public MainModel? model;
    public ChapterModel? chaptermodel;

    public override void create()
    {
        base.create();
        StartClock();
        instance = this;
    }

    public override void addEvents()
    {
        Listen(MainCityEvents.MAIN_MODEL_ADD, OnTitleAdd);
        Listen(MainCityEvents.MAIN_MODEL_REMOVE, OnTitleRemove);
        Listen(MainCityEvents.MAIN_VIEW_SCENE_REMOVE, OnTitleRemove);
        Listen(CoreEvents.CHAPTER_MODEL_ADD, OnChapterModelAdd);
        Listen(MainCityEvents.CHAPTER_MODEL_REMOVE, OnChapterModelRemove);
        Listen(MainCityEvents.MAIN_VIEW_SCENE_ADD, OnCityEntry);
        Listen(MainCityEvents.MAIN_VIEW_SCENE_REMOVE, OnChapterModelRemove);
        Listen(NetEvents.NET_WAIT_ADD, OnNetWaitAdd);
        Listen(NetEvents.NET_WAIT_REMOVE, OnNetWaitRemove);
        // Only a payload of exactly false gives up the waiting; true or null leaves the event pool
        // as it is.
        Listen(AppEvents.BREAK_PAGE_REMOVE, goesOn =>
        {
            // After a long break, requests that were sent before it get no answer.
            if (goesOn is false) GiveUp(null);
        });
        Listen(MainCityEvents.SC_GetServerCountDown_Ret, OnCountDown);
        Listen(HomeEvents.SC_GeneralTipsCode_Ret, OnTipCode);
        Listen(HomeEvents.SC_GetItemReward_Ret, OnItemReward);
        Listen(HomeEvents.SC_GetEffectItemReward_Ret, OnEffectReward);
        Listen(MainCityEvents.SC_CopyItemRewardNotice_Ret, OnLevelRewardNotice);
        Listen(HomeEvents.CC_AddItemReward, OnItemReward);
        Listen(HomeEvents.SC_CompletecoloringItemReward_Ret, OnColouringReward);
        Listen(ActorsEvents.CC_BattlePopUI, OnBattlePopUI);
        Listen(WorldEvents.CC_BattleTriggerUI, OnBattleTrigger);
        Listen(WorldEvents.CC_MoveTo, OnMoveTo);
        Listen(MainCityEvents.CC_OffBattlePopUI, OnOffBattlePopUI);
        Listen(MainCityEvents.SC_PlayDeathAnim, OnPlayDeathAnim);
        ListenFor<Action>(BattleUiEvents.CC_SHOW_REWARD, ShowReward);
        Listen(StageEvents.CC_VERDICT, _ => PlotControl.isUpdate = true);
        Listen(BattleUiEvents.CC_LineUpStarts, _ => TakeLeaveUnseen());
    }

    public override void update()
    {
        StepClock();
        StepDefeat();
    }

    /// <summary>
    /// Each of these calls copes with nothing being open, so this can run in any state. The nulls
    /// stand for payloads that the handlers ignore.
    /// </summary>
    public override void revert()
    {
        OnTitleRemove(null);
        OnChapterModelRemove(null);
        GiveUp(null);
    }

    /// <summary>Lets the player walk to a point of the map; with a <paramref name="spread"/>, only to so many tiles from it.</summary>
    public static void WalkTo(Vector3 target, int spread = 0)
    {
        // Without an entity, its role or its AI, or while the AI forbids moving, the request is
        // dropped and not kept for later.
        if (RoleManager.Instance.entity is not { mRole: { } role, _roleBaseAI: { } roleBaseAI } player || !roleBaseAI.getCanMove()) return;
        if (SceneManager.curScene is not MainSceneModel map) return;

        // The newest tap counts: a walk under way is given up, not finished first.
        player._moveCmd.Clear();
        player.stopMove();
        role.setRoleState(RoleState.Move, true, false);
        // A new tap during a walk may find the callback still in the list; pushing it again would
        // handle one arrival twice.
        if (!player._doArriveFuncs.Contains(OnArrived)) player.pushArrivedCallBack(OnArrived);
        player.moveTo(map.FreePointNear(target, player.getPoint3D()), around: spread, moveSkillID: NoMoveSkill, flush: true);
    }

    /// <summary>
    /// The outcome in isReached is not consulted: the role goes idle either way and turns by the
    /// offset to the first near monster, or by a zero vector if there is none.
    /// </summary>
    private static bool OnArrived(Entity player, bool isReached)
    {
        player.mRole?.setRoleState(RoleState.Idle, true, false);
        var monster = (player as PlayerEntity)?.getNearMonsters().FirstOrDefault();
        player.setIdleAnimationByDir(monster == null ? Vector3.Zero : monster.Node.Position - player.getPoint3D());
        player.notifyMoveTo([]);
        return true;
    }

    /// <summary>
    /// The order matters: the old screen is asked to go first and the new one is requested last,
    /// after the chapter model and the homecoming have had their turn.
    /// </summary>
    private void OnCityEntry(object? _)
    {
        DispatchMethod.dispatchEvent(StageEvents.SCREEN_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(CoreEvents.CHAPTER_MODEL_ADD);
        Homecoming.Arrive();
        GameData.pianoController?.main();
        DispatchMethod.dispatchEvent(MainCityEvents.MAIN_MODEL_FINISH);
        DispatchMethod.dispatchEvent(WorldEvents.SCREEN_MODEL_ADD);
    }

    private void OnTitleAdd(object? payload)
    {
        // One title page at a time: a second request is ignored together with its payload.
        if (model != null) return;
        model = new MainModel();
        if (payload is MainModelVo data) model.data = data;
        model.update();
    }

    private void OnTitleRemove(object? _)
    {
        model?.dispose();
        // Clearing the field lets the next add make a new page, and makes a repeated removal
        // harmless.
        model = null;
    }

    private void OnChapterModelAdd(object? _)
    {
        // An open chapter model is kept, and none is made while the drum box is open. One that
        // exists but is not open is disposed of and replaced.
        if (chaptermodel is { isOpenView: true } || DrumBox.IsOpen) return;
        chaptermodel?.dispose();
        chaptermodel = new ChapterModel();
    }

    private void OnChapterModelRemove(object? _)
    {
        chaptermodel?.dispose();
        chaptermodel = null;
    }

    private static void OnTipCode(object? payload)
    {
        // The code may come as any of three number types, so it is converted; an empty list or a
        // text is ignored.
        if (payload is not (List<object> and [var number and (double or long or int), ..])) return;
        CommonTipsView.Create(CommonTool.ToInt32(number));
    }

    private static void OnBattlePopUI(object? payload)
    {
        // Opens only for a Role, and only while GameData.mainScene is set.
        if (payload is Role monster && GameData.mainScene) UIManager.Instance.OpenPanel(UIConfig.BattleUI03, monster);
    }

    private static void OnOffBattlePopUI(object? _) => UIManager.Instance.ClosePanel(UIConfig.BattleUI03);

    private static void OnBattleTrigger(object? monster) => DispatchMethod.dispatchEvent(MainCityEvents.CC_TriggerFightUI, monster);

    private static void OnMoveTo(object? payload)
    {
        // [target] walks with spread 0 and [target, 2] with spread 2; a second element that is not
        // an int counts as 0.
        if (payload is List<object> and [Vector3 target, .. var rest]) WalkTo(target, rest is [int spread, ..] ? spread : 0);
    }
}
