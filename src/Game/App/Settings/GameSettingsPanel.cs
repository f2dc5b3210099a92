namespace Lantern.Game.App;

/// <summary>The settings of sound, screen, language and drums, the gift code, the terms, and the ways out.</summary>
public class GameSettingsPanel : UIBaseView
{
    private const int VersionText = 11521101, CopiedText = 11521102, NoCodeText = 11521103;
    private const float NoDelay = 0.5f;

    [Bound] public Slider sliderSafeArea = null!, sliderMusicVolume = null!, sliderSoundVolume = null!;
    [Bound] public Node nodeNormalMusic = null!, nodeMuteMusic = null!, nodeNormalSound = null!, nodeMuteSound = null!;
    [Bound] public Label labelUID = null!, labelVersion = null!;
    [Bound] public TextInput m_input = null!;
    [Bound] public Node nodeExchange = null!;
    [Bound] public Grid sliders = null!;
    [Bound] public Toggle inChinese = null!, inEnglish = null!, screenFull = null!, inWindow = null!, oneKey = null!, twoDrums = null!;
    [Bound] public Slider sliderDelay = null!;
    [Bound] public Label delay = null!;
    [Bound] public AdjustResult calibration = null!;

    /// <summary>The margin that the full slider stands for.</summary>
    public int MaxSafeArea = 100;

    // Sliders also report what the code writes; that must not count as a choice.
    private bool _refreshing;

    private bool _fullScreen;

    // The margin changes when the slider is released: earlier, the slider would move away from under the pointer.
    private bool _marginIsDue;

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.GameSettingsPanel;
        labelUID.Text = DisplayLanguage.Pick("UID：", "UID: ") + SocketMsgList.getInstance?._dbId;
        labelVersion.Text = this.GetText(VersionText, 0, AppConfig.Instance.Version);
        if (int.TryParse(ConfigManager.Instance.GetConfigureNodeByName("MaxSafeArea")?.parameter, out var most) && most > 0)
            MaxSafeArea = most;
    }

    protected override void OnInit()
    {
        sliders.LayOut();
        nodeExchange.Shown = DispatchMethod.IsHeard(SocialEvents.Backstage_CS_Exchange);
        RefreshPanel();
    }

    public void RefreshPanel()
    {
        _refreshing = true;
        sliderSafeArea.Value = Math.Abs(AppConfig.Instance.finalTopSafeArea) / MaxSafeArea;
        ShowVolume(AudioManager.Instance.musicVolume, sliderMusicVolume, nodeNormalMusic, nodeMuteMusic);
        ShowVolume(AudioManager.Instance.soundVolume, sliderSoundVolume, nodeNormalSound, nodeMuteSound);
        (Content.English ? inEnglish : inChinese).Value = true;
        ((_fullScreen = Device.FullScreen) ? screenFull : inWindow).Value = true;
        (PianoInputVo.OneButton ? oneKey : twoDrums).Value = true;
        sliderDelay.Value = NoDelay + KesuSound.Latency;
        delay.Text = AdjustResult.Milliseconds(KesuSound.Latency) + " ms";
        _refreshing = false;
    }

    [Op]
    public void OnLanguage()
    {
        if (_refreshing || inEnglish.Value == Content.English) return;
        DisplayLanguage.Choose(inEnglish.Value ? AppConfig.LanguageType.English : AppConfig.LanguageType.Chinese);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(UIManager.Instance.ReopenAll, UIManager.Instance.UIRoot, 0);
    }

    [Op]
    public void OnFullScreen()
    {
        if (!_refreshing) Device.FullScreen = screenFull.Value;
    }

    [Op]
    public void OnLayout()
    {
        if (!_refreshing) PianoInputVo.ChooseLayout(oneKey.Value);
    }

    [Op]
    public void OnDelay()
    {
        if (_refreshing) return;
        KesuSound.Latency = sliderDelay.Value - NoDelay;
        RefreshPanel();
    }

    [Op] public void OnNoDelay() => sliderDelay.Value = NoDelay;
    [Op] public void OnCalibrate() => calibration.Open(latency => sliderDelay.Value = NoDelay + latency);

    [Op]
    public void OnWaysToDrum() =>
        UIManager.Instance.Open<UIBaseView>(NoviceTips.Template)?.onDestory += _ =>
        {
            if (Node.Alive()) RefreshPanel();
        };

    [Op]
    public void OnSafeAreaChanged()
    {
        if (_refreshing) return;
        _marginIsDue = Pointer.Held;
        if (!_marginIsDue) SetMargins();
    }

    [Op]
    public void OnMusicVolumeChanged()
    {
        if (_refreshing) return;
        AudioManager.Instance.musicVolume = sliderMusicVolume.Value;
        RefreshPanel();
    }

    [Op]
    public void OnSoundVolumeChanged()
    {
        if (_refreshing) return;
        AudioManager.Instance.soundVolume = sliderSoundVolume.Value;
        RefreshPanel();
    }

    [Op] public void OnClickUserAgreement() => LegalTexts.Show(LegalTexts.UserAgreement);
    [Op] public void OnClickPrivacy() => LegalTexts.Show(LegalTexts.Privacy);
    [Op] public void OnClickClose() => CloseView("", 0.2f);

    [Op]
    public void OnClickLogout() => Tips.CreateTipsBox(() =>
    {
        LoginServerManager.isNetBreakLogin = false;
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
    }, DisplayLanguage.Pick("回到登录页吗？进度都存好了。", "Back to the login page? Your progress is saved."));

    [Op]
    public void OnClickQuit() =>
        Tips.CreateTipsBox(Device.Quit, DisplayLanguage.Pick("今晚就演到这里？进度都存好了。", "Enough for tonight? Your progress is saved."));

    [Op]
    public void OnClickCopyUID()
    {
        Device.Clipboard = labelUID.Text;
        Tips.CreateTipsText(this.GetText(CopiedText));
    }

    [Op]
    public void OnClickExchange()
    {
        if (m_input.Text == "") Tips.CreateTipsText(this.GetText(NoCodeText));
        else DispatchMethod.dispatchEvent(SocialEvents.Backstage_CS_Exchange, m_input.Text);
        m_input.Text = "";
    }

    protected override void OnFrame()
    {
        if (_fullScreen != Device.FullScreen) RefreshPanel();       // by F11
        if (!_marginIsDue || Pointer.Held) return;
        _marginIsDue = false;
        SetMargins();
    }

    private void SetMargins()
    {
        AppConfig.CustomSafeArea = (int)(sliderSafeArea.Value * MaxSafeArea);
        AppConfig.Instance.topSafeSize = AppConfig.Instance.bottomSafeSize = AppConfig.CustomSafeArea;
        UIManager.Instance.setUINonSafeArea();
    }

    private static void ShowVolume(float volume, Slider slider, Node normal, Node mute)
    {
        slider.Value = volume;
        normal.Shown = volume > 0;
        mute.Shown = volume <= 0;
    }
}
