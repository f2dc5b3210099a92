namespace Lantern.Game.BattleUi;

/// <summary>The four seconds of an ultimate: the gauge is spent, and every tap is one hit of a chain instead of a command.</summary>
public class UIDaZhaoInputView : UIBasePanel
{
    /// <summary>The taps that fill the bar.</summary>
    public const float mMaxInPutNum = 32;

    private const float WindowSeconds = 4;

    /// <summary>Seconds of music after the window in which taps are ignored, since the player cannot stop at once.</summary>
    private const float RunOutSeconds = 0.75f;

    // In a level, each tap fills the gauge anew as much as so many seconds of drumming in fever do.
    private const float SecondsPerTap = 0.2f;

    [Bound] public Node m_Panel = null!, prompt = null!;
    [Bound] public Picture mInputNumSlider = null!, timeLeft = null!, m_person = null!;
    [Bound] public FigureRow m_NumList = null!;
    [Bound] public Tween m_LianJiNumScale = null!;

    /// <summary>Drumsticks that beat over both sides of the console until the first tap.</summary>
    [Bound] public Node mLeftHand = null!, mRightHand = null!;

    /// <summary>The seconds left; red in the last one.</summary>
    [Bound] public Label m_close = null!;

    /// <summary>What the taps are good for.</summary>
    [Bound] public Label gain = null!;

    public int mCurrentInputNum;

    private float startCloseLeftTime;

    /// <summary>How fast the fight goes on afterwards. Hands don't get faster, so the taps take as long at every speed.</summary>
    private float _speedAfter = 1;

    /// <summary>Game seconds until the window closes.</summary>
    private float closeLeftTime => startCloseLeftTime + WindowSeconds - Now.Game;

    public void UIDaZhaoInputLianjiNumProc(int inputNum, float time)
    {
        DispatchMethod.dispatchEvent(BattleUIModel.FingerActivate, inputNum == 0);
        mCurrentInputNum = inputNum;
        prompt.Shown = mLeftHand.Shown = mRightHand.Shown = inputNum == 0;
        mInputNumSlider.Amount = Math.Min(1, inputNum / mMaxInPutNum);
        m_NumList.Show(inputNum > 0 ? "x" + inputNum : "", suffix: "_");
        m_LianJiNumScale.Restart();
        var percent = (int)(100 * UltimateFilling.ShareOf(inputNum * SecondsPerTap));
        gain.Text = Combat.IsRelayed ? DisplayLanguage.Pick("敲得越多，打得越重", "Each tap makes it stronger")
            : percent == 0 ? DisplayLanguage.Pick("每敲一下，都给下一次必杀攒劲", "Each tap charges the next Ultimate")
            : DisplayLanguage.Pick($"下一次必杀 +{percent}%", $"Next Ultimate +{percent}%");
    }

    protected override void RegistEvent()
    {
        Listen(BattleUiEvents.BATTLE_DAZHAO_LIANJI_INPUT_VIEW_SHOW, Open);
        Listen(BattleUiEvents.BATTLE_DAZHAO_LIANJI_INPUT_VIEW_HIDE, Close);
    }

    protected override void RemoveEvent() => Close(null);

    protected override void OnFrame()
    {
        if (!m_Panel.Shown || GameData.pianoController is not { } drums) return;
        timeLeft.Amount = closeLeftTime / WindowSeconds;
        var left = $"{Math.Max(closeLeftTime, 0):0.0}";
        m_close.Text = closeLeftTime < 1 ? $"[d31e1e]{left}[-]" : left;
        if (closeLeftTime > 0 && !drums.mBGameOver) return;
        DispatchMethod.dispatchEvent(BattleUIModel.FingerActivate, false);
        DispatchMethod.dispatchEvent(BattleUIModel.BtnFlashingEffects);
        HideWindow();
        if (drums.mBGameOver)
        {
            GiveDrumsBack();
            return;
        }
        var (hits, runOut) = (drums.mDaZhaoInputNum, PianoInputController.InGameTime(RunOutSeconds));
        drums.mUIDaZhaoInputViewProc = (_, _) => drums.mDaZhaoInputNum = hits;
        if (GameData.CurrentScene == FightType.PVE && hits > 0)
            RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, 0, PianoInputController.Drummed, hits * SecondsPerTap);
        BattleUIModel.InputOpensAt = PianoInputController.MusicClock() + RunOutSeconds;
        Later(GiveDrumsBack, runOut);
        var music = drums.isFever ? RhythmEvents.FEVER_BACKGROUD_SOUND : BattleUiEvents.BATTLE_COMMOND_FIRST_CORRECT_INPUT;
        DispatchMethod.dispatchEvent(music);
    }

    private void Open(object? _)
    {
        if (GameData.pianoController is not { } drums) return;
        RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, GameData.CurrentScene == FightType.PVE ? 0 : 1, 0);
        Cancel(GiveDrumsBack);
        if (Now.Scale > 1) (_speedAfter, Now.Scale) = (Now.Scale, 1);
        drums.resetDazhaoState();
        startCloseLeftTime = Now.Game;
        drums.pauseInputController();
        (drums.mDaZhaoInputNum, drums.mBDaZhaoInputState, drums.mUIDaZhaoInputViewProc) = (0, true, UIDaZhaoInputLianjiNumProc);
        m_Panel.Shown = BattleUIView.isDazhao = true;
        BattleStoryManager.PlayerAction(CommondActionType.DaZhao);
        PVEObjectsManager.Instance.mCommondType = CommondActionType.DaZhao;
        m_person.Name = RoleManager.Instance.GetModelId();
        foreach (var entrance in m_Panel.Below<MoveTween>()) entrance.Restart();
        UIDaZhaoInputLianjiNumProc(0, 0);
        DispatchMethod.dispatchEvent(BattleUIModel.BtnFlashingEffectsTrue);
    }

    private void Close(object? _)
    {
        if (m_Panel.Shown) HideWindow();
        GiveDrumsBack();
    }

    private void HideWindow()
    {
        m_Panel.Shown = BattleUIView.isDazhao = false;
        (VictoryModuleVo.Instance.m_003, VictoryModuleVo.Instance.m_time003) = (0, Now.Real);
    }

    private void GiveDrumsBack()
    {
        if (GameData.pianoController is not { mBDaZhaoInputState: true } drums) return;
        (drums.mBDaZhaoInputState, drums.mUIDaZhaoInputViewProc) = (false, null);
        if (_speedAfter > 1 && FightManager.Current is { isFighting: true }) Now.Scale = _speedAfter;
        _speedAfter = 1;
        Interruption.OnUltimateDrummed();
        drums.resumeInputController();
    }
}
