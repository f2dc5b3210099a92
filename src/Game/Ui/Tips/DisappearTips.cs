namespace Lantern.Game.Ui;

/// <summary>A pop-up in two languages that closes on a tap. The caller loads its template and fills it.</summary>
public class DisappearTips : UIBaseView
{
    private const int FrontDepth = 90;

    [Bound] public Label? title, body;
    [Bound] public Picture? Itembg, Language_change, panelCover;
    [Bound] public Panel? uiPanel;

    public string audioPath = "";
    public bool isLockThisPanel;                    // taps do not close it
    public bool isZhCn;
    public bool isShowChangeBtn;                    // the switch shows even without an English text
    public string? zhCtx, enCtx, cnAudioName, enAudioName;
    public MusicSpaceType musicSpaceType;
    public Action? onInitCallBack, onCallBack, OverAction;
    public Action<bool>? onClickCallback;           // gets whether Chinese is shown, at the start and after each switch

    // Some of these pop-ups ask a question, which the player must not answer by accident.
    protected override IEnumerable<Box> Traps => Node.Below<Box>();

    public void setBodyText(string zhCtx)
    {
        body?.Text = zhCtx;
        Language_change?.Node.Shown = isShowChangeBtn;
    }

    public void setBodyText(string zhCtx, string? enCtx)
    {
        (this.zhCtx, this.enCtx) = (zhCtx, enCtx);
        body?.Text = isZhCn || string.IsNullOrEmpty(enCtx) ? zhCtx : enCtx;
        ShowSwitch();
    }

    public void showChangeLanguageBtn()
    {
        isShowChangeBtn = true;
        ShowSwitch();
    }

    public void OnPlayTipsSound(string? cnAudioName, string? enAudioName, MusicSpaceType type)
    {
        (this.cnAudioName, this.enAudioName, musicSpaceType) = (cnAudioName, enAudioName, type);
        if ((isZhCn ? cnAudioName : enAudioName) is { Length: > 0 } voice) GameMusicSpace.Static_PlayAudioByName(voice, type);
    }

    [Op]
    public void OnPlaySound()
    {
        KesuSound.getInstance?.pauseBgMusic(1);
        GameMusicSpace.Static_PlayAudioByName(audioPath, MusicSpaceType.teacherAudioClip);
    }

    public void UI_update() => uiPanel?.Depth = Math.Max(uiPanel.Depth, FrontDepth);

    [Op]
    public void OnClick()
    {
        if (isLockThisPanel || IsClosing) return;
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.commonTipsAudioClip);
        CloseView();
        onCallBack?.Invoke();
        OverAction?.Invoke();
    }

    [Op]
    public void onChangeZhCn()
    {
        if (Itembg == null) return;
        TipLanguage.IsChinese = isZhCn = !isZhCn;
        TipLanguage.MoveKnob(Itembg.Node, isZhCn);
        if ((isZhCn ? zhCtx : enCtx) is { Length: > 0 } text) body?.Text = text;
        onClickCallback?.Invoke(isZhCn);
        OnPlayTipsSound(cnAudioName, enAudioName, musicSpaceType);
    }

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.TipsChapter;
        isZhCn = TipLanguage.IsChinese;
    }

    protected override void OnShown() => ShieldRay.CoverMap(true);

    protected override void OnHidden() => ShieldRay.CoverMap(false);

    protected override void OnInit()
    {
        ZSound.zSound?.SetSourceState(SourceType.Fx, 1);
        onInitCallBack?.Invoke();
        TipsModule.isLockPanel = isLockThisPanel;
        panelCover?.Node.Shown = isLockThisPanel;
        ShowSwitch();
        onClickCallback?.Invoke(isZhCn);
    }

    private void ShowSwitch()
    {
        Language_change?.Node.Shown = isShowChangeBtn || !string.IsNullOrEmpty(enCtx);
        Itembg?.Node.Position = TipLanguage.KnobPlace(isZhCn);
    }
}
