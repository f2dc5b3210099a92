namespace Lantern.Game.App;

/// <summary>The settings: volumes, screen margin, gift code, the terms, and the way back to the login screen.</summary>
public class GameSettingsPanel : UIBaseView
{
    private const int VersionText = 11521101, CopiedText = 11521102, NoCodeText = 11521103;

    [Bound] public Slider sliderSafeArea = null!, sliderMusicVolume = null!, sliderSoundVolume = null!;
    [Bound] public Node nodeNormalMusic = null!, nodeMuteMusic = null!, nodeNormalSound = null!, nodeMuteSound = null!;
    [Bound] public Label labelUID = null!, labelVersion = null!;
    [Bound] public TextInput m_input = null!;
    [Bound] public Node nodeExchange = null!, nodeSafeArea = null!;
    [Bound] public Grid sliders = null!;

    /// <summary>The margin that the full slider stands for.</summary>
    public int MaxSafeArea = 100;

    // Sliders also report what the code writes; that must not count as a choice.
    private bool _refreshing;

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.GameSettingsPanel;
        labelUID.Text = $"UID：{SocketMsgList.getInstance?._dbId}";
        labelVersion.Text = this.GetText(VersionText, 0, AppConfig.Instance.Version);
        if (int.TryParse(ConfigManager.Instance.GetConfigureNodeByName("MaxSafeArea")?.parameter, out var most) && most > 0)
            MaxSafeArea = most;
    }

    protected override void OnInit()
    {
        // Only a screen with cut-outs has a margin to set.
        nodeSafeArea.Shown = AppConfig.Instance is not { finalTopSafeArea: 0, finalBottomSafeSize: 0 };
        if (!nodeSafeArea.Shown) sliders.Node.Position -= new Vector3(0, sliders.Cell.Y / 2, 0);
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
        _refreshing = false;
    }

    [Op]
    public void OnSafeAreaChanged()
    {
        if (_refreshing) return;
        AppConfig.CustomSafeArea = (int)(sliderSafeArea.Value * MaxSafeArea);
        AppConfig.Instance.topSafeSize = AppConfig.Instance.bottomSafeSize = AppConfig.CustomSafeArea;
        UIManager.Instance.setUINonSafeArea();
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
    public void OnClickLogout()
    {
        LoginServerManager.isNetBreakLogin = false;
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
    }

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

    private static void ShowVolume(float volume, Slider slider, Node normal, Node mute)
    {
        slider.Value = volume;
        normal.Shown = volume > 0;
        mute.Shown = volume <= 0;
    }
}
