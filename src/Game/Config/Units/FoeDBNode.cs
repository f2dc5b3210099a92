namespace Lantern.Game.Config;

/// <summary>A foe of a level: look, kind and the id of its attribute rows.</summary>
public class FoeDBNode
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public int NameID { get; set; }
    public int IconID { get; set; }
    public int CardID { get; set; }
    public int raceType { get; set; }

    /// <summary>A <see cref="Vocation_Type"/>.</summary>
    public int VocationType { get; set; }

    /// <summary>A <see cref="Config.AttackType"/>.</summary>
    public int AttackType { get; set; }

    public int attrConfigID { get; set; }
    public string PrefabPath { get; set; } = "";
    public string PrefabName { get; set; } = "";
    public float Size { get; set; } = 80;
    public float Mass { get; set; } = -1;
    public float Drag { get; set; } = 1;

    /// <summary>How near a target alerts the foe; 0 or less is never.</summary>
    public int TriggerAreaRadius { get; set; }

    /// <summary>The foe that this one serves; 0 is none.</summary>
    public int BelongMonster { get; set; }

    public string BubbleCondition { get; set; } = "";

    /// <summary>The behaviour tree of the foe on a road, "Foe…@Tree"; empty when the foe only strikes.</summary>
    public string mind { get; set; } = "";

    public string Description { get; set; } = "";
    public string Overview { get; set; } = "";
    public string Story { get; set; } = "";
    public float ColorChangeR { get; set; } = 1;
    public float ColorChangeG { get; set; } = 1;
    public float ColorChangeB { get; set; } = 1;

    /// <summary>What a foe is to its side.</summary>
    public enum Vocation_Type
    {
        none = -1,
        normal = 1,
        monsterSkill = 2,
        elite = 3,
        boss = 4,
        summon = 5,
        captain = 6,
    }

    /// <summary>Per speech bubble: life threshold in percent, chance in percent, bubble id.</summary>
    public List<List<int>> GetBubbleInfo() => BubbleCondition == "0" ? [] : ColumnText.Groups(BubbleCondition, ",", "|");

    public FoeDBNode Clone() => (FoeDBNode)MemberwiseClone();
}

/// <summary>The row in which a foe fights.</summary>
public enum AttackType
{
    Close = 1,
    Far = 2,
    Stand = 3,
}
