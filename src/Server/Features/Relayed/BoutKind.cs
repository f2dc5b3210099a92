namespace Lantern.Server;

/// <summary>What a fight has on its stage, and so how far apart the armies stand.</summary>
internal sealed record BoutKind(bool HasTowers, bool HasWeather)
{
    public static readonly BoutKind Plain = new(HasTowers: false, HasWeather: false);

    public float FrontDistance => HasTowers ? 260 : 95;
    public float LastDistance => HasTowers ? 500 : 420;
    public float LeaderDistance => HasTowers ? 600 : 540;
}
