namespace Lantern.Game.Rhythm;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class RhythmEvents
{
    public const string DAZHAO_BACKGROUD_SOUND = "DAZHAO_BACKGROUD_SOUND";
}
