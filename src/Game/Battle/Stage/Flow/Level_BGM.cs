namespace Lantern.Game.Battle.Stage;

/// <summary>The music of a level, on its template: the tune and the beat track that runs beside it.</summary>
public class Level_BGM : Component
{
    public Clip? mLvBGM, mLvBeatMusicBGM;
}
