namespace Lantern.Game.Sdk;

/// <summary>The story's last page: the great lamp burns again. Where the game has a store page, it invites to a review there.</summary>
public class GoTapTap : UIBaseView
{
    public const string ITEM_PATH = "GoTapTap@01";

    // In seconds. The buttons wait until the words can have been read: keys pressed earlier were meant for the pages before this one.
    private const float Lit = 3, Wave = 0.12f, Words = 4, Read = 7;

    // The seconds in which the page fades out. Meanwhile it catches surplus presses, which would otherwise reach the city.
    private const float Dusk = 1;

    /// <summary>Ends the names of the bosses' friendly heads.</summary>
    private const string Calm = "-calm";

    [Bound] public Label m_content = null!;
    [Bound] public Node m_company = null!, m_words = null!, m_buttons = null!, m_link = null!;

    /// <summary>Called when the page closes, to return control to the code that opened it.</summary>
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
        if (!m_buttons.Shown) return;
        m_buttons.Shown = false;
        LastPages.Turn(LastPages.Page.Lamp);
        fun?.Invoke();
        var dusk = Node.FadeTo(0, Dusk);
        dusk.Real = true;
        dusk.Done.Add(_ => CloseView(delayTime: 0));
    }

    protected override void OnGone()
    {
        base.OnGone();
        GameMusicSpace.Static_StopVolume(MusicSpaceType.GoTapTap);
    }

    protected override void OnInit()
    {
        // A configured text is Chinese.
        if (!Content.English && GameConfigSpace.Static_GetLinkURLContent is { } notice) m_content.Text = notice;
        m_link.Shown = AppConfig.Instance.gotoAddress != "";
        foreach (var head in m_company.Below<Picture>().Where(picture => Content.FindImage(picture.Pack, picture.Name + Calm) != null))
            head.Name += Calm;
        foreach (var (place, guest) in m_company.Below<Puppet>().OrderBy(guest => guest.Node.WorldPosition.X).Index())
            DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => guest.Play("cheer", blend: 0.2f), Node, Lit + Wave * place);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => m_words.Shown = true, Node, Words);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => m_buttons.Shown = true, Node, Read);

        // Its own music alone, for as long as the player stays.
        KesuSound.getInstance?.Play(this, KesuSound.Silence);
        GameMusicSpace.Static_GetAudioSource(MusicSpaceType.GoTapTap)?.Loop = true;
        GameMusicSpace.Static_PlayAudio((int)GameConfigSpace.Static_GetURLType, MusicSpaceType.GoTapTap);
    }
}
