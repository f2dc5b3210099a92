using static Lantern.Game.Rhythm.MusicSpaceType;

namespace Lantern.Game.Rhythm;

// Spoken words have clips with a prefix of their own, so that the word "wind" never plays the sound of wind.
public partial class GameMusicSpace
{
    private const string VoicePrefix = "v-";
    private const float HushSeconds = 0.1f;

    [Lasts(One.Run, "a clock")] private float _hushedUntil = -1;

    /// <summary>Whether words are being spoken; the music stays low meanwhile.</summary>
    public bool SpeaksWords
    {
        get
        {
            foreach (var source in AllSource.Values)
                if (source.Playing && IsVoice(source.Clip)) return true;
            return Now.Real < _hushedUntil;
        }
    }

    /// <summary>For words that a screen plays by itself; to be called every frame.</summary>
    public void HushMusic() => _hushedUntil = Now.Real + HushSeconds;

    public void StopSpeaking()
    {
        foreach (var source in AllSource.Values.Where(source => IsVoice(source.Clip))) source.Stop();
    }

    /// <summary>Lets whoever speaks go on as loud as the settings say now.</summary>
    public void FollowVolume()
    {
        foreach (var (type, source) in AllSource)
            if (IsVoice(source.Clip)) SetVolume(type);
    }

    /// <summary>Whether there is a recording of a line, such as "Sit down" or "story-1001".</summary>
    public static bool HasVoice(string line) => line != "" && Content.HasSound(VoiceOf(line));

    /// <summary>The name of a line's clip: "Sit down" is spoken by "v-sit-down".</summary>
    public static string VoiceOf(string line)
    {
        var name = line.ToLowerInvariant().Replace(' ', '-');
        return name.StartsWith(VoicePrefix, StringComparison.Ordinal) ? name : VoicePrefix + name;
    }

    private static bool IsVoice(Clip? clip) => clip?.Name.StartsWith(VoicePrefix, StringComparison.Ordinal) == true;

    // On channels that speak, a line's recording goes before a sound of the same name; some play nothing else.
    private static string? FileOf(string? name, MusicSpaceType type) => type switch
    {
        _ when string.IsNullOrEmpty(name) => null,
        chatDazeRepeatClip or searchResultPlotClip or teacherAudioClip or itemAudioClip => HasVoice(name) ? VoiceOf(name) : null,
        BattleStroyAudio or guestSoundClip or dialogAudioClip or guideAudioClip or questionAudioClip or commonTipsAudioClip
            when HasVoice(name) => VoiceOf(name),
        _ => Content.HasSound(name) ? name : null,
    };
}
