namespace Lantern.Game.Battle.Units;

/// <summary>A row of lotus lamps, one lit for each power point of the object above it.</summary>
public class PowerPointLamps : Component
{
    private const string Dark = "power-point", Lit = "power-point-lit";
    private const float Swell = 1.8f, SwellSeconds = 0.35f;

    private WeatherPowerPointController? _counter;
    private List<Picture> _lamps = [];

    protected override void OnFirst() => (_counter, _lamps) = (Node.Above<WeatherPowerPointController>(), Node.Below<Picture>());

    protected override void OnFrame()
    {
        for (var place = 0; place < _lamps.Count; place++)
        {
            var (lamp, art) = (_lamps[place], place < _counter?.Count ? Lit : Dark);
            if (lamp.Name == art) continue;
            lamp.Name = art;
            if (art == Dark) continue;
            lamp.Node.Scale = new Vector3(Swell);
            lamp.Node.ScaleTo(Vector3.One, SwellSeconds, Ease.OutBack);
        }
    }
}
