namespace Lantern.Game.Ui;

/// <summary>Lets a speaker, such as a film's, play as loud as the player has set the music.</summary>
public class SetBGMusic : Component
{
    private Speaker? AudioSource => Node.Get<Speaker>();

    protected override void OnFrame() => AudioSource?.Volume =
        LocalDateManager.GetBool(LocalKey.Music, true) ? LocalDateManager.GetFloat(LocalKey.MusicVolume, 1) : 0;
}
