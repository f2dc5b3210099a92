namespace Lantern.Game.Sdk;

/// <summary>At the end of the story so far, invites the player to review the game on its store page.</summary>
public class GoTapTap : UIBaseView
{
    public const string ITEM_PATH = "GoTapTap@01";

    [Bound] public Label m_content = null!;
    [Bound] public Node m_link = null!, m_goodNight = null!;

    /// <summary>Hands control back to whoever opened the screen.</summary>
    public Action? fun;

    public GoTapTap() => m_UIBaseType = UIBaseType.PageView;

    public void SetInit(Action? fun) => this.fun = fun;

    [Op]
    public void BtnGoToURL()
    {
        MyDebug.LogError(AppConfig.Instance.gotoAddress);
        Device.OpenLink(AppConfig.Instance.gotoAddress);
    }

    [Op]
    public void OnColseView()
    {
        if (IsClosing) return;
        fun?.Invoke();
        GameMusicSpace.Static_StopVolume(MusicSpaceType.GoTapTap);
        CloseView();
    }

    protected override void OnInit()
    {
        // The configured text is Chinese; the template has the English one.
        if (!Content.English) m_content.Text = GameConfigSpace.Static_GetLinkURLContent;
        m_link.Shown = AppConfig.Instance.gotoAddress != "";
        m_goodNight.Shown = !m_link.Shown;
        GameMusicSpace.Static_PlayAudio((int)GameConfigSpace.Static_GetURLType, MusicSpaceType.GoTapTap);
    }
}
