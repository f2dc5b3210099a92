namespace Lantern.Game.Pending;

public partial class GameMusicSpace { public static bool Static_IsPlayNewSound { get; set; } public static void Static_PlayAudioByName(string name, MusicSpaceType type, bool isLoop = false) { } public static void Static_StopAudioByType(MusicSpaceType type) { } }
