namespace Lantern.Game.Config;

/// <summary>A preset line-up that a level gives to the player. A list that the row does not have is null.</summary>
public class SpecificLineupsDBNode
{
    public int id { get; set; }
    public string? LinkHero { get; set; }
    public int HeroLv { get; set; }
    public int HeroStar { get; set; }

    /// <summary>"source|skill,…": a partner id, −1 for the race's skill or −2 for the soul weapon.</summary>
    public string? ActionSkills { get; set; }

    public string? PassiveSkills { get; set; }
    public int WeaSoId { get; set; }
    public int power { get; set; }
    public int AttributeID { get; set; }

    public List<string>? actionSkillsList => ActionSkills?.Split(',').ToList();
    public List<string>? passiveSkillsList => PassiveSkills?.Split(',').ToList();
    public List<string>? linkHeroList => LinkHero?.Split(',').ToList();
}
