using System.Globalization;

namespace Lantern.Game.Sdk;

/// <summary>Listens to a reading, in the place of the button that began it, and shows how loud it is.</summary>
public class SpokenEvaluator : Evaluator
{
    public const string Path = "SpokenEvaluator@01";
    private const float Silence = 0.12f, FallPerSecond = 3, LowestPlace = -200;

    [Bound] public Node card = null!;
    [Bound] public List<Node> bars = [];

    private Reading _reading = null!;
    private float _level;

    public SpokenEvaluator() => m_UIOperateType = UIOperateType.NoBoxCollider;

    public void Follow(Reading reading)
    {
        _reading = reading;
        GameMusicSpace._Instance?.StopSpeaking();
        TuneWeather();
        card.Position = PlaceOfButton();
        bars[0].Parent!.Get<Grid>()!.LayOut();
    }

    [Op] public void OnType() => Choose(typed: true);

    protected override void OnFrame()
    {
        _reading.Follow();
        _level = Math.Max(_reading.Level, _level - FallPerSecond * Now.RealStep);
        foreach (var (place, bar) in bars.Index())
        {
            // The middle swings most.
            var share = 1 - MathF.Abs(2f * place / (bars.Count - 1) - 1) * 0.7f;
            bar.Scale = new Vector3(1, Silence + (1 - Silence) * _level * share, 1);
        }
        if (!_reading.IsOver || IsClosing) return;
        if (_reading.IsLoud)
            DisplayLanguage.Tip("这里太吵了，我听不清。靠近一点再念一次，或者在我听的时候点“打字”。",
                "It is too noisy here. Come closer and try again, or click Type while I listen.");
        else if (_reading.Score == null)
            DisplayLanguage.Tip("我什么也没听见。再来一次：靠近一点念，或者在我听的时候点“打字”。",
                "I didn't hear anything. Try again: come closer, or click Type while I listen.");
        Answer(_reading.Score);
    }

    protected override void OnGone()
    {
        _reading.Dispose();
        TuneWeather();
        base.OnGone();
    }

    // The weather's sounds are silent while the microphone is open.
    private static void TuneWeather()
    {
        GameMusicSpace.Static_SetVolume(MusicSpaceType.weatherSoundClip);
        GameMusicSpace.Static_SetVolume(MusicSpaceType.weatherEffectSoundClip);
    }

    // The button's place is a point on the screen. Two values between 0 and 1 mean that there is no button.
    private Vector3 PlaceOfButton()
    {
        var (x, y) = (float.Parse($"{Asked[4]}", CultureInfo.InvariantCulture), float.Parse($"{Asked[5]}", CultureInfo.InvariantCulture));
        return !(x is > 0 and < 1 && y is > 0 and < 1) && AppConfig.Instance.camera3D is { } camera
            ? Node.FromWorld(camera.ToWorld(new Vector3(x, y, 0))) with { Z = 0 }
            : new Vector3(0, LowestPlace, 0);
    }
}
