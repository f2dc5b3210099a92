namespace Lantern.Game.Ui;

/// <summary>Silences a speaker while the player has music switched off.</summary>
public class SetBGMusic : Component
{
    private Speaker? AudioSource => Node.Get<Speaker>();

    protected override void OnFrame() => AudioSource?.Volume = LocalDateManager.GetBool(LocalKey.Music, true) ? 1 : 0;
}
