namespace Lantern.Game.Features.Home;

/// <summary>The music and the sounds of plots, by the names of their clips.</summary>
public enum PlotMusicPath
{
    None, BGM_Plot_1001_00, Stage2, Stage3, LevelBGM, BGM_lamu2_1_1, BGM_lamu2_1_2, BGM_lamu2_1_3, p1002_fracture, BGM_lamu2_2_1,
    BGM_lamu2_2_2, p1002_to_hit, BGM_lamu2_3_1, BGM_lamu2_3_2, BGM_lamu2_3_3, BGM_lamu2_3_4, BGM_lamu2_3_5, BGM_lamu2_3_6, BGM_lamu2_3_7,
    p1002_thunder1, p1002_thunder2, p1002_rain1, p1002_rain2, p1002_spaceship_on, p1002_split, p1002_start_up1, p1002_start_up2,
    BGM_lamu3_2_1, effect3_3_1, effect3_3_2, p1002_en, jiangluo3_1_1, BGM_rain,
}

/// <summary>Music that begins at a page of a card or a dialogue.</summary>
public class PlotMusicItem
{
    public PlotMusicPath path;
    public int begIndex;
}

/// <summary>A sound that follows the one before it after so many seconds.</summary>
public class PlotWaitSoundItem
{
    public PlotMusicPath path;
    public float waitTime;
}

// A plot's music and its timed sequence of sounds.
public partial class PlotControl
{
    private readonly Dictionary<int, PlotMusicPath> _MusicData = [];
    private Routine? _sequence;

    // The latest sound of the sequence. The last one may be repeated until the plot ends.
    private PlotMusicPath LoopMusic;

    public void ChangeMusic(PlotMusicPath path)
    {
        if (path <= PlotMusicPath.LevelBGM || !Content.HasSound($"{path}")) return;
        if (!IsMusic(path))
        {
            GameMusicSpace.Static_PlayAudioByName($"{path}", MusicSpaceType.plotSoundClip);
        }
        else if (KesuSound.getInstance is { } music)
        {
            music.Play(this, $"{path}", loop: path != PlotMusicPath.BGM_lamu2_3_7);
        }
    }

    /// <summary>The music of the next card or dialogue, by page.</summary>
    public void ChangeMusic(IEnumerable<PlotMusicItem> paths)
    {
        _MusicData.Clear();
        foreach (var item in paths) _MusicData[item.begIndex] = item.path;
    }

    public void SetWaitMusic(List<(PlotMusicPath Path, float Seconds)> list, bool endLoop)
    {
        _sequence?.Stop();
        _sequence = Run(Sequence([.. list], endLoop));
    }

    private static bool IsMusic(PlotMusicPath path) => $"{path}".StartsWith("BGM_");

    private static Rest SoundEnd() => Rest.Seconds(GameMusicSpace.Static_GetPlayingAudioTime(MusicSpaceType.plotSoundClip));

    private IEnumerator<Rest> Sequence(List<(PlotMusicPath Path, float Seconds)> entries, bool endLoop)
    {
        LoopMusic = PlotMusicPath.None;
        foreach (var (path, seconds) in entries)
        {
            yield return Rest.Seconds(seconds);
            if (path == PlotMusicPath.None)
            {
                KesuSound.getInstance?.Play(this, KesuSound.Silence);
                continue;
            }
            if (path <= PlotMusicPath.LevelBGM) yield break;
            ChangeMusic(LoopMusic = path);
            if (!IsMusic(path)) yield return SoundEnd();
        }
        while (endLoop && LoopMusic != PlotMusicPath.None && !IsMusic(LoopMusic))
        {
            ChangeMusic(LoopMusic);
            yield return SoundEnd();
        }
    }

    private void EndMusic()
    {
        _sequence?.Stop();
        KesuSound.getInstance?.GiveBack(this);
    }
}
