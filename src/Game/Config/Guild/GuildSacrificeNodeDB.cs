/*
 * Holds the cost and reward of a donation as text, which Resolve turns into goods; until it runs,
 * consumeGoods is a blank object and rewardlist is empty.
 */
namespace Lantern.Game.Config;

/// <summary>A round of donation.</summary>
public class GuildSacrificeNodeDB
{
    public int id { get; set; }

    /// <summary>1 gold, 2 gems, 3 stone.</summary>
    public int type { get; set; }

    public string name { get; set; } = "";
    public int time { get; set; }
    public string consume { get; set; } = "";
    public string reward { get; set; } = "";

    public goods consumeGoods = new();
    public List<goods> rewardlist = [];

    /// <summary>
    /// If either text is empty, both fields stay as they were. Only the first entry of consume is
    /// used.
    /// </summary>
    public void Resolve()
    {
        if (consume == "" || reward == "") return;
        consumeGoods = goods.Alternating(consume)[0];
        rewardlist = goods.Alternating(reward);
    }
}
