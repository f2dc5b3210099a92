namespace Lantern.Game.Config;

/// <summary>A pool of the card draw. Costs are "item|count"; the coin costs apply when the player has too few of the items.</summary>
public class PickCardDBNode
{
    public int id { get; set; }
    public int openType { get; set; }
    public int dropId { get; set; }
    public string giveItem { get; set; } = "";
    public string oneCastItem { get; set; } = "";
    public string tenCastItem { get; set; } = "";
    public string oneCastCoin { get; set; } = "";
    public string tenCastCoin { get; set; } = "";
    public int minimumRule { get; set; }
    public string minimumParam { get; set; } = "";
    public int wishWeight { get; set; }

    // Per tab of the preview: its chance, and its partners (groups separated by "|").
    public string probabilityShow { get; set; } = "";
    public string partnerList { get; set; } = "";

    /// <summary>Partners that can be drawn only once a level is won: "partner|level,…".</summary>
    public string arrivals { get; set; } = "";
}
