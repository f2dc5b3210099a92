namespace Lantern.Game.Items;

/// <summary>How many places of the army the player's level has opened, and when the others do.</summary>
public sealed class QueueLimit
{
    private const int LevelsRow = 67, OpensText = 120003;

    /// <summary>The levels that the player has yet to reach, each of which opens a place; the nearest first.</summary>
    public readonly List<int> Levels;

    public QueueLimit(int level) =>
        Levels = [.. ColumnText.Ints(ConfigManager.Instance.GetConfigureNode(LevelsRow)?.parameter ?? "", ",")
            .Where(opensAt => level < opensAt)];

    /// <summary>The open places.</summary>
    public int Quantity => BattleQueueVo.GRID_NUM - Levels.Count;

    /// <summary>A line for each place that is still locked, the farthest first.</summary>
    public List<string> m_DesList => [.. Enumerable.Reverse(Levels).Select(level => "[b]" + this.GetText(OpensText, 0, level))];
}
