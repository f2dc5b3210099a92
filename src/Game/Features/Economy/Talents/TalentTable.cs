namespace Lantern.Game.Features.Economy;

/// <summary>One talent at its present level, or with the id and row of the level that is being researched.</summary>
public class TalentTable(int id, bool isLocked, bool isUpgrade, int seconds)
{
    public readonly int ID = id;

    /// <summary>True while the talent is still locked.</summary>
    public readonly bool IsUnLock = isLocked;

    public readonly bool IsUpgrade = isUpgrade;

    /// <summary>The seconds that its research still takes.</summary>
    public readonly int RemainingTime = seconds;

    public readonly TalentDBNode Row = RowOf(id);

    public int Type => ColumnText.IntOrZero(Row.type);
    public int Pos => ColumnText.IntOrZero(Row.pos);

    /// <summary>What it gives by now, and what its next level will.</summary>
    public string Des => Reached.detail;
    public string Nextdes => Next.detail;

    /// <summary>What opens it: the player's level, then the talents that come before it.</summary>
    public List<int> OpenCondition => [ColumnText.IntOrZero(Row.needHeroLevel), .. ColumnText.Ints(Row.dependTalentList, "|")];

    public string Key => $"{Row.type}_{Row.pos}";
    public bool IsMax => Reached.level == Row.maxLev;
    public string Lv => IsUnLock ? "" : IsMax ? "Max" : $"{Reached.level}/{Row.maxLev}";
    public int PersonalContribution => ColumnText.IntOrZero(Row.costContribution);
    public TalentDBNode Next => IsUpgrade || IsMax ? Row : RowOf(ColumnText.IntOrZero(Row.nextLevId));
    public int NeedHeroLevel => ColumnText.IntOrZero(Next.needHeroLevel);

    // A level counts when its research is over.
    private TalentDBNode Reached => IsUpgrade ? RowOf(ID - 1) : Row;

    /// <summary>The arguments of the requests about it.</summary>
    public List<int> Address => [ID, Type, Pos];

    public static TalentDBNode RowOf(int id) => EntityManager.getInstance().getTalentDBNodeByItemId(id);
}
