namespace Lantern.Game.Config;

/// <summary>A unit that a player can own or field: a hero, a soldier or a partner.</summary>
public class MonsterDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public int nameID { get; set; }
    public string description { get; set; } = "";

    /// <summary>1 is a hero, anything else a soldier.</summary>
    public int faction { get; set; }

    public int vocationType { get; set; }
    public int race { get; set; }
    public int attrConfigID { get; set; }
    public int modelID { get; set; }
    public int iconID { get; set; }
    public int cardID { get; set; }
    public int portraitID { get; set; }
    public int effectID { get; set; }
    public int initQuality { get; set; }
    public int maxQuality { get; set; }
    public int quality { get; set; }
    public int star { get; set; }
    public int storyID { get; set; }
    public string decomposeRewards { get; set; } = "";

    /// <summary>1 lists the unit in the partner collection.</summary>
    public int isCollectShow { get; set; }

    public string collectRewards { get; set; } = "";
    public int attackType { get; set; }
    public string properties { get; set; } = "";

    /// <summary>Sorts the recommended line-up.</summary>
    public int station { get; set; }

    public string skillTimePoint { get; set; } = "";
    public string newAIs { get; set; } = "";
    public string fightAIs { get; set; } = "";
    public string AIIDs { get; set; } = "";
    public string attrShow { get; set; } = "";
    public string skillsUI { get; set; } = "";
    public string feverSkills { get; set; } = "";
    public string fate { get; set; } = "";

    /// <summary>The thread of players' comments.</summary>
    public int evaluate { get; set; }

    public string getWayId { get; set; } = "";
    public string bubbleList { get; set; } = "";
    public float Mass { get; set; } = -1;
    public float Drag { get; set; } = 1;

    public bool isHero => faction == 1;
    public string vocationTypeName => $"profession{vocationType}";
    public List<int> fates => CommonFunction.SplitFromList(fate, ",");

    /// <summary>The shown skills but for the plain attack, whose id is model × 100 + 1.</summary>
    public List<int> NotOrdinarySkills => getskillsUI().FindAll(skill => skill - modelID * 100 >= 2);

    /// <summary>The name of the picture that marks the unit's quality; empty for a plain unit.</summary>
    public string QualitySign => SignOf(quality);

    public static string SignOf(int quality) => quality > 0 ? $"quality-{quality}" : "";

    public string GetQualityName() => QualityColorManager.SetQualityColor(quality - 1, name);

    public int[] ResolveWayId() => [.. ColumnText.Ints(getWayId, "|")];

    public List<int> getskillsUI() => skillsUI == "" ? [] : CommonTool.getInfoByString2(skillsUI).ConvertAll(ColumnText.Int);

    public List<int> getskills() => getskillsUI();

    public int[]? getfightAIs() => Bracketed(fightAIs);

    public int[]? GetAIIDs() => Bracketed(AIIDs);

    public int[]? getattrShow() => Bracketed(attrShow);

    private static int[]? Bracketed(string column) => column == "" ? [] : CommonTool.getTables(column);
}
