namespace Lantern.Game.Rhythm;

/// <summary>The ids of drums and pads. In the one-button layout Tiko is the march pad and Zum the dodge pad.</summary>
public static class DrumKeys
{
    public const string StageObject = "1001", Skill = "1002", Tiko = "1003", Zum = "1004";
    public const string Attack = "1005", Defend = "1006", Break = "1007", Jump = "1008", Ultimate = "1009";

    /// <summary>The drum that sounds: Tiko for the pads of the commands whose pattern begins on it, else Zum.</summary>
    public static bool SoundsTiko(string key) => key is Tiko or Defend or Break or Jump;

    /// <summary>A tap as it is written in a sequence.</summary>
    public static string Tap(string key) => "|" + key;

    /// <summary>The sequence for a pattern of drums: "TTTZ".</summary>
    public static string Drums(string pattern) => string.Concat(pattern.Select(drum => Tap(drum == 'T' ? Tiko : Zum)));

    public static string Repeated(string key, int times) => string.Concat(Enumerable.Repeat(Tap(key), times));

    /// <summary>The keys of a sequence, in order.</summary>
    public static string[] Of(string sequence) => sequence.Split('|', StringSplitOptions.RemoveEmptyEntries);
}
