namespace Lantern.Game.Items;

public sealed record SoulMasterLevelUpParam(int oldLevel, int newLevel);

/// <summary>The player character: rank and attribute points, which the server owns, and the build, which is edited here.</summary>
[Lasts(One.Login)]
public partial class SoulMasterVo : Singleton<SoulMasterVo>
{
    /// <summary>The five basic attributes, in the order in which screens list them and the server numbers them.</summary>
    public static readonly int[] AttrPointConfigIds = [30, 33, 32, 31, 34];

    public const int AttributePointsText = 11500019;

    /// <summary>Rank and points have come from the server.</summary>
    public bool isInit;

    // What the server has said, and what the player has saved since. The server repeats each save, in the same order.
    private readonly Dictionary<int, int> _allocatedAttrPoints = [];
    private readonly List<Dictionary<int, int>> _savedAttrPoints = [];
    private readonly OrderedDictionary<int, int> _basicAttrPoints = [], _finalAttrPoints = [];

    /// <summary>The level-up whose page still waits to be shown; announcements come after that page.</summary>
    public SoulMasterLevelUpParam? DueLevelUp { get; set; }

    /// <summary>0 until the first reply.</summary>
    public int rank { get; private set; }

    /// <summary>The points that are not allocated yet.</summary>
    public int availabelPoint { get; private set; }

    public int level => RoleManager.Instance.GetLevel();
    public long exp => RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_EXP);

    /// <summary>The experience that the present level takes; null at the last level.</summary>
    public int? LevelUpExp =>
        ConfigManager.Instance.GetPlayerDBNode(level + 1) == null ? null : ConfigManager.Instance.GetPlayerDBNode(level)?.exp;

    public int GetRoleAttributeConfigID => AttributeRowId(level);
    public SoulMasterRankDBNode? RankRow => rank == 0 ? null : ConfigManager.Instance.GetSoulMasterRankDBNode(rank);

    public IReadOnlyDictionary<int, int> basicAttrPoints => Updated(_basicAttrPoints);
    public IReadOnlyDictionary<int, int> allocatedAttrPoints => _savedAttrPoints.LastOrDefault(_allocatedAttrPoints);
    public IReadOnlyDictionary<int, int> finalAttrPoints => Updated(_finalAttrPoints);

    /// <summary>The id of the player's attribute row at a level.</summary>
    public static int AttributeRowId(int level) => (1000 + RoleManager.Instance.GetRaceId()) * 1000 + level;

    /// <summary>The player's attributes and free points, as they are now and as they were without the gain of these levels.</summary>
    public IEnumerable<(string Name, float From, float To)> Growth(int oldLevel, int newLevel)
    {
        var config = ConfigManager.Instance;
        var (before, after) = (RowOf(oldLevel), RowOf(newLevel));
        foreach (var (id, points) in finalAttrPoints)
        {
            if (config.GetPartnerAttrDBNode(id) is not { } kind) continue;
            var gain = (after?.GetValue(kind.fieldName) ?? 0) - (before?.GetValue(kind.fieldName) ?? 0);
            yield return (kind.GetText(kind.attrNameID), points - gain, points);
        }
        yield return (config.GetText(AttributePointsText), availabelPoint - PointsOf(newLevel) + PointsOf(oldLevel), availabelPoint);

        RoleAttributesDBNode? RowOf(int level) => config.GetRoleAttributesDBNode(AttributeRowId(level));
        int PointsOf(int level) => config.GetSoulMasterLevelDBNode(level)?.attributePoints ?? 0;
    }

    public void SetRank(int value) => rank = value;

    public void UpdateAvailabelPoint(int value) => availabelPoint = value;

    /// <summary>Takes the server's table, whose keys count the attributes from 1.</summary>
    /// <returns>False if it only repeats an earlier save than the player's last.</returns>
    public bool UpdateAllocatedAttrPoints(ReplyTable allotted)
    {
        foreach (var (index, id) in AttrPointConfigIds.Index()) _allocatedAttrPoints[id] = allotted.Int($"{index + 1}");
        var repeated = _savedAttrPoints.FindIndex(save => save.All(_allocatedAttrPoints.Contains));
        _savedAttrPoints.RemoveRange(0, repeated < 0 ? _savedAttrPoints.Count : repeated + 1);
        return _savedAttrPoints.Count == 0;
    }

    /// <summary>Notes what the player has saved: the next change may come before the server's answer.</summary>
    public void SaveAttrPoints(int left, IEnumerable<int> allotted)
    {
        availabelPoint = left;
        _savedAttrPoints.Add(AttrPointConfigIds.Zip(allotted).ToDictionary());
    }

    /// <summary>The final points are properties of the player. Without the allocated ones they are the basic points.</summary>
    public void UpdateAttrPoints()
    {
        foreach (var id in AttrPointConfigIds)
        {
            var row = ConfigManager.Instance.GetSoulMasterAttrDBNode(id);
            if (row == null) MyDebug.LogError("GetSoulMasterAttrDBNode error " + id);
            _finalAttrPoints[id] = row == null ? 0 : RoleManager.Instance.GetAttrValue(row.propDefine);
            _basicAttrPoints[id] = _finalAttrPoints[id] - _allocatedAttrPoints.GetValueOrDefault(id);
        }
    }

    private OrderedDictionary<int, int> Updated(OrderedDictionary<int, int> points)
    {
        UpdateAttrPoints();
        return points;
    }
}
