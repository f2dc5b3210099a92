namespace Lantern.Game.Rhythm;

public enum AudioType { Music_BGM, Sound_Skill, Sound_UI, Sound_Walk, Max }

/// <summary>Music and sounds outside the drum battle.</summary>
public interface IAudioManager
{
    float musicVolume { get; set; }
    float soundVolume { get; set; }

    void PreloadAll();
    void PlayMusic(string music, bool loop = true);
    void StopMusic();
    /// <summary>Answers the id of the speaker, or -1 when nothing plays.</summary>
    int PlaySound(AudioType audioType, string sound, bool loop = false, float delay = 0);
    void PauseSound(AudioType audioType, bool pause);
    void StopSound(AudioType audioType);
    void StopSound(int instanceId);
    void SetSpeed(AudioType audioType, float speed);
}
