namespace Lantern.Game.Story;

/// <summary>Plays the voices of a battle's story one after another, each with its line at the edge of the screen.</summary>
public class RoleDialogueMusicCreator : Component
{
    private const int None = -1;
    private const float SilentLineSeconds = 2.5f, VolumeUnderVoice = 0.2f;
    private const MusicSpaceType Channel = MusicSpaceType.BattleStroyAudio;

    public static RoleDialogueMusicCreator? Instance;

    /// <summary>The priority of what plays now.</summary>
    public int Level = None;

    /// <summary>The voices that play one after another, and their lines.</summary>
    public List<int> SoundList = [], DialoguList = [];

    private Routine? _playing;

    /// <summary>What the voices are played on.</summary>
    private static Speaker? audioSound => GameMusicSpace.Static_GetAudioSource(Channel);

    /// <summary>Plays these voices and lines, unless something of the same or a higher priority is playing.</summary>
    public static void Static_Restart(List<int> soundList, List<int> dialoguList, int level)
    {
        if (Instance is not { } player || !player.Alive() || player.Level >= level || soundList.Count + dialoguList.Count == 0) return;
        if (soundList.Exists(sound => sound != None)) player.Level = level;
        player._playing?.Stop();
        (player.SoundList, player.DialoguList) = (soundList, dialoguList);
        player._playing = player.Run(player.Play());
    }

    protected override void OnMade() => Instance = this;

    private IEnumerator<Rest> Play()
    {
        for (var place = 0; place < Math.Max(SoundList.Count, DialoguList.Count); place++)
        {
            var sound = place < SoundList.Count && SoundList[place] != None
                ? ConfigManager.Instance.GetSoundDBNode(SoundList[place]) : null;
            if (sound != null) GameMusicSpace.Static_PlayAudioByName(sound.fileName, Channel);
            if (place < DialoguList.Count)
            {
                if (audioSound is { Playing: true }) KesuSound.getInstance?.setBGMVolume(VolumeUnderVoice);
                DispatchMethod.dispatchEvent(ScenarioBubbleCreater.AddBubble, DialoguList[place]);
            }
            var end = Now.Game + (sound == null ? FightTime.ToRead(SilentLineSeconds) : 0);
            yield return Rest.Until(() => Now.Game >= end && audioSound is not { Playing: true });
        }
        Level = None;
        KesuSound.getInstance?.RestoreVolume();
        DispatchMethod.dispatchEvent(MainScenarioBubble.BubbleEnd);
    }
}
