namespace Lantern.Game.Legacy.Drum;

/// <summary>Plays the puppets below its node from the beginning every few seconds, also while the play is paused.</summary>
public class FGUIMotion : Component
{
    public float intervate = 4;

    private float _next;

    public void play()
    {
        _next = Now.Real + intervate;
        foreach (var puppet in Node.Below<Puppet>()) puppet.Play(puppet.Motions.First());
    }

    protected override void OnShown() => play();

    protected override void OnFrame()
    {
        if (Now.Real >= _next) play();
    }
}
