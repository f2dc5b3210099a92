/*
 * Holds one activity row as raw text columns and parses the subtitle and condition columns when
 * they are first asked for. Each parsed list is then kept, so set the columns before the first
 * call; later changes to them are not seen.
 */
namespace Lantern.Game.Config;

/// <summary>An activity with a condition, a subtitle and a reward for each of its items.</summary>
public class ActivityDBNode
{
    /// <summary>An <see cref="ActivityType"/>.</summary>
    public int id { get; set; }

    public int icon { get; set; }
    public string name { get; set; } = "";
    public int openCondition { get; set; }
    public string openParams { get; set; } = "";
    public string condition { get; set; } = "";

    /// <summary>"{item,count,item,count},{…}".</summary>
    public string reward { get; set; } = "";

    public string subtitleID { get; set; } = "";
    public string desc { get; set; } = "";
    public string tip { get; set; } = "";
    public int type { get; set; }
    public string timeDesc { get; set; } = "";
    public string startTime { get; set; } = "";
    public string endTime { get; set; } = "";

    private List<string>? _subtitles;
    private List<int>? _conditions;

    /// <summary>
    /// Brackets are dropped before the split, so "[12,13]" gives "12" and "13". Callers share the
    /// one list.
    /// </summary>
    public List<string> GetSubtitle() => _subtitles ??= ColumnText.Texts(subtitleID.Replace("[", "").Replace("]", ""), ",");

    /// <summary>
    /// An empty column gives an empty list without reaching the parser.
    /// </summary>
    public List<int> GetCondition() => _conditions ??= condition == "" ? [] : CommonTool.GetServerTables(condition);

}

/// <summary>The activities.</summary>
public enum ActivityType
{
    SevenDayLogin = 1,
    LOGINANNOUNCEMENT = 2,
    FRISTRECHARGEITEM = 3,
    DOUBLE = 4,
    ONLINEITEM = 5,
    CUMULATIVEITEM = 6,
}
