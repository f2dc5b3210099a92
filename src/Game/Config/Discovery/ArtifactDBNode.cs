namespace Lantern.Game.Config;

/// <summary>A stage of an artifact; quality 0 starts a chain.</summary>
public class ArtifactDBNode
{
    public int id { get; set; }

    /// <summary>The artifact's item id.</summary>
    public int EquipmentId { get; set; }

    public int place { get; set; }
    public string name { get; set; } = "";
    public int quality { get; set; }

    /// <summary>The diamonds that unlock or raise this stage.</summary>
    public int needDo { get; set; }

    /// <summary>The next stage; 0 after the last.</summary>
    public int promoteID { get; set; }

    public string description { get; set; } = "";
    public int list { get; set; }
    public string buffId { get; set; } = "";
    public float fightChance { get; set; }
    public float speedChance { get; set; }
    public float treasureChance { get; set; }
    public float addition { get; set; }
    public int number { get; set; }
}
