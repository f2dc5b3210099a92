/*
 * Keeps the material costs as three pairs of columns and reads them as one sequence: Materials
 * drops the unused pairs, and GetNeedMatTypeNum counts what is left.
 */
namespace Lantern.Game.Config;

/// <summary>What a lamp of the mirror needs for its next star, and what that star adds.</summary>
[Table("lamp_stars")]
public class EquipPromoteDBNode : RateBase
{
    public int type { get; set; }
    public int level { get; set; }
    public int needMatID1 { get; set; }
    public int needMatNum1 { get; set; }
    public int needMatID2 { get; set; }
    public int needMatNum2 { get; set; }
    public int needMatID3 { get; set; }
    public int needMatNum3 { get; set; }
    public int star { get; set; }
    public int needCoin { get; set; }
    public float at { get; set; }
    public float hp { get; set; }
    public float df { get; set; }

    /// <summary>
    /// Built at the first read and kept, so the columns must be filled before then.
    /// </summary>
    public Dictionary<AttrType, float> attrMap => field ??= AttrColumns.AboveZero(this, AttrType.ROLE_MAX_HP, AttrType.ROLE_AT);

    /// <summary>
    /// The id alone decides: ids 7, 0 and 9 give two pairs, even if a count is 0.
    /// </summary>
    internal IEnumerable<(int Id, int Count)> Materials =>
        new (int Id, int Count)[] { (needMatID1, needMatNum1), (needMatID2, needMatNum2), (needMatID3, needMatNum3) }
            .Where(material => material.Id > 0);

    public int GetNeedMatTypeNum() => Materials.Count();
}
