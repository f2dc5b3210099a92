namespace Lantern.Game.Story;

/// <summary>A black curtain on which a film plays before the game begins, where the constant "HeiMuVideo" is 1.</summary>
public class HeiMu : UIBasePanel
{
    public const string WriteFlicker = "0_1HeiMuWriteFlicker@01";

    public string name = "";
    public int Title, TitleIndex;

    /// <summary>Real seconds: until the film begins, and from then on until a tap leads on.</summary>
    public float m_delayPlayVideo, m_Time;

    [Bound] public Node m_box = null!;

    private float preTimeScale = 1;
    private Action? _passed;

    /// <summary>Shows the curtain, if there is to be one, and then goes on.</summary>
    public static void Open(Action passed)
    {
        if (ConfigManager.Instance.GetConfigureNodeByName("HeiMuVideo")?.AsInt == 1) Show(passed);
        else passed();
    }

    public static void Show(Action? passed = null)
    {
        var curtain = ResourcesManager.Load(WriteFlicker)!;
        curtain.Put(UIManager.Instance.UIRoot);
        curtain.Get<HeiMu>()!._passed = passed;
    }

    [Op]
    public void OnClick()
    {
        if (!Node.Alive()) return;
        Now.Scale = preTimeScale;
        Node.Destroy();
        if (PlayVideo.IsPlayingVideo) PlayVideo.Instance!.StopVideo();
        _passed?.Invoke();
    }

    protected override void OnInit()
    {
        m_box.Shown = false;
        (preTimeScale, Now.Scale) = (Now.Scale, 1);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(
            () => PlayVideo.StartPlayVideoByName(new VideoInfo(name, Title, TitleIndex, m_Time), OnClick), Node, m_delayPlayVideo);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(() => m_box.Shown = true, Node, m_delayPlayVideo + m_Time);
    }
}
