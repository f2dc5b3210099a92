namespace Lantern.Game.BattleUi;

/// <summary>The sign that pops up in a battle for one feat, and vanishes by itself.</summary>
public class VictoryTips : UIBasePanel
{
    public const string Template = "VictoryTips@01";

    private const float LeaveSeconds = 1, FadeSeconds = 0.25f;

    /// <summary>Star, plaque, glow and text.</summary>
    [Bound] public Node gameobj1 = null!, gameobj2 = null!, gameobj3 = null!, gameobj4 = null!;
    [Bound] public Label m_LableTips = null!;

    /// <summary>Real seconds.</summary>
    public float deleteTime = 4;
    public VictoryDBNode? m_info;

    public bool IsLeaving { get; private set; }

    public void SetInit(int index)
    {
        m_info = ConfigManager.Instance.getGetViceoryDBNode(index);
        if (m_info != null) m_LableTips.Text = m_info.Line;
        PlayTween();
        Run(Live());
    }

    public void PlayTween()
    {
        Bounce(gameobj1, 2, 0.2f, 0.2f);
        Bounce(gameobj2, 1.1f, 0.5f, 0.5f);
        Bounce(gameobj3, 1.1f, 0.7f, 0.2f);
        Bounce(gameobj4, 1.2f, 0.5f, 0.5f);
    }

    private static void Bounce(Node part, float peak, float there, float back) =>
        part.ScaleTo(new Vector3(peak), there, Ease.Bounce).Done.Add(_ => part.ScaleTo(Vector3.One, back, Ease.Bounce));

    private IEnumerator<Rest> Live()
    {
        var end = Now.Real + deleteTime - LeaveSeconds;
        yield return Rest.Until(() => Now.Real >= end || Prompter.IsAsking);
        IsLeaving = true;
        Node.FadeTo(0, FadeSeconds).Real = true;
        yield return Rest.Real(LeaveSeconds);
        Node.Destroy();
    }
}
