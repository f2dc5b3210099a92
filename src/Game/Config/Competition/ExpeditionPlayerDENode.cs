namespace Lantern.Game.Config;

/// <summary>A way to defend one's rank in the expedition.</summary>
public class ExpeditionPlayerDENode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public int nameID { get; set; }
    public string description { get; set; } = "";
    public int descriptionID { get; set; }
    public string roleAI { get; set; } = "";
    public string icon { get; set; } = "";
}
