namespace Lantern.Game.Ui;

/// <summary>Keeps the particles below its node moving while the game is paused.</summary>
public class FIgonoreTimeScale : Component
{
    protected override void OnFirst() => Node.Below<Particles>(hidden: true).ForEach(particles => particles.Real = true);
}
