namespace Lantern.Game.BattleUi;

/// <summary>The pause menu: go on, start again or leave, and the settings of sound and drums. Each is stored at once.</summary>
public class BattleUIPause : UIBaseView
{
    private const int PadTaps = 1, DrumTaps = 4;

    [Bound] public Slider _sliderDelay = null!;
    [Bound] public Label _sliderDelay2 = null!;
    [Bound] public Toggle oneButton = null!, twoDrums = null!, _newMusicMidel = null!, _oldMusicModel = null!;
    [Bound] public AdjustResult calibration = null!;

    private bool _ready;

    [Op] public void OnResumeFightClick() => CloseWith(BattleUiEvents.CC_ResumeFight);

    [Op] public void OnReStartFightClick() => CloseWith(BattleUiEvents.CC_ReStartFight);

    /// <summary>Leaves the level without a result.</summary>
    [Op]
    public void backBtn()
    {
        PVEManager.Instance.isPveGameOver = true;
        PVEObjectsManager.Instance.isPassThisPVE = false;
        PersonalShowVo.Instance.m_DataEyeInfo.QuitLevel();
        DispatchMethod.dispatchEvent(MainCityEvents.PIANO_DIS_CONNECT);
        CloseWith(BattleUiEvents.CC_StopFight);
    }

    [Op]
    public void setDelay()
    {
        LocalDateManager.SetFloat(LocalKey.DelayVolume, _sliderDelay.Value);
        LocalDateManager.SetBool(LocalKey.Delay, _sliderDelay.Value != 0);
        _sliderDelay2.Text = AdjustResult.Milliseconds(AdjustResult.NoLatency - _sliderDelay.Value) + " ms";
    }

    [Op] public void DelayBtn() => _sliderDelay.Value = AdjustResult.NoLatency;

    [Op] public void OnCalibrate() => calibration.Open(setting => _sliderDelay.Value = setting);

    [Op] public void OnOneButton() => ChooseLayout(oneButton: true);

    [Op] public void OnTwoDrums() => ChooseLayout(oneButton: false);

    [Op] public void On_BtnOleMusicModel() => ChooseMusicModel(isNew: false);

    [Op] public void On_BtnNewMusicModel() => ChooseMusicModel(isNew: true);

    // Time and music stand still together, so the combo and the beat go on where they were.
    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.BattlePause;
        DispatchMethod.dispatchEvent(StoryEvents.PAUSETIME, true);
    }

    protected override void OnInit()
    {
        _sliderDelay.Value = LocalDateManager.GetFloat(LocalKey.DelayVolume, AdjustResult.NoLatency);
        setDelay();
        (PianoInputVo.OneButton ? oneButton : twoDrums).Value = true;
        (GameMusicSpace.Static_IsPlayNewSound ? _newMusicMidel : _oldMusicModel).Value = true;
        _ready = true;
    }

    private void ChooseLayout(bool oneButton)
    {
        if (!_ready) return;
        PVEManager.Instance.newMode = oneButton;
        PianoInputVo.keyCount = oneButton ? PadTaps : DrumTaps;
        GameData.pianoController?.mVo?.init();
        DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);
    }

    private void ChooseMusicModel(bool isNew)
    {
        if (_ready) GameMusicSpace.Static_IsPlayNewSound = isNew;
    }

    private void CloseWith(string notice)
    {
        Node.Destroy();
        DispatchMethod.dispatchEvent(StoryEvents.PAUSETIME, false);
        DispatchMethod.dispatchEvent(notice);
    }
}
