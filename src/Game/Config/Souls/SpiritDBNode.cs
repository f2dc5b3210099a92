namespace Lantern.Game.Config;

/// <summary>A heart spirit; the key is its item id.</summary>
public class SpiritDBNode : RateBase
{
    public int iconId { get; set; }
    public string name { get; set; } = "";
    public int tag { get; set; }
    public int slotPos { get; set; }
    public int star { get; set; }
    public int quality { get; set; }
    public string skillInstruction { get; set; } = "";
    public string extraEffect { get; set; } = "";
    public string epicEffect { get; set; } = "";
    public string mythEffect { get; set; } = "";
    public string believeInstruction { get; set; } = "";
    public string skillInstructionEN { get; set; } = "";
    public string extraEffectEN { get; set; } = "";
    public string epicEffectEN { get; set; } = "";
    public string mythEffectEN { get; set; } = "";

    /// <summary>The spirit that hardening turns this one into; 0 at the last star.</summary>
    public int hardenedId { get; set; }
    public int skillId { get; set; }

    /// <summary>The cost of smelting it.</summary>
    public int meltDreamStone { get; set; }

    public int washTimes { get; set; }

    // The gold and the forge stones that hardening it costs.
    public int washDreamStone { get; set; }
    public int forgeStone { get; set; }

    public int df { get; set; }
    public int maxHp { get; set; }
    public int at { get; set; }
}
