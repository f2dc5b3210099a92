namespace Lantern.Game.Features.MainCity;

/// <summary>
/// The evening on which the great lamp is lit: the bosses come from the theatre to the square, a soldier lets off rockets, and the player
/// arrives among them.
/// </summary>
public class TownFeast : Component
{
    private const string Guests = "TownFeast@01", Jingle = "ultimate_1001";
    private const float LookEvery = 0.5f, BetweenRockets = 1.4f;
    private const int RocketsBetweenWords = 3;

    // Rockets burst so far from this height above the middle of the picture, and at a random size.
    private static readonly Vector2 Sky = new(430, 90);
    private const float SkyHeight = 150, Smallest = 0.6f;

    /// <summary>Where the player arrives, in the map's measures.</summary>
    public Vector2 square;

    [Bound] public List<Node> rockets = [];

    public bool IsOn { get; private set; }

    [Lasts(One.Login)] private static bool _hasArrived;

    protected override void OnFirst() => Later(Look, 0, LookEvery);

    private void Look()
    {
        if (IsOn || !LastPages.IsFeast) return;
        IsOn = true;
        Run(Celebrate(Content.Make(Guests, Node)!.Below<CityThing>()));
        if (_hasArrived || RoleManager.Instance.entity is not PlayerEntity player) return;
        _hasArrived = true;
        player.setPoint3D(new Vector3(square, player.getPoint3D().Z));
        player.notifyMoveTo([]);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, Jingle);
    }

    private IEnumerator<Rest> Celebrate(List<CityThing> guests)
    {
        for (var turn = 0; ; turn++)
        {
            var rocket = rockets[turn % rockets.Count];
            rocket.Shown = false;                       // it plays whenever it is shown
            rocket.Position = new Vector3(Chance.Float(-Sky.X, Sky.X), SkyHeight + Chance.Float(-Sky.Y, Sky.Y), rocket.Position.Z);
            rocket.Scale = new Vector3(Chance.Float(Smallest, 1));
            rocket.Shown = true;
            if (turn % RocketsBetweenWords == 1) guests[turn / RocketsBetweenWords % guests.Count].Speak();
            yield return Rest.Seconds(BetweenRockets);
        }
    }
}
