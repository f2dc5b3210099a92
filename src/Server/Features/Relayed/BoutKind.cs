namespace Lantern.Server;

/// <summary>What a fight has on its stage, and so how far apart the armies stand; and how long it lasts.</summary>
internal sealed record BoutKind(bool HasTowers, bool HasWeather, int Seconds = 120)
{
    public static readonly BoutKind Plain = new(HasTowers: false, HasWeather: false);

    public float FrontDistance => HasTowers ? 130 : 95;
    public float LastDistance => 420;
    public float LeaderDistance => HasTowers ? 510 : 540;
}
