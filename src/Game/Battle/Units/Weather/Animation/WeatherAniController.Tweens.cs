namespace Lantern.Game.Battle.Units;

// Two moves, a turn and a fade, each copied from the pattern on the action's node.
public partial class WeatherAniController
{
    private const float ReturnSeconds = 0.3f;

    private readonly List<TweenMove> _returns = [];
    private TweenMove? RuningTweenMove, RuningTweenMove2;
    private TweenRotationWeather? RuningTweenRotation;
    private TweenAlphaWeather? RuningTweenAlpha;

    private void StartTweens(Node action)
    {
        var (first, second) = (action.Get<TweenMove>(), action.Get<TweenMove2>());
        Move(ref RuningTweenMove, first);
        Move(ref RuningTweenMove2, second == first ? null : second);

        RuningTweenRotation?.Enabled = false;
        if (action.Get<TweenRotationWeather>() is { } turn)
        {
            var running = RuningTweenRotation ??= Node.Add<TweenRotationWeather>();
            (running.from, running.to, running.DelayFactor) = (turn.from, turn.to, 0);
            RunLike(running, turn);
        }

        RuningTweenAlpha?.Enabled = false;
        if (action.Get<TweenAlphaWeather>() is { } fade)
        {
            var running = RuningTweenAlpha ??= Node.Add<TweenAlphaWeather>();
            (running.from, running.to) = (fade.from, fade.to);
            RunLike(running, fade);
        }
    }

    private void Move(ref TweenMove? running, TweenMove? pattern)
    {
        if (running is { GoBack: true }) Undo(running);
        if (pattern == null) return;
        running ??= Node.Add<TweenMove>();
        (running.from, running.to, running.DelayFactor, running.GoBack) = (pattern.from, pattern.to, 0, pattern.GoBack);
        RunLike(running, pattern);
    }

    private void Undo(TweenMove move)
    {
        if (_returns.Find(tween => !tween.Enabled) is not { } back) _returns.Add(back = Node.Add<TweenMove>());
        (back.to, back.DelayFactor, back.Length) = ((move.from - move.to) * move.DelayFactor, 0, ReturnSeconds);
        back.Restart();
        move.GoBack = move.Enabled = false;
    }

    private static void RunLike(Tween running, Tween pattern)
    {
        (running.Length, running.Wait, running.Repeat, running.Real) = (pattern.Length, pattern.Wait, pattern.Repeat, pattern.Real);
        (running.Ease, running.Curve, running.Group) = (pattern.Ease, pattern.Curve, pattern.Group);
        running.Restart();
    }
}
