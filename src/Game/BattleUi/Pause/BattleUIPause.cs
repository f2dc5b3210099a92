namespace Lantern.Game.BattleUi;

/// <summary>The pause menu: go on, start again or leave, and the settings of sound and drums. Each is stored at once.</summary>
public partial class BattleUIPause : UIBaseView
{
    private const float NoLatency = 0.5f;

    [Bound] public Slider _sliderDelay = null!;
    [Bound] public Label _sliderDelay2 = null!;
    [Bound] public Toggle oneButton = null!, twoDrums = null!, _newMusicMidel = null!, _oldMusicModel = null!;
    [Bound] public AdjustResult calibration = null!;

    /// <summary>The buttons that leave a level, and the one that leaves a relayed fight.</summary>
    [Bound] public Node levelExits = null!, relayedExit = null!;

    /// <summary>The choice of drum sounds. Outside levels there are only the old ones.</summary>
    [Bound] public Node drumSounds = null!;

    private readonly bool _hadNewMusic = GameMusicSpace.Static_IsPlayNewSound;
    private bool _ready;

    public override bool ClosesWithTheFight => true;
    public override bool StaysBehind => true;

    [Op] public void OnResumeFightClick() => CloseWith(BattleUiEvents.CC_ResumeFight);

    [Op] public void OnStopFightClick() => CloseWith(BattleUiEvents.CC_StopFight);

    [Op]
    public void OnReStartFightClick()
    {
        GuideVo.Instance(0).StartLevelAgain();
        CloseWith(BattleUiEvents.CC_ReStartFight);
    }

    /// <summary>Leaves the level without a result.</summary>
    public static void GiveUp()
    {
        PVEManager.Instance.isPveGameOver = true;
        PVEObjectsManager.Instance.isPassThisPVE = false;
        DataEyeInfo.Current.QuitLevel();
        DispatchMethod.dispatchEvent(RhythmEvents.PIANO_DIS_CONNECT);
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_StopFight);
    }

    [Op]
    public void backBtn()
    {
        Node.Destroy();
        FightTime.Release(this);
        GiveUp();
    }

    /// <summary>Gives a relayed fight up; in a guild war the team votes on it.</summary>
    [Op]
    public void OnSurrender()
    {
        CloseWith(BattleUiEvents.CC_ResumeFight);
        if (GameData.CurrentScene == FightType.PVP) RoleManager.Request(BattleUiEvents.CS_ExitArena);
        else if (GameData.CurrentScene == FightType.Expedition) DispatchMethod.dispatchEvent(BattleUiEvents.CS_Request_dorpExpedition);
        else BattleSurrender.Propose();
    }

    [Op]
    public void setDelay()
    {
        KesuSound.Latency = _sliderDelay.Value - NoLatency;
        _sliderDelay2.Text = AdjustResult.Milliseconds(KesuSound.Latency) + " ms";
    }

    [Op] public void DelayBtn() => _sliderDelay.Value = NoLatency;

    [Op] public void OnCalibrate() => calibration.Open(latency => _sliderDelay.Value = NoLatency + latency);

    [Op] public void OnWaysToDrum() => UIManager.Instance.Open<UIBaseView>(NoviceTips.Template)?.onDestory += OnWayChosen;

    [Op] public void OnOneButton() => ChooseLayout(oneButton: true);

    [Op] public void OnTwoDrums() => ChooseLayout(oneButton: false);

    [Op] public void On_BtnOleMusicModel() => ChooseMusicModel(isNew: false);

    [Op] public void On_BtnNewMusicModel() => ChooseMusicModel(isNew: true);

    // Time and music stop together, so that combo and beat go on where they were. A fight on the server does not stop.
    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.BattlePause;
        (levelExits.Shown, relayedExit.Shown) = (!Combat.IsRelayed, Combat.IsRelayed);
        drumSounds.Shown = GameData.CurrentScene == FightType.PVE;
        FightTime.Hold(this);
    }

    protected override void RegistEvent() => Keys.Pressed.Add(OnKeyPressed);

    protected override void RemoveEvent()
    {
        Keys.Pressed.Remove(OnKeyPressed);
        FightTime.Release(this);
    }

    protected override void OnInit() => SetInit();

    /// <summary>Shows the stored settings.</summary>
    public void SetInit()
    {
        SliderUI();
        VibrateUI1();
        UI_MusicModel();
        (PianoInputVo.OneButton ? oneButton : twoDrums).Value = true;
        _ready = true;
    }

    private void UI_MusicModel() => (GameMusicSpace.Static_IsPlayNewSound ? _newMusicMidel : _oldMusicModel).Value = true;

    private void OnWayChosen(UIBaseView _)
    {
        _ready = false;
        if (Node.Alive()) SetInit();
    }

    private void OnKeyPressed(string key)
    {
        if (key == "P" && !calibration.Node.Shown && !NoviceTips.IsNovicePlaying) OnResumeFightClick();
    }

    private void ChooseLayout(bool oneButton)
    {
        if (_ready) PianoInputVo.ChooseLayout(oneButton);
    }

    private void ChooseMusicModel(bool isNew)
    {
        if (_ready) GameMusicSpace.Static_IsPlayNewSound = isNew;
    }

    /// <summary>The fight goes on, to the music that is chosen now.</summary>
    private void Resume()
    {
        OrderTeachView.OfferFirstLesson();
        if (_hadNewMusic != GameMusicSpace.Static_IsPlayNewSound)
            DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_COMMOND_FIRST_CORRECT_INPUT, true);
    }

    private void CloseWith(string notice)
    {
        Node.Destroy();
        FightTime.Release(this);
        if (notice == BattleUiEvents.CC_ResumeFight && !Combat.IsRelayed) Resume();
        DispatchMethod.dispatchEvent(notice);
    }
}
