namespace Lantern.Engine;

/// <summary>Tweens started by code. Each replaces a running one of its kind on that node; <see cref="Change"/> never does.</summary>
public static partial class Tweens
{
    public static Tween MoveTo(this Node node, Vector3 to, float seconds, Ease ease = Ease.Out) =>
        Start(node, new MoveTween { From = node.Position, To = to }, seconds, ease);

    public static Tween ScaleTo(this Node node, Vector3 to, float seconds, Ease ease = Ease.Out) =>
        Start(node, new ScaleTween { From = node.Scale, To = to }, seconds, ease);

    /// <summary>Turns the shorter way; a goal of a whole turn or more is counted from the present angles instead.</summary>
    public static Tween TurnTo(this Node node, Vector3 to, float seconds, Ease ease = Ease.Out)
    {
        static float Near(float from, float goal) => MathF.Abs(goal) >= 360 ? from : from + 360 * MathF.Round((goal - from) / 360);
        var now = node.Angles;
        return Start(node, new TurnTween { From = new(Near(now.X, to.X), Near(now.Y, to.Y), Near(now.Z, to.Z)), To = to }, seconds, ease);
    }

    /// <summary>Hands a number on its way to a setter, each frame.</summary>
    public static Tween Change(this Node node, float from, float to, float seconds, Action<float> set) =>
        Start(node, new NumberTween(progress => set(float.Lerp(from, to, progress))), seconds, Ease.Linear, replaces: false);

    /// <summary>Trembles about the present place, less and less, and ends on it.</summary>
    public static Tween Shake(this Node node, Vector3 reach, float seconds) =>
        Start(node, new ShakeTween(node.Get<ShakeTween>()?.Home ?? node.Position, reach), seconds, Ease.Linear);

    /// <summary>Moves at even speed from the present place through the points.</summary>
    public static Tween Follow(this Node node, Vector3[] path, float seconds) =>
        Start(node, new PathTween([node.Position, .. path]), seconds, Ease.Linear);

    /// <summary>Stops all tweens of the node where they are, without telling their <c>Done</c>.</summary>
    public static void StopTweens(this Node node)
    {
        foreach (var part in node.ComponentArray)
            if (part is Tween tween) Stop(tween);
    }

    private static Tween Start(Node node, Tween tween, float seconds, Ease ease, bool replaces = true)
    {
        foreach (var part in node.ComponentArray)
            if (replaces && part is Tween { Enabled: true } running && running.GetType() == tween.GetType()) Stop(running);
        (tween.Length, tween.Ease, tween.Passing) = (seconds, ease, true);
        node.Hold(tween);
        tween.Make();
        tween.Refresh();
        return tween;
    }

    private static void Stop(Tween tween)
    {
        tween.Enabled = false;
        if (tween.Passing) tween.Destroy();
    }

    private sealed class NumberTween(Action<float> apply) : Tween
    {
        protected override void Apply(float progress) => apply(progress);
    }

    private sealed class ShakeTween(Vector3 home, Vector3 reach) : Tween
    {
        public Vector3 Home => home;

        // Waves of unlike lengths look like chance, and leave the game's random generator alone.
        protected override void Apply(float progress)
        {
            var time = progress * Length;
            Node.Position = home + reach * new Vector3(MathF.Sin(time * 83), MathF.Sin(time * 107), MathF.Sin(time * 61)) * (1 - progress);
        }
    }

    private sealed class PathTween(Vector3[] points) : Tween
    {
        private readonly float _length = points.Zip(points.Skip(1), Vector3.Distance).Sum();

        protected override void Apply(float progress)
        {
            var left = _length * progress;
            for (var i = 1; i < points.Length && progress < 1; i++)
            {
                var leg = Vector3.Distance(points[i - 1], points[i]);
                if (left < leg)
                {
                    Node.Position = Vector3.Lerp(points[i - 1], points[i], left / leg);
                    return;
                }
                left -= leg;
            }
            Node.Position = points[^1];
        }
    }
}
