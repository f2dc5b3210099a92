namespace Lantern.Game.Features.Study;

/// <summary>Plays a screen's own music, and afterwards again what played before.</summary>
public sealed class BorrowedMusic
{
    private Clip? _BegMusic;

    public void Play(string name)
    {
        if (KesuSound.getInstance is not { } sound || sound.mBgSource.Clip?.Name == name) return;
        _BegMusic ??= sound.mBgSource.Clip;
        sound.playBGM(Content.Clip(name));
    }

    public void GiveBack()
    {
        KesuSound.getInstance?.playBGM(_BegMusic);
        _BegMusic = null;
    }
}
