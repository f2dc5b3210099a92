namespace Lantern.Game.Battle.Units;

// Two moves, a turn and a fade, each copied from the pattern on the action's node.
public partial class WeatherAniController
{
    private const float ReturnSeconds = 0.3f;

    private readonly List<TweenMove> _returns = [];
    private TweenMove? RuningTweenMove, RuningTweenMove2;
    private TweenRotationWeather? RuningTweenRotation;
    private TweenAlphaWeather? RuningTweenAlpha;

    public void AddTweenMove(WeatherAnimation ani) => Move(ref RuningTweenMove, ani.Node.Get<TweenMove>());

    /// <summary>Where only a second move exists, the first channel has already taken it.</summary>
    public void AddTweenMove2(WeatherAnimation ani) =>
        Move(ref RuningTweenMove2, ani.Node.Get<TweenMove>() is TweenMove2 ? null : ani.Node.Get<TweenMove2>());

    public void AddRotation(WeatherAnimation ani)
    {
        RuningTweenRotation?.Enabled = false;
        if (ani.Node.Get<TweenRotationWeather>() is not { } turn) return;
        var running = RuningTweenRotation ??= Node.Add<TweenRotationWeather>();
        (running.from, running.to, running.DelayFactor) = (turn.from, turn.to, 0);
        RunLike(running, turn);
    }

    public void AddAlpha(WeatherAnimation ani)
    {
        RuningTweenAlpha?.Enabled = false;
        if (ani.Node.Get<TweenAlphaWeather>() is not { } fade) return;
        var running = RuningTweenAlpha ??= Node.Add<TweenAlphaWeather>();
        (running.from, running.to) = (fade.from, fade.to);
        RunLike(running, fade);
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
