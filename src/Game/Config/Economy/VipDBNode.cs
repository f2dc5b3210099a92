namespace Lantern.Game.Config;

/// <summary>A VIP level; its key is the level + 1.</summary>
public class VipDBNode
{
    public int level { get; set; }
    public int exp { get; set; }
    public string description { get => Content.English && descriptionEN != "" ? descriptionEN : field; set; } = "";
    public string descriptionEN { get; set; } = "";
    public string chest { get; set; } = "";
    public int diamond { get; set; }
    public int sweep { get; set; }
    public int levelCoinDouble { get; set; }

    // Purchases a day of stamina, gold and hard fights.
    public int power { get; set; }
    public int coinBuy { get; set; }
    public int resetHardLevel { get; set; }

    public List<string>? desList => ColumnText.TextsOrNone(description, "|");
    public List<string>? chestList => ColumnText.TextsOrNone(chest, ",");
}
