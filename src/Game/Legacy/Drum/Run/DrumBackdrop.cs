namespace Lantern.Game.Legacy.Drum;

/// <summary>The land behind a play: its pictures come from the pack of one of the eight lands, perhaps in some weather.</summary>
public class DrumBackdrop : Component
{
    // From the ninth on: a land that was there before, in another weather.
    private static readonly (int Land, string Weather)[] Lands =
    [
        .. Enumerable.Range(1, 8).Select(land => (land, "")),
        (1, "-snow"), (3, "-storm"), (1, "-rain"), (4, "-rain"), (6, "-snow"),
    ];

    [Bound] public List<Picture> layers = [];

    /// <summary>Which of the eight lands a backdrop shows, from 1.</summary>
    public static int LandOf(int backdrop) => Lands[backdrop].Land;

    public void Show(int backdrop)
    {
        var (land, weather) = Lands[backdrop];
        foreach (var layer in layers) (layer.Pack, layer.Name) = ($"Stage_{land}", layer.Name.Split('-')[0] + weather);
    }
}
