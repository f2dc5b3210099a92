/*
 * Sorts a level's comma-separated limit codes into hero, soldier and people limits, from whose
 * counts the flags are worked out. LevelDBNode fills it through its limitTeam column.
 */
namespace Lantern.Game.Config;

/// <summary>A level's limits on the units that may be fielded.</summary>
public class limitTeam
{
    private const int LastHeroCode = 9, FirstPeopleCode = 10001;

    public bool isLimit, isLimitPeople;
    public int LimitPeople;
    public readonly List<int> HeroList = [], SoldierList = [];

    public bool isLimitHero => HeroList.Count > 0;
    public bool isLimitAllHero => HeroList.Count > 2;
    public bool isLimitSoldier => SoldierList.Count > 0;
    public bool isLimitAllSoldier => SoldierList.Count > 2;

    internal void Read(string codes)
    {
        isLimit = true;
        foreach (var code in codes.Split(',').Select(ColumnText.IntOrZero))
        {
            // The size of a code decides its kind: "3,102,10004" gives hero 3, soldier 2 and
            // LimitPeople 4.
            if (code <= LastHeroCode) HeroList.Add(code);
            else if (code < FirstPeopleCode) SoldierList.Add(code % 10);
            else (isLimitPeople, LimitPeople) = (true, code % 10);
        }
    }
}
