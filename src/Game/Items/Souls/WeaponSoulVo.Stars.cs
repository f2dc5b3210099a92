namespace Lantern.Game.Items;

// What the stars cost and give.
public partial class WeaponSoulVo
{
    private const string NoFurtherStar = "0";

    private readonly OrderedDictionary<int, List<WeaponSoulStarDBNode>> m_allStarInfo = [];

    /// <summary>The star rows of each soul, from the lowest star.</summary>
    public OrderedDictionary<int, List<WeaponSoulStarDBNode>> AllStarInfo
    {
        get
        {
            if (m_allStarInfo.Count == 0) InitAllStarDB();
            return m_allStarInfo;
        }
    }

    private int starAllNumber;

    /// <summary>The highest star.</summary>
    public int StarAllNumber
    {
        get
        {
            while (CostOf(starAllNumber + 1) != null) starAllNumber++;
            return starAllNumber;
        }
    }

    /// <summary>Null at the highest star.</summary>
    public List<ItemInfo>? NextStarCost => CostOf(SystemStar + 1) is { } cost ? ItemInfo.ListOf(cost) : null;

    public bool CanStarUp => NextStarCost?.TrueForAll(cost => cost.isEnough) == true;

    /// <summary>A soul without rows of its own uses those of the first.</summary>
    public List<WeaponSoulStarDBNode> GetStarList(int id) => AllStarInfo.GetValueOrDefault(id) ?? AllStarInfo.Values.FirstOrDefault() ?? [];

    public WeaponSoulStarDBNode? GetStarInfo(int id, int target) => GetStarList(id).Find(row => row.Star == target);

    /// <summary>The star at which a soul is shown: the player's, or in a full preview the highest.</summary>
    public int ShownStar(bool isFull) => isFull ? StarAllNumber : SystemStar;

    // The stars at which the ordinary skill rises, the attached skill rises, and a seal opens.
    public List<int> OrdinarySkillLock(int id) => StarsWhere(id, (before, row) => row.AttLv != before.AttLv);
    public List<int> AttachSkillLock(int id) => StarsWhere(id, (before, row) => row.SkillAttLv != before.SkillAttLv);
    public List<int> StampLock(int id) => StarsWhere(id, (before, row) => row.Stamp.Length > before.Stamp.Length);

    private void InitAllStarDB()
    {
        foreach (var soul in (ConfigManager.Instance.GetAllWeaponSoulStarDBNode() ?? []).GroupBy(row => row.id / 1000))
            m_allStarInfo[soul.Key] = [.. soul.OrderBy(row => row.Star)];
    }

    private static string? CostOf(int star) =>
        ConfigManager.Instance.GetWeaponSoulUpStarCostDBNode(star)?.Consume is { } cost and not NoFurtherStar ? cost : null;

    private List<int> StarsWhere(int id, Func<WeaponSoulStarDBNode, WeaponSoulStarDBNode, bool> changes)
    {
        var rows = GetStarList(id);
        return [.. rows.Zip(rows.Skip(1)).Where(step => changes(step.First, step.Second)).Select(step => step.Second.Star)];
    }
}
