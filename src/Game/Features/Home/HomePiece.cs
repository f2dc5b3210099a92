namespace Lantern.Game.Features.Home;

/// <summary>A piece of the home that hears events while it shows.</summary>
public abstract class HomePiece : Component
{
    private readonly Ears _ears = new();

    protected static CompanionVo Companion => CompanionVo.Instance;

    protected static void Sound(string name) => GameMusicSpace.Static_PlayAudioByName(name, MusicSpaceType.clickStuffSoundClip);

    /// <summary>To be called from <c>OnShown</c>; the handler is removed when the piece is hidden.</summary>
    protected void Hear(string name, MethodDelgate handler) => _ears.Hear(name, handler);

    /// <summary>Redraws now, and whenever the event is raised.</summary>
    protected void Follow(string name, Action redraw)
    {
        Hear(name, _ => redraw());
        redraw();
    }

    protected override void OnHidden() => _ears.Close();
}
