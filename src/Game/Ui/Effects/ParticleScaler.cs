namespace Lantern.Game.Ui;

/// <summary>Sizes the particles on its node; each new scale replaces the last.</summary>
public class ParticleScaler : Component
{
    private Particles? m_ParticleSystem => Node.Get<Particles>();

    public float particleScale
    {
        get;
        set
        {
            if (value > 0) m_ParticleSystem?.Size *= value / field;
            if (value > 0) field = value;
        }
    } = 1;
}
