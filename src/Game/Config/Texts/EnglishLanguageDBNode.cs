namespace Lantern.Game.Config;

/// <summary>The English side of a text.</summary>
public class EnglishLanguageDBNode : LanguageDBNode
{
    /// <summary>The player level from which it is shown.</summary>
    public int stage { get; set; }
}
