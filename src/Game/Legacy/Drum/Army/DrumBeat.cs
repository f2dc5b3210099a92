namespace Lantern.Game.Legacy.Drum;

/// <summary>The beat of the music of the old plays, two to a second; without music it goes by the game's time.</summary>
public class DrumBeat
{
    private const float First = 0.16f, Length = 0.5f;

    private int _beat;
    private bool _hasMusic;

    /// <summary>Whether another beat has come since the last time.</summary>
    public bool HasCome()
    {
        if (Now.Scale == 0) return false;           // a beat that falls due as a pause begins comes after it
        var music = ZSound.zSound?.MusicPosition;
        var beat = (int)MathF.Floor(((music + KesuSound.delayTime ?? Now.Game) - First) / Length);

        // Neither the change from one clock to the other is a beat, nor the start of the music, which comes before its first.
        var comes = beat >= 0 && beat != _beat && music.HasValue == _hasMusic;
        (_beat, _hasMusic) = (beat, music.HasValue);
        return comes;
    }
}
