namespace Lantern.Game.Config;

/// <summary>A leaderboard; boards of one maxType share a tab.</summary>
public class RankingDBNode
{
    public int id { get; set; }
    public int maxType { get; set; }
    public string maxTypeName { get; set; } = "";
    public int maxTypeNameID { get; set; }
    public int subType { get; set; }
    public string subName { get; set; } = "";
    public int subNameID { get; set; }
}
