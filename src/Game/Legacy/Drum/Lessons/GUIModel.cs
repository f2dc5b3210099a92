namespace Lantern.Game.Legacy.Drum;

/// <summary>Leads through the steps of a lesson. Its page is destroyed with the scene, and made anew for the next lesson.</summary>
public class GUIModel : ModelBase<GUIMainUIVo?>
{
    // Within a play the page leaves the counters of the army free.
    private static readonly Vector3 BesideCounters = new(130, 0, 0);

    private GUIMainUIView? _view;
    private string currentItemsID = "";
    private int currentItemID;
    private GUISendKeysLight? _sendKeysLight;

    /// <summary>Lights up what blinks on an external keyboard in this step.</summary>
    private Action? _currentFun;

    private Component Clock => _view!._elementVo;

    public override void addEvent()
    {
        Listen(DrumEvents.GUI_FIGHT_MOVE_ADD, enterMove);
        Listen(DrumEvents.GUI_FIGHT_ATTACK_ADD, enterAttack);
        Listen(DrumEvents.GUI_FIGHT_SKILL_ADD, enterSkill);
        Listen(DrumEvents.GUI_FIGHT_EXIT, fightExit);
        Listen(DrumEvents.GUI_FIGHT_PAUSE, fightPause);
        Listen(DrumEvents.GUI_FIGHT_SKIP, Skip);
    }

    public override void removeEvent()
    {
        base.removeEvent();
        fightExit(null);
    }

    /// <summary>The lesson on the drums, whenever its stage opens.</summary>
    public void enterMove(object? _) => Begin(GameData.guiFight);

    /// <summary>The lessons within a play: on the attack, before its first foe, and on the special move, when fever offers it.</summary>
    public void enterAttack(object? _) => Begin(GameData.guiAttack);
    public void enterSkill(object? _) => Begin(GameData.guiSkill);

    /// <summary>The lessons of the menus: on choosing a play, on cups, on the road ahead, on hiring, and on special moves.</summary>
    public void level() => Begin(GameData.guiLevel);
    public void levelSelect() => Begin(GameData.guiLevelSelect);
    public void chapter() => Begin(GameData.guiChapter);
    public void roleSelect() => Begin(GameData.guiRoleSelect);
    public void skillSelect() => Begin(GameData.guiSkillSelect);

    /// <summary>A page for the present scene, unless it has one.</summary>
    public override void update()
    {
        if (_view?.mView.Alive() != true) _view = new GUIMainUIView();
    }

    public override void dispose()
    {
        base.dispose();
        _view?.dispose();
    }

    private void Begin(string lesson)
    {
        fightExit(null);
        update();
        if (lesson is GameData.guiAttack or GameData.guiSkill) _view!.mView!.Position = BesideCounters;
        GameData.guiCurrent = currentItemsID = lesson;
        (currentItemID, data) = (1, null);
        updateData();
    }

    private void nextStep(object? _) => updateData();
    private void wait() => updateData();
    private void moveEnd() => updateData();

    // Shows the next step, or ends the lesson after its last.
    private void updateData()
    {
        _view!.hide();
        StopStep();
        if (data is { isOver: true })
        {
            Finish();
            return;
        }
        DispatchMethod.registerEvent(DrumEvents.GUI_NEXT_STEP, nextStep);
        DispatchMethod.registerEvent(DrumEvents.GUI_CURRENT_STEP_OVER, stepOver);
        MyDebug.Log($"GUI Step:{currentItemsID}/{currentItemID}");
        data = XmlSplitModule.instance.getMainUIVo(currentItemsID, currentItemID++);
        _view.update(data);
        PlayerControl.moveLock = data.moveLock ?? PlayerControl.moveLock;
        PlayerControl.attackLock = data.attackLock ?? PlayerControl.attackLock;
        PlayersProperty.mHurtLockValue = data.hurtLockValue;
        if (data.time > 0) Clock.Later(wait, data.time);
        if (data.keys != "") Ask(data.GetCommand());
        if (data.moveToTarget != "")
            Node.Named(data.moveTarget)!.Get<GUIElvesAI>()!.mFindTarget(Node.Named(data.moveToTarget)!, moveEnd);
        _currentFun = LightOf(data);
        BlinkOn();
        if (data.sendLightKeys != "") _sendKeysLight = new GUISendKeysLight(data, Clock);
    }

    private void Ask(PianoDynamicComandVo command)
    {
        DispatchMethod.registerEvent(command.mComand, dispathEvent);
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_DYNAMIC_COMMAND, command);
    }

    // The drums have judged the taps.
    private void dispathEvent(object? taps)
    {
        if (taps is not PianoDynamicComandVo command || data is not { } step) return;
        DispatchMethod.removeEvent(command.mComand, dispathEvent);
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_DYNAMIC_COMMAND);
        if (command.right && step.keysRight == "")
        {
            updateData();
            return;
        }
        if (command.right)
        {
            _view!.Say(step.tipView, step.keysRight);
            DispatchMethod.dispatchEvent(DrumEvents.GUI_DYCOMMAND_RIGHT, step);
            Clock.Later(wait, step.keysRightWaitTime);
            return;
        }
        if (step.keysError) Ask(step.GetCommand());
        if (step.keysErrorPlay)
        {
            _view!.play(step.view);
            _sendKeysLight?.play();
        }
        DispatchMethod.dispatchEvent(DrumEvents.GUI_DYCOMMAND_ERROR);
    }

    // The step is done. The tap of the last step may lead out of the scene, so the lesson is stored as passed already here.
    private void stepOver(object? _)
    {
        DispatchMethod.removeEvent(DrumEvents.GUI_CURRENT_STEP_OVER, stepOver);
        GameData.piano?.closeAllLightToSdk();
        if (data is not { isOver: true }) return;
        GameData.guiCurrent = null;
        ZGameClass.setGuiSuc(currentItemsID, true);
        MyDebug.Log($"GUI:{currentItemsID} isOver");
    }

    private void Finish()
    {
        ZGameClass.setGuiSuc(currentItemsID, true);
        var isFight = currentItemsID == GameData.guiFight;
        fightExit(null);
        _view!.dispose();
        if (!isFight) return;
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_PAUSE_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_RESULT_VIEW_ADD);
    }

    // During a pause, the page is moved out of sight.
    private void fightPause(object? on)
    {
        if (_view?.mView is { } page && page.Alive()) page.Position = page.Position with { Y = on is true ? -10000 : 0 };
    }

    // Skips the rest of the lesson.
    private void Skip(object? _) => Finish();

    private void fightExit(object? _)
    {
        StopStep();
        if (_view?.mView.Alive() == true) _view.hide();
        PlayerControl.moveLock = PlayerControl.attackLock = false;
        PlayersProperty.mHurtLockValue = -1;
        GameData.guiCurrent = null;
    }

    private void StopStep()
    {
        DispatchMethod.removeEvent(DrumEvents.GUI_NEXT_STEP, nextStep);
        DispatchMethod.removeEvent(DrumEvents.GUI_CURRENT_STEP_OVER, stepOver);
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_DYNAMIC_COMMAND);
        if (data is { keys: not "" }) DispatchMethod.removeEvent(data.GetCommand().mComand, dispathEvent);
        if (_view?.mView.Alive() == true) Clock.Cancel();
        _sendKeysLight = null;
    }

    // The lights of an external keyboard: on for a moment, off for a little longer, until the next step.
    private void BlinkOn()
    {
        if (_currentFun == null) return;
        _currentFun();
        Clock.Later(closeLight, GUISendKeysLight._lightLive);
    }

    private static Action? LightOf(GUIMainUIVo step)
    {
        if (GameData.piano is not { } piano) return null;
        if (step.openWhiteLight) return piano.openAllWhiteLightToSdk;
        if (step.openBlackLight) return piano.openAllBlackLightToSdk;
        return step.groupLight == "" ? null : () => piano.sendKeyGroupToSdk(step.group, step.groupLight);
    }

    private void closeLight()
    {
        GameData.piano?.closeAllLightToSdk();
        Clock.Later(BlinkOn, 0.3f);
    }
}
