namespace Lantern.Game.Config;

/// <summary>A text of one or more parts.</summary>
public class LanguageDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";

    /// <summary>The clip in which it is spoken.</summary>
    public string aduio { get; set; } = "";

    public string[] _temp = [];

    public string temp { set => _temp = value.Split('|'); }

    /// <summary>One part; empty when the text has no such part.</summary>
    public string Part(int index) => _temp.ElementAtOrDefault(index) ?? "";
}
