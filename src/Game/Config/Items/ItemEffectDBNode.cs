namespace Lantern.Game.Config;

/// <summary>What using an item does, or what it holds.</summary>
public class ItemEffectDBNode
{
    public int id { get; set; }
    public int effectType { get; set; }

    // The contents of a fixed and of a random gift: "key,item,count|…".
    public string giftList { get; set; } = "";
    public string dropShow { get; set; } = "";

    public int dropID { get; set; }

    /// <summary>The view that using the item opens.</summary>
    public int jump { get; set; }

    public string decomposeReward { get; set; } = "";

    /// <summary>"pieces needed|item made".</summary>
    public string compoundInfo { get; set; } = "";

    public string logicEffectID { get; set; } = "";
    public string logicEffectDes { get; set; } = "";
    public int attributeID { get; set; }
    public int attribute { get; set; }
}
