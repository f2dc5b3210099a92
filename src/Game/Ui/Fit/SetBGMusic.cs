namespace Lantern.Game.Ui;

/// <summary>Silences a speaker while the player has music switched off.</summary>
public class SetBGMusic : Component
{
    protected override void OnFrame() => Node.Get<Speaker>()?.Volume = LocalDateManager.GetBool(LocalKey.Music, true) ? 1 : 0;
}
