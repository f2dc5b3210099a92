namespace Lantern.Game.Rhythm;

/// <summary>Shows a newly taught command large in the middle of the screen, and then flies it to its place on the HUD.</summary>
public class BattleInputOrderView : Component
{
    [Bound] public MoveTween m_tweenPosition = null!;
    [Bound] public ScaleTween m_tweenScale = null!;
    [Bound] public List<Picture> m_dotList = [];
    [Bound] public Picture sign = null!;
    [Bound] public Label m_orderNameTf = null!, m_key = null!;

    /// <summary>The command's taps on two drums, or the one key that its pad has.</summary>
    [Bound] public Node m_drums = null!, m_press = null!;

    private Action? _landed;

    /// <summary>A command is being shown, and has not reached its place yet.</summary>
    public static bool IsFlying => UIManager.Instance.GetView(UIBaseType.ScreenModule)?.Node.Below<BattleInputOrderView>().Count > 0;

    public static void CreateKeyGuide(int storyId, string glyph, Node target, Action? callback)
    {
        var screen = target.Above<UIBaseView>()!.Node;
        var guide = Content.Make("BattleInputOrderView@01", screen)!.Get<BattleInputOrderView>()!;
        (guide._landed, guide.m_tweenPosition.To) = (callback, screen.FromWorld(target.WorldPosition));
        guide.SetOrderUI(storyId, glyph);
        if (target.Get<DrumPad>() is { } pad) guide.ShowKey(pad.key);
        guide.Play();
    }

    /// <summary>Shows the command that the level of a story's step teaches.</summary>
    public void SetOrderUI(int storyId, string glyph)
    {
        var guide = GuideVo.Instance(0);
        foreach (var (dot, drum) in m_dotList.Zip(guide.GetKeyOrder(storyId))) dot.Name = drum == "btn1" ? "blueDot" : "redDot";
        (sign.Name, m_orderNameTf.Text) = (glyph, guide.GetKeyOrderName(storyId));
    }

    public void Play()
    {
        m_tweenPosition.Restart();
        m_tweenScale.Restart();
    }

    public void TweenPositionFinished()
    {
        _landed?.Invoke();
        Node.Destroy();
    }

    protected override void OnMade() => m_tweenPosition.Done.Add(_ => TweenPositionFinished());

    private void ShowKey(string key) => (m_drums.Shown, m_press.Shown, m_key.Text) = (false, true, key);
}
