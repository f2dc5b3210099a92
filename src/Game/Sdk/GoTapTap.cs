namespace Lantern.Game.Sdk;

/// <summary>
/// The story's last page: the player's taps call the eight flames home, and the great lamp burns again. Where the game has a store page, it
/// invites to a review there.
/// </summary>
public class GoTapTap : UIBaseView
{
    public const string ITEM_PATH = "GoTapTap@01";

    private const int FlamesOfATap = 2;

    // In seconds. The lamp lights when the last flames are home. The buttons wait until the words can have been read: keys pressed earlier
    // were still meant for the lamp.
    private const float Flight = 1.2f, Dawn = 0.9f, Wave = 0.12f, Words = 1, Read = 4;

    // The seconds in which the page fades out. Meanwhile it catches surplus presses, which would otherwise reach the city.
    private const float Dusk = 1;

    /// <summary>Ends the names of the bosses' friendly heads.</summary>
    private const string Calm = "-calm";

    [Bound] public Label m_content = null!;
    [Bound] public Node m_company = null!, m_words = null!, m_buttons = null!, m_link = null!, m_hint = null!;

    /// <summary>The flames, in the order in which they go home.</summary>
    [Bound] public List<Node> m_flames = [];

    /// <summary>What the great lamp shows, and what lies over the stage before.</summary>
    [Bound] public List<Node> m_lit = [];
    [Bound] public Node m_dark = null!;

    /// <summary>Called when the page closes, to return control to the code that opened it.</summary>
    public Action? fun;

    private int _home;

    public GoTapTap() => m_UIBaseType = UIBaseType.PageView;

    public void SetInit(Action? fun) => this.fun = fun;

    /// <summary>A tap anywhere, like any key: the lamp can't be missed.</summary>
    [Op] public void Strike() => CallHome(FlamesOfATap);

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

    protected override void RegistEvent() => Keys.Pressed.Add(OnKeyPressed);

    protected override void RemoveEvent() => Keys.Pressed.Remove(OnKeyPressed);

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

        // Dark and silent until the lamp burns, and then its own music alone, for as long as the player stays.
        KesuSound.getInstance?.Play(this, KesuSound.Silence);
    }

    private void OnKeyPressed(string key) => CallHome(key == "Escape" ? m_flames.Count : FlamesOfATap);

    private void CallHome(int count)
    {
        if (_home == m_flames.Count) return;
        var called = m_flames.Skip(_home).Take(count).ToList();
        foreach (var flight in called.SelectMany(flame => flame.Below<MoveTween>())) flight.Forward();
        var isTiko = _home / FlamesOfATap % 2 == 0;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, isTiko ? "tiko_classic_perfect" : "zum_classic_perfect");
        _home += called.Count;
        if (_home == m_flames.Count) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(Light, Node, Flight);
    }

    private void Light()
    {
        m_hint.Shown = false;
        m_dark.FadeTo(0, Dawn).Real = true;
        foreach (var node in m_lit) node.Shown = true;
        foreach (var glow in m_flames.SelectMany(flame => flame.Below<FadeTween>())) glow.Forward();
        foreach (var (place, guest) in m_company.Below<Puppet>().OrderBy(guest => guest.Node.WorldPosition.X).Index())
            DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => guest.Play("cheer", blend: 0.2f), Node, Wave * place);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => m_words.Shown = true, Node, Words);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => m_buttons.Shown = true, Node, Read);
        GameMusicSpace.Static_GetAudioSource(MusicSpaceType.GoTapTap)?.Loop = true;
        GameMusicSpace.Static_PlayAudio((int)GameConfigSpace.Static_GetURLType, MusicSpaceType.GoTapTap);
    }
}
