namespace Lantern.Game.World;

public enum RankType { Level = 1, Level2, Level3, BATTLE1, BATTLE2, BATTLE3, Expedition, AREAR, Guild, Lianji, Trail }

/// <summary>One row of any board; each kind of board fills its own fields.</summary>
public class RankInfo
{
    public const string NotListed = "99999999";

    public RankType Type;
    public string roldId = "", name = "", lv = "", hand = "0", scores = "0", rank = NotListed;

    /// <summary>When the level was reached, in Unix seconds; on the combo board the seconds that were left.</summary>
    public string time = "0";

    public string lianjiNumber = "";
    public string presidentName = "", GuildLv = "", GuildScores = "", GuildFlag = "", GuildName = "";
    public int GuildId;
    public string honorName = "";
    public int honorIcon;

    // The rows of the trial.
    public string userID = "", userName = "", userIcon = "", trialTime = "", score = "", trialRank = "", selectSkill = "", battleInfo = "";

    /// <summary>Reads a record of the level, combo, guild or expedition board.</summary>
    public static RankInfo Of(RankType type, Dictionary<string, string> record)
    {
        var row = new RankInfo { Type = type };
        foreach (var (key, text) in record)
        {
            switch (key)
            {
                case "name" when type == RankType.Guild: row.name = DisplayLanguage.NameOf(text); break;
                case "username" or "name": row.name = text; break;
                case "userID" or "ownerID": row.roldId = text; break;
                case "icon" when type == RankType.Guild: row.GuildFlag = text; break;
                case "usreIcon" or "icon": row.hand = text; break;
                case "levelObg": row.lv = text; break;
                case "rank": row.rank = text; break;
                case "promoteTime": row.time = text; break;
                case "lianjiNumber": row.lianjiNumber = text; break;
                case "guildID" or "guildId": row.GuildId = ColumnText.IntOrZero(text); break;
                case "guildIcon": row.GuildFlag = text; break;
                case "guildName": row.GuildName = DisplayLanguage.NameOf(text); break;
                case "presidentName": row.presidentName = text; break;
                case "lv": row.GuildLv = text; break;
                case "score": row.GuildScores = text; break;
            }
        }
        return row;
    }
}

/// <summary>One board: its first row, the rows after it, and the player's own.</summary>
public class AllRankInfo
{
    public List<RankInfo> list = [];
    public RankInfo frist = new(), my = new();

    /// <summary>On a combo board: whether its last reply changed the player's place, combo or time.</summary>
    public bool isMyRankChange = true;
}

/// <summary>Another player's short card.</summary>
public record RankLookAtInfo(string name, int lvl, string facName, int picture, int roleSID);
