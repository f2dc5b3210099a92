/*
 * Starts a particle system, found on its own node if none was set, and stops it after the given
 * seconds.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>Lets particles play for so many seconds.</summary>
public class ShowParticlesTime : Component
{
    [Bound] public Particles? showSystem;

    public void SetSystem(Particles system) => showSystem = system;

    public void StartShow(float seconds)
    {
        showSystem ??= Node.Get<Particles>();
        showSystem?.Play();
        // Drops a stop still pending from an earlier call, which would cut this run short.
        Cancel(End);
        Later(End, seconds);
    }

    private void End() => showSystem?.Stop();
}
