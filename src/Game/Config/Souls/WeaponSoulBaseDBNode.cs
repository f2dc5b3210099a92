namespace Lantern.Game.Config;

/// <summary>A soul weapon; the key is also its item id and its unit id.</summary>
public class WeaponSoulBaseDBNode
{
    public int id { get; set; }
    public int Name { get; set; }
    public int Icon { get; set; }
    public string Image01 { get; set; } = "";
    public string Image02 { get; set; } = "";
    public string Image03 { get; set; } = "";
    public string Effect01 { get; set; } = "";
    public string Effect02 { get; set; } = "";
    public string Effect03 { get; set; } = "";
    public string Effect04 { get; set; } = "";
    public int Type { get; set; }
    public int BasicEff { get; set; }
    public int BasicEffTxt { get; set; }
    public int StoryTxt { get; set; }
    public string Partner { get; set; } = "";
    public string Suffixes { get; set; } = "";
    public string WisdomRunes { get; set; } = "";
    public string StarStone { get; set; } = "";

    /// <summary>What making the soul weapon takes.</summary>
    public string CastConsume { get; set; } = "";

    public string AllStamp { get; set; } = "";

    /// <summary>Recommended builds: "title text,content text|…".</summary>
    public string RecommendBd { get; set; } = "";
}
