namespace Lantern.Game.Legacy.Drum;

// What a unit drops.
public partial class PlayersProperty
{
    private const string GemKey = "eliteHaveDiamond";
    private const float GemChance = 0.0025f, Scatter = 1;

    public enum GoldType
    {
        /// <summary>A coin when it leaves the stage.</summary>
        None,
        /// <summary>Coins while it is being hit.</summary>
        EverHurt,
    }

    public GoldType goldType;

    /// <summary>The template of its coins; empty for a unit that has none.</summary>
    public string haveGold = "";

    /// <summary>The template of its gems.</summary>
    public string diamondPre = "DrumGem@01";

    /// <summary>So many hits bring a coin.</summary>
    public int harmGoldMax = 3;

    public int harmGold;

    private readonly List<Node> haveGolds = [], haveDiamond = [];

    /// <summary>The gems dropped in this run.</summary>
    public static int totalDiamond { get; set; }

    /// <summary>An unused coin of the pool, or a new one.</summary>
    public Node GetGold(List<Node> pool, string template)
    {
        if (pool.Find(coin => coin.Alive() && !coin.Shown) is { } idle) return idle;
        pool.Add(Content.Make(template, Node.Parent, shown: false)!);
        return pool[^1];
    }

    // The first gem of all is certain. On the elite plays only the first run of a day drops anything.
    private void DropGoldOnHit()
    {
        if (goldType != GoldType.EverHurt || haveGold == "" || ++harmGold < harmGoldMax || MainCamera.canAddGold != "0") return;
        harmGold = 0;
        var isGem = Prefs.Int(GemKey) == 0 || Chance.Float() < ZGameClass.GetSwapRate() * GemChance;
        if (isGem)
        {
            Prefs.Set(GemKey, 1);
            totalDiamond++;
        }
        Drop(isGem ? GetGold(haveDiamond, diamondPre) : GetGold(haveGolds, haveGold)).ArticleShow();
    }

    private void DropGoldAtDeath()
    {
        if (haveGold != "" && goldType == GoldType.None && sceneStart?.havePlayrObject is [var flag, ..])
            Drop(GetGold(haveGolds, haveGold)).UpToShow(flag);
    }

    private Gold Drop(Node coin)
    {
        coin.Shown = true;
        coin.WorldPosition = Node.WorldPosition + new Vector3(Chance.Float(-Scatter, Scatter), 1, 0);
        return coin.Get<Gold>()!;
    }
}
