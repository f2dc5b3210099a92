namespace Lantern.Game.Ui;

/// <summary>Slows or hurries all particles below its node.</summary>
public class ParticleSystemSpeed : Component
{
    public float speed = 0.3f;

    public void SetSpeed(float speed)
    {
        this.speed = speed;
        foreach (var particles in Node.Below<Particles>()) particles.Speed = speed;
    }

    protected override void OnFirst() => SetSpeed(speed);
}
