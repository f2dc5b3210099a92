namespace Lantern.Game.Pending;

public partial class GameMusicSpace { public static void Static_PlayAudioByName(string name, MusicSpaceType type, bool isLoop = false) { } public static void Static_StopAudioByType(MusicSpaceType type) { } }
