namespace Lantern.Game.Features.Competition;

/// <summary>Somebody who can be challenged.</summary>
public class ExpeditionItemInfo
{
    public string name { get; set; } = "";
    public int ownerID { get; set; }
    public int power { get; set; }
    public int level { get; set; }
    public int icon { get; set; }
    public int rank { get; set; }
}

/// <summary>The player's own standing, and whom to challenge.</summary>
public class ExpeditionBasicInfo
{
    public List<ExpeditionItemInfo> enemyList = [];

    /// <summary>The challenges used today.</summary>
    public int challengeTimes { get; set; }

    public int rank { get; set; }

    /// <summary>From when the next pay can be taken; Unix seconds.</summary>
    public int rewardTime { get; set; }

    public int Battle { get; set; }

    public static int challengeTimesMax => ExpeditionVo.Constant("expeditionChallengeTimes");
    public string challengeTimesDes => $"{Math.Max(challengeTimesMax - challengeTimes, 0)}/{challengeTimesMax}";
    public int CoolDown0 => rewardTime - SystemTime.TrueTime;
}

/// <summary>The card of a player on the ladder.</summary>
public class ExpeditionPersonalInfo
{
    public List<QueueInfo> m_queuelist = [];

    public string name { get; set; } = "";
    public int power { get; set; }
    public int curRank { get; set; }
    public int levelObg { get; set; }
    public int icon { get; set; }
    public int sId { get; set; }

    /// <summary>The guild; empty without one.</summary>
    public string facName { get; set; } = "";

    public int bigSkill { get; set; }
}

/// <summary>One past fight; name, level, portrait and power are the other side's.</summary>
public class ExpeditionBattleRecordInfo
{
    public int win { get; set; }
    public int id { get; set; }
    public int fightTime { get; set; }
    public string name { get; set; } = "";
    public string isChallenger { get; set; } = "";
    public int levelObg { get; set; }
    public int icon { get; set; }
    public int rank { get; set; }
    public int battle { get; set; }
    public int changeRank { get; set; }

    public bool isWin => win == 1;
    public bool Challenged => isChallenger is "true" or "1";
}

/// <summary>The settlement of a fight. Names with m are the player's, those with t the rival's.</summary>
public class ExpeditionResultInfo
{
    public List<QueueInfo> myQueue = [], enemyQueue = [];

    public string mname { get; set; } = "";
    public string tname { get; set; } = "";
    public int oldrank { get; set; }
    public int rank { get; set; }
    public int mPic { get; set; }
    public int tPic { get; set; }
    public int mLevel { get; set; }
    public int tLevel { get; set; }
    public int result { get; set; }

    public bool isWin => result == 1;
}

/// <summary>The player's present and best place.</summary>
public record RuleDescribeInfo(int CurrentRanking, int MaxRanking);
