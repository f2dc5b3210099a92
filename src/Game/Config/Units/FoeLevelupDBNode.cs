namespace Lantern.Game.Config;

/// <summary>A foe's skills at one level; the key is foe id × 1000 + level.</summary>
public class FoeLevelupDBNode
{
    public int id { get; set; }

    /// <summary>"skill|weight,skill|weight"; a missing weight is 0.</summary>
    public string skillIds { get; set; } = "";

    public string skillShows { get; set; } = "";
}

/// <summary>The same for one of our units. It shares the file because the class names differ only in the case of a letter.</summary>
public class FoeLevelUpDBNode
{
    public int id { get; set; }
    public string skillIds { get; set; } = "";
    public string skillShows { get; set; } = "";
}
