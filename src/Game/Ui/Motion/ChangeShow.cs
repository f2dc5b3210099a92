namespace Lantern.Game.Ui;

/// <summary>A hit marker that pops up at one of several points, never twice running at the same one, and fades.</summary>
public class ChangeShow : Component
{
    private const float GrowSeconds = 0.1f;

    [Bound] public List<Node> showPoint = [];
    [Bound] public Node? changObject;
    [Bound] public Particles? showEmit;

    public float showTime = 1, reduceCount = 1;     // the alpha it starts with, and what it loses each second
    public float toScale = 1;
    public bool startShow = true;
    public int showCount;                           // the point last used

    private Widget? mesh;
    private Vector3 startScale;
    private float showTimeCount, hitTime;

    [Op]
    public void Show()
    {
        (Node.Scale, showTimeCount, hitTime) = (startScale, showTime, Now.Game);
        RandomShow();
    }

    public void SetShow(bool state)
    {
        if (!state) Node.Scale = Vector3.Zero;
    }

    public void RandomShow()
    {
        if (showPoint.Count == 0) return;
        showCount = (showCount + Chance.Int(startShow && showPoint.Count > 1 ? 1 : 0, showPoint.Count)) % showPoint.Count;
        var marker = changObject ?? Node;
        (marker.WorldPosition, marker.WorldTurn) = (showPoint[showCount].WorldPosition, showPoint[showCount].WorldTurn);
        showEmit?.Play();
    }

    protected override void OnMade()
    {
        (mesh, startScale) = (Node.Get<Widget>(), Node.Scale);
        SetShow(startShow);
    }

    protected override void OnFrame()
    {
        if (!startShow) return;
        showTimeCount = Math.Max(0, showTimeCount - Now.GameStep * reduceCount);
        mesh?.Alpha = Math.Min(1, showTimeCount);
        Node.Scale = startScale * float.Lerp(1, toScale, Math.Clamp((Now.Game - hitTime) / GrowSeconds, 0, 1));
    }
}
